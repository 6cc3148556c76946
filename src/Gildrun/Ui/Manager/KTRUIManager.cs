using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Launches the screens of all features; a file for each family of them.</summary>
public partial class KTRUIManager : KTRUIManagerBase<KTRUIManager>
{
    /// <summary>Raised at the end of each change of the window's size.</summary>
    public readonly KTREvent<KTRLayout> onScreenSizeChanged = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        CheckCurrentLayout();
    }

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        loadingIndicator.setVisibilityDelegate = SetLoadingIndicatorVisibility;
        OnViewDismissed.Subscribe(ShowLoadingIndicatorWhenFree);
        KTRUserSettings.Current.handedness.onValueChanged.Subscribe(HandleHandednessChanged);
    }

    public override void HandleScreenResize()
    {
        base.HandleScreenResize();
        EndGenieEffects();
        FitHud();
        onScreenSizeChanged.Trigger(currentLayout);
    }

    /// <summary>Fits what stands around the table to a new size, before anybody asks how much room it leaves.</summary>
    protected virtual void FitHud() { }
}
