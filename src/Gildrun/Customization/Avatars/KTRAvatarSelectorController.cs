using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>
/// Lets the player choose a picture of themselves, and change the nickname beside it where there is one. What becomes of the
/// choice is up to the caller.
/// </summary>
public sealed class KTRAvatarSelectorController : PopupUI<KTRAvatarSelectorElements>
{
    // Where the player left off, for the next time.
    static int snappedIndex;

    /// <summary>Hears the number of the picture.</summary>
    public Action<int>? onDoneButtonPressed { get; set; }
    public Action? onEditNameButtonPressed { get; set; }

    protected override IReadOnlyList<Template<KTRAvatarSelectorElements>> layoutPrefabs => [AvatarSelectorView.Any];

    /// <summary>Begins with this picture, or with the one that was in the middle last time.</summary>
    public void LoadWithAvatarDefinitions(IReadOnlyList<KTRResourceDefinition> avatars, int? startingIndex = null) =>
        ForEachLayout(view => view.carousel.Show(avatars, startingIndex ?? snappedIndex));

    /// <summary>Without a name there is none to be changed.</summary>
    public void SetEditNameText(string? nickname) => ForEachLayout(view =>
    {
        view.editNameButton.Object.Active = nickname is not null;
        view.headerText.Object.Active = nickname is not null;
        view.footerText.Object.Active = nickname is null;
        view.editNameButton.Get<Row>()!.Second.Text = nickname ?? "";
    });

    protected override void Connect(KTRAvatarSelectorElements view)
    {
        view.backButton.Clicked.Add(Close);
        view.editNameButton.Clicked.Add(() => onEditNameButtonPressed.InvokeNullCheck());
        view.doneButton.Clicked.Add(() =>
        {
            if (view.carousel.Chosen is not { } avatar) return;

            snappedIndex = view.carousel.ChosenIndex;
            Dismiss();
            onDoneButtonPressed.InvokeNullCheck(avatar.UniqueId);
        });
        SetEditNameText(null);
    }
}
