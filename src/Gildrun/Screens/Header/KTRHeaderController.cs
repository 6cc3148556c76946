using Gildrun.Ui;
using static Gildrun.Ui.Kit.ImageBanks;

namespace Gildrun.Screens;

/// <summary>Score, time and moves above the table.</summary>
public sealed partial class KTRHeaderController : KTRMultiLayoutUI<KTRHeaderElements>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<KTRHeaderElements>> layoutPrefabs => [HeaderView.Portrait, HeaderView.Landscape];

    public void SetScoreText(string text) => ForEachLayout(header => header.scoreLabel.Text = text);
    public void SetTimeText(string text) => ForEachLayout(header => header.timeLabel.Text = text);
    public void SetMovesText(string text) => ForEachLayout(header => header.movesLabel.Text = text);

    /// <summary>Shows what kind of deal it is on a button, or has none where nothing belongs to the deal.</summary>
    public void SetDealTypeButton(WinningDealImages? kind) => ForEachLayout(header =>
    {
        if (kind is { } image) header.dealTypeImage.Sprite = WinningDeals[image];
        header.SetDealTypeButtonVisible(kind is not null);
    });

    /// <summary>The callback may run more than once.</summary>
    public void SetHeaderVisibility(bool shouldShow, bool animated, Action? callback = null) =>
        ForEachLayout(header => header.headerToggleContainer.SetVisibility(shouldShow, animated, callback));

    public float GetHeight() => currentlyDisplayedElement.headerToggleContainer.Rect.Size.Y;

    protected override void Connect(KTRHeaderElements header) => header.dealTypeButton.Clicked.Add(UIManager.instance.OnDealTypeButtonPressed);
}
