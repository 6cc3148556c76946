using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Score, time and moves above the table.</summary>
public sealed partial class KTRHeaderController : KTRMultiLayoutUI<KTRHeaderElements>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<KTRHeaderElements>> layoutPrefabs => [HeaderView.Portrait, HeaderView.Landscape];

    public void SetScoreText(string text) => ForEachLayout(header => header.scoreLabel.Text = text);
    public void SetTimeText(string text) => ForEachLayout(header => header.timeLabel.Text = text);
    public void SetMovesText(string text) => ForEachLayout(header => header.movesLabel.Text = text);

    /// <summary>The callback may run more than once.</summary>
    public void SetHeaderVisibility(bool shouldShow, bool animated, Action? callback = null) =>
        ForEachLayout(header => header.headerToggleContainer.SetVisibility(shouldShow, animated, callback));

    public float GetHeight() => currentlyDisplayedElement.headerToggleContainer.Rect.Size.Y;
}
