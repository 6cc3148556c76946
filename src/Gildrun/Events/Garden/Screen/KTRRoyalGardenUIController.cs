using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The interface around the garden.</summary>
public sealed class KTRRoyalGardenUIController : KTRMultiLayoutUI<KTRRoyalGardenScreenHeaderElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    KTRRoyalGardenScreen screen = null!;

    protected override IReadOnlyList<Template<KTRRoyalGardenScreenHeaderElements>> layoutPrefabs => [GardenHeaderView.Landscape];

    public bool IsCovering => true;

    public void Configure(KTRRoyalGardenScreen owner) => screen = owner;

    public void ViewWillBeDismissed() => KTRRoyalGardenEventsManager.instance.HandleGardenViewDismissed();
    public void ViewWasDismissed() => Object.Destroy();

    /// <summary>Leaves as the exit button does.</summary>
    public bool HandleBackButtonPressed()
    {
        screen.OnExitButtonPressed();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    protected override void Connect(KTRRoyalGardenScreenHeaderElements elements) => elements.exitButton.Clicked.Add(() => screen.OnExitButtonPressed());
}
