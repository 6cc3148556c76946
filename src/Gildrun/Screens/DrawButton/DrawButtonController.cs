using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Draws a card from the stock. When that is used up, it makes the piles the stock again.</summary>
public sealed class DrawButtonController : KTRMultiLayoutUI<DrawButtonElements>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<DrawButtonElements>> layoutPrefabs => [DrawButtonView.Any];

    public void SetDrawButtonCallback(Action callback) => ForEachLayout(elements =>
    {
        elements.drawButton.Clicked.RemoveAll();
        elements.drawButton.Clicked.Add(callback);
    });

    public void SetDrawButtonInteraction(bool isInteractive) => ForEachLayout(elements => elements.drawButton.Interactable = isInteractive);

    public void SetDrawOrRecycle(bool isRecycle) => ForEachLayout(elements =>
    {
        elements.recycleIcon.Object.Active = isRecycle;
        elements.drawButton.label.Text = isRecycle ? KTRLocalization.Get(LocKey.Game.RECYCLE) : KTRLocalization.Get(LocKey.KTR.DRAW_HINT);
    });

    /// <param name="count">None where the stock has another limit, or costs coins.</param>
    public void SetRefillsLeft(int? count) => ForEachLayout(elements =>
    {
        elements.refillsLeft.Object.Parent!.Active = count is not null;
        elements.refillsLeft.Text = count?.ToDelimitedString() ?? "";
    });

    public void SetDrawButtonActive(bool isActive) => ForEachLayout(elements => elements.drawButton.Object.Active = isActive);

    public void FlashDrawButton(bool flashes) => ForEachLayout(elements =>
        elements.drawButtonFlasher.SetFlashing(flashes, fullIntensityValue: 0.9f, cycleLength: 1.5f, fullIntensityTime: 0.2f));

    /// <param name="position">From the middle of the canvas.</param>
    /// <param name="minimumWidth">Long words make it wider.</param>
    public void Place(Vector2 position, float minimumWidth) => ForEachLayout(elements =>
    {
        elements.drawButton.Rect.AnchoredPosition = position;
        elements.drawButton.Get<LayoutElement>()!.MinWidth = minimumWidth;
    });

    public float GetHeight() => currentlyDisplayedElement.drawButton.Rect.Size.Y;
}
