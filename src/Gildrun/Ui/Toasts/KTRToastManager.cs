/*
 * Queues toasts and shows them one at a time, driven by DoUpdate. With none shown it takes the
 * next entry; a shown one counts its time, then leaves, and is destroyed once its movement has
 * stopped. Early dismissal only starts the leaving, and DoUpdate finishes it. The info of the last
 * toast outlives its instance, so the instance alone tells whether something is shown.
 */
using Gildrun.Ads;
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Shows notices one after another. Each waits until no window is open.</summary>
public sealed class KTRToastManager(KTRUIManager ui)
{
    public enum ToastType { DailyChallenge = 0, NewGoals = 2, GoalProgress = 3, DealInfo = 4, EventPlayfieldButton = 5, DailyStreakNoAdsToast = 7 }

    readonly record struct ToastDisplayInfo(ToastType Type, KTRToastConfig Config);

    Queue<ToastDisplayInfo> toastQueue = [];
    ToastDisplayInfo currentToastInfo;
    KTRToastController? currentToastInstance;
    bool isLeaving;
    float toastTimer;

    public bool IsShowing => currentToastInstance.Exists();

    /// <summary>Whether a notice is shown above the table, and not beside a button.</summary>
    public bool IsAboveTable => IsShowing && currentToastInstance is not KTRPlayfieldButtonToastController;

    /// <summary>False when the notice that is shown says the same.</summary>
    public bool EnqueueToast(ToastType type, KTRToastConfig config)
    {
        if (currentToastInstance.Exists() && (currentToastInfo.Config.text, currentToastInfo.Config.icon) == (config.text, config.icon)) return false;

        // Rebuilt with the newcomer in front: urgent C before waiting A, B gives C, A, B, and a
        // later urgent D goes before C.
        if (config.isUrgent) toastQueue = new([new(type, config), .. toastQueue]);
        else toastQueue.Enqueue(new(type, config));
        return true;
    }

    /// <summary>A notice that still comes in, or that must be read, only goes when forced.</summary>
    public void DismissCurrentToast(bool forceEarlyDismissal = false)
    {
        if (!currentToastInstance.Exists() || isLeaving) return;
        if (forceEarlyDismissal || currentToastInfo.Config.canBeDismissedEarly && !currentToastInstance.IsMoving) DismissToast(currentToastInstance);
    }

    /// <summary>Takes back what is shown or waits of one type.</summary>
    public void DismissToastsOfType(ToastType type)
    {
        // Copied before the queue is cleared, since the lazy filter would otherwise read an empty
        // queue.
        var others = toastQueue.Where(toast => toast.Type != type).ToArray();
        toastQueue.Clear();
        foreach (var toast in others) toastQueue.Enqueue(toast);
        if (currentToastInfo.Type == type) DismissCurrentToast();
    }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        // Nobody would see it.
        if (KTRAdManager.instance.OrNull()?.isShowingAd == true) return;

        if (!currentToastInstance.Exists())
        {
            // Only the head is asked, so while it must wait, those behind it wait too.
            if (toastQueue.TryPeek(out var next) && (ui.CanShowToast() || next.Config.isUrgent && ui.GetTopmostUI() is KTRIFullScreenCover { IsCovering: true }))
                ShowToast(toastQueue.Dequeue());
            return;
        }
        // Time spent coming in does not count towards showDuration, and a leaving toast is not
        // destroyed in mid-movement.
        if (currentToastInstance.IsMoving) return;

        if (isLeaving)
        {
            currentToastInstance.Object.Destroy();
            // Emptied before the callback, so that a toast enqueued there is not compared with the
            // one just gone.
            currentToastInstance = null;
            currentToastInfo.Config.dismissedCB.InvokeNullCheck();
            return;
        }
        toastTimer += timeVals.deltaGameTime;
        if (toastTimer < currentToastInfo.Config.showDuration) return;

        // The goal is asked for only now, when the toast is about to leave.
        if (ui.CanShowToast() && currentToastInfo.Config.fliesInto?.Invoke() is { } goal) currentToastInstance.FlyInto(goal);
        else currentToastInstance.Leave();
        isLeaving = true;
    }

    void ShowToast(ToastDisplayInfo toast)
    {
        // It has left the queue already, so an outdated toast is dropped without its callbacks,
        // and the next one is tried at a later update.
        if (toast.Config.IsStillValid?.Invoke() == false) return;

        (currentToastInfo, isLeaving, toastTimer) = (toast, false, 0);
        currentToastInstance = toast.Config.growsFrom?.Invoke() is { } origin
            ? SceneObject.ForInterface("Toast", origin.Object).Add<KTRPlayfieldButtonToastController>()
            : SceneObject.ForInterface("Toast", ui.uiRoot.Object).Add<KTRToastController>();
        currentToastInstance.Show(toast.Config);
        toast.Config.showingCB.InvokeNullCheck();
    }

    void DismissToast(KTRToastController toast)
    {
        isLeaving = true;
        toast.Leave();
    }
}
