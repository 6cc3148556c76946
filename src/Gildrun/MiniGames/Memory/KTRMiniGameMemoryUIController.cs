using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.MiniGames;

/// <summary>Takes the whole window for the memory game: its cards, the way out, and the points that they bring.</summary>
public sealed class KTRMiniGameMemoryUIController : KTRMultiLayoutUI<KTRMiniGameMemoryUIElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    // Of a card's width.
    const float ImageSize = 1.1f;

    WorldBackdrop backdrop = null!;

    public Action closePressed { get; set; } = null!;
    public Action closeHeld { get; set; } = null!;
    public Action resized { get; set; } = null!;
    public Action dismissed { get; set; } = null!;

    /// <summary>Whether the cards are there. Before and after that they fade.</summary>
    public bool IsCovering => backdrop.IsWorldShown;

    /// <summary>Whether a touch now is meant for the cards. Buttons tell of their clicks themselves.</summary>
    public bool TakesTouches => IsCovering && KTRUIManager.instance.GetTopDisplayedView() == this && EventSystem.Current.OrNull()?.Hovered is null;

    protected override IReadOnlyList<Template<KTRMiniGameMemoryUIElements>> layoutPrefabs => [MemoryGameView.Any];

    public void Configure(Camera cards, Sprite? pointsPicture)
    {
        backdrop = WorldBackdrop.AddTo(Object, cards);
        ForEachLayout(memory =>
        {
            memory.memoryPointBrainImage.Sprite = pointsPicture;
            memory.memoryPointBrainImage.Enabled = pointsPicture.Exists();
        });
        SetMiniGamePendingPoints(0);
    }

    /// <summary>Points that are on their way; 0 shows nothing.</summary>
    public void SetMiniGamePendingPoints(int points) => ForEachLayout(memory =>
    {
        memory.memoryPointBrainText.Text = $"+{points}";
        memory.memoryPointBrainText.Object.Parent!.Active = points > 0;
    });

    /// <param name="size">In pixels.</param>
    public void SetCardSize(Vector2 size) => ForEachLayout(memory =>
        memory.memoryPointBrainImage.Rect.SizeOffset = new(ImageSize * size.X / KTRUIManager.instance.GetCanvasScaleFactor().X));

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        resized();
    }

    public void ViewWillBeShown() => backdrop.ShowPicture();

    public void ViewWasShown()
    {
        backdrop.ShowWorld();
        KTRUIManager.instance.CheckForUIVisibility();
    }

    public void ViewWillBeDismissed()
    {
        backdrop.ShowPicture();
        dismissed();
    }

    public void ViewWasDismissed() => Object.Destroy();

    public bool HandleBackButtonPressed()
    {
        closePressed();
        return true;
    }

    /// <summary>Players who want less movement see it fade.</summary>
    public KTRPresentationParams? GetPresentationParams() =>
        KTRUserSettings.Current.isReducedAnimationsEnabled ? Presentations.Cover : currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    protected override void Connect(KTRMiniGameMemoryUIElements memory)
    {
        memory.closeButton.Clicked.Add(() => closePressed());
        memory.closeButton.onLongPress.Add(() => closeHeld());
    }
}
