using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>What a leaderboard shows and changes.</summary>
public sealed class KTRLeaderboardElements : PanelElements
{
    public SceneObject dayRow = null!;
    public Label subHeaderLabel = null!;
    public KTRButtonVisualDisable previousLeaderboardButton = null!, nextLeaderboardButton = null!;

    /// <summary>For the boards, or the podium in their place.</summary>
    public LayoutElement room = null!;
    public SceneObject boards = null!, podium = null!;
    public Label podiumText = null!;
    public KTRToggleGroup leaderboardToggle = null!;
    public LayoutElement entryArea = null!;
    public SceneObject entryContainer = null!;
    public Label emptyMessageLabel = null!;

    /// <summary>The player's own result.</summary>
    public SceneObject personalBestParent = null!;
    public Label personalBestHeader = null!, personalBestValueLabel = null!;
    public Label footerText = null!;
    public SceneObject buttons = null!;
    public KTRTMPButton nicknameButton = null!, smhtwButton = null!;

    // Kept, also while there are fewer results.
    readonly List<KTRLeaderboardEntryElements> entries = [];

    /// <summary>Shows the boards.</summary>
    public void ShowBoards()
    {
        (boards.Active, podium.Active) = (true, false);
        room.PreferredHeight = LayoutSize.Unset;
    }

    /// <summary>Without any results there are no boards, but a podium and this sentence. It is empty while they are awaited.</summary>
    public void ShowPodium(Wording sentence)
    {
        // A panel that changed its height would move the arrows below the pointer.
        if (boards.Active && room.Rect.Size.Y > 0) room.PreferredHeight = room.Rect.Size.Y;
        (boards.Active, podium.Active) = (false, !sentence.IsEmpty);
        podiumText.Text = sentence.Text;
    }

    public void ShowEntries(IReadOnlyList<LeaderboardLine> lines, Wording emptyMessage)
    {
        emptyMessageLabel.Text = emptyMessage.Text;
        emptyMessageLabel.Object.Active = lines.Count == 0;
        while (entries.Count < lines.Count) entries.Add(LeaderboardView.AddEntry(entryContainer));
        for (var i = 0; i < entries.Count; i++)
        {
            if (i < lines.Count) entries[i].Show(i + 1, lines[i]);
            else entries[i].Object.Active = false;
        }
        // As for the longest board so far, for the same reason.
        entryArea.PreferredHeight = LeaderboardView.HeightOf(entries.Count);
        var scroll = entryContainer.GetInParents<ScrollView>()!;
        scroll.Stop();
        scroll.VerticalPosition = 1;
    }
}
