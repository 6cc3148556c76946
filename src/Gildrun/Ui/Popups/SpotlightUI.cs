/*
 * Runs a spotlight from showing to its end: before it is shown, and after each change of screen
 * size, every layout is pointed at Target. A click on the dimmer calls LeadOn, which dismisses the
 * view unless a subclass does something else, and the object is destroyed once it has gone.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Explains one thing on the screen, which alone stays light. A click anywhere leads on; Escape does not.</summary>
public abstract class SpotlightUI : KTRMultiLayoutUI<SpotlightElements>, KTRIPresentableUIView
{
    protected override IReadOnlyList<Template<SpotlightElements>> layoutPrefabs => [SpotlightView.Any];

    protected abstract UIRect Target { get; }

    public virtual void ViewWillBeShown() => PointToTarget();
    public virtual void ViewWasShown() { }
    public virtual void ViewWillBeDismissed() { }
    public virtual void ViewWasDismissed() => Object.Destroy();

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        PointToTarget();
    }

    /// <summary>
    /// True reports the press as handled, though nothing is done.
    /// </summary>
    public virtual bool HandleBackButtonPressed() => true;

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(SpotlightElements light) => light.dimmer.Object.Add<Button>(static button => button.CanBeSelected = false).Clicked.Add(LeadOn);

    protected virtual void LeadOn() => KTRUIManager.instance.DismissView(this);

    /// <summary>
    /// Set the words before the view is shown: their panel's width counts when it is placed.
    /// </summary>
    protected void SetText(Wording text) => ForEachLayout(light => light.words.Text = text.Text);

    void PointToTarget()
    {
        // PointTo reads the sizes of target and panel, which may be stale until the layout is
        // rebuilt.
        Layout.RebuildAll();
        ForEachLayout(light => light.PointTo(Target));
    }
}
