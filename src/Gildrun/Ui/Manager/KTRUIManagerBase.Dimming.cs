/*
 * Dims what lies behind a view and clears it again, with the view's own dimmer or with one that
 * several views share. DimBackgroundForView and ClearDimmerForView choose by the same tests in the
 * same order, so that a view leaves the dimmer it joined; a change to one belongs in the other. A
 * special fullscreen dim overrides both the tablet rule and the sharing.
 */
namespace Gildrun.Ui;

public abstract partial class KTRUIManagerBase<ManagerType>
{
    /// <summary>The dimmer of all views that ask for a shared one.</summary>
    public KTRBackgroundDimmerShared? sharedBackgroundDimmer;

    public void SetSharedDimmerViewActive(bool active)
    {
        if (sharedBackgroundDimmer.Exists()) sharedBackgroundDimmer.Object.Active = active;
    }

    public void DimBackgroundForView(KTRIDimmableView? view, bool forceInstant = false)
    {
        if (view?.dimmer is not { } dimmer) return;

        var isSpecial = PrepareSpecialDim(view, dimmer);
        // On a phone such a view gets no dimming, and whatever its dimmer still shows goes at
        // once.
        if (view.onlyDimTablet && !isSpecial && !isTablet)
        {
            dimmer.Clear(instant: true);
            return;
        }
        Action<KTRBackgroundDimmer>? onTouch = view.clickingDimmerDismissesView ? _ => DismissByDimmer(view) : null;
        // While no shared dimmer exists, a sharing view falls back to its own.
        if (!isSpecial && view is KTRIDimmableViewShared sharing && sharedBackgroundDimmer.Exists())
        {
            sharedBackgroundDimmer.AddUser(sharing, onTouch, forceInstant);
            return;
        }
        dimmer.onClicked = onTouch;
        dimmer.Dim(forceInstant);
    }

    public void ClearDimmerForView(KTRIDimmableView? view)
    {
        if (view?.dimmer is not { } dimmer) return;

        var isSpecial = PrepareSpecialDim(view, dimmer);
        if (view.onlyDimTablet && !isSpecial && !isTablet) return;

        if (!isSpecial && view is KTRIDimmableViewShared sharing && sharedBackgroundDimmer.Exists())
        {
            sharedBackgroundDimmer.RemoveUser(sharing);
            return;
        }
        dimmer.onClicked = null;
        dimmer.Clear();
    }

    /// <summary>
    /// Besides answering, this sets the dimmer up anew at each call that returns true, also when
    /// clearing.
    /// </summary>
    static bool PrepareSpecialDim(KTRIDimmableView view, KTRBackgroundDimmer dimmer)
    {
        if (view is not KTRIMultiLayoutUI layouts || !layouts.ShouldDoSpecialFullscreenDim()) return false;

        dimmer.SetupSpecialFullscreenDim();
        return true;
    }

    // A view must not go because of a tap beside another one, nor by the second half of the double click that opened it.
    void DismissByDimmer(KTRIDimmableView view)
    {
        if (GetTopmostUI() == view && !IsViewAnimating()) view.ViewDismissedByClickingDimmer();
    }
}
