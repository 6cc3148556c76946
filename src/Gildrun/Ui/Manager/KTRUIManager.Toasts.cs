/*
 * Ties the toast queue to the manager, which creates it with itself as owner, advances it in
 * DoUpdate and enqueues the deal number as a localized text.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
    const float DEAL_NUMBER_TOAST_SHOW_DURATION = 3;

    public KTRToastManager toastManager { get; }

    public KTRUIManager() => toastManager = new(this);

    /// <summary>Whether a notice would be seen now.</summary>
    public virtual bool CanShowToast() => !IsViewDisplayed();

    /// <summary>
    /// The base goes first, so a resize and the views are dealt with before toasts advance.
    /// </summary>
    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        toastManager.DoUpdate(timeVals);
    }

    public void ShowDealNumberToast(int dealNumber) => toastManager.EnqueueToast(
        KTRToastManager.ToastType.DealInfo, new(KTRLocalization.Get(LocKey.KTR.DEAL_NUMBER, dealNumber), DEAL_NUMBER_TOAST_SHOW_DURATION));
}
