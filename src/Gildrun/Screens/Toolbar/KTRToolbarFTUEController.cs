using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Lets the player hide the toolbar with one click, and bring it back with another.</summary>
public sealed class KTRToolbarFTUEController : SpotlightUI
{
    public enum TutorialSteps { Stage1, Stage2 }

    public TutorialSteps currentStep { get; private set; }

    /// <summary>After each of the two clicks.</summary>
    public Action? advanceCallback { get; set; }

    protected override UIRect Target => Toolbar.currentlyDisplayedElement.toggleContainer.Rect;

    static KTRToolbarController Toolbar => UIManager.instance.toolBar;

    public override void ViewWillBeShown()
    {
        Toolbar.SetToolbarShowing(true);
        SetText(LocKey.KTR.TOOLBAR_FTUE_STAGE_1);
        base.ViewWillBeShown();
    }

    /// <summary>The toolbar is not where it was.</summary>
    public override void HandleScreenSizeChanged(KTRLayout currentLayout) => End();

    protected override void LeadOn()
    {
        if (currentStep == TutorialSteps.Stage2) End();
        else
        {
            currentStep = TutorialSteps.Stage2;
            SetText(LocKey.KTR.TOOLBAR_FTUE_STAGE_2);
            Toolbar.SetToolbarShowing(false);
        }
        advanceCallback?.Invoke();
    }

    void End()
    {
        Toolbar.SetToolbarShowing(true);
        base.LeadOn();
    }
}
