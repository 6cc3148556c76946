/*
 * Holds the progression bar and passes calls on to it. PrecacheProgressionUI creates the bar and
 * has to come before the other calls, which use it without a check.
 */
using Gildrun.Core;
using Gildrun.Progression;

namespace Gildrun.Screens;

// Levels, titles, and the bar that shows them.
public sealed partial class UIManager
{
    public KTRProgressionController progressionBarController { get; private set; } = null!;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        // While progression is disabled the bar gets no updates, though it may exist and still be
        // called by the methods below.
        if (KTRProgressionManager.IsProgressionEnabled()) progressionBarController.DoUpdate(timeVals);
    }

    public void ShowProgressionUI(bool withInteraction, Action? argShownCallback = null) => progressionBarController.ShowProgressionUI(withInteraction, argShownCallback);
    public void HideProgressionUI(Action? argHiddenCallback = null) => progressionBarController.HideProgressionUI(argHiddenCallback);

    public void StartProgressionAnimation(Transform start, uint awardXp, Action? argAnimCompleteCallback = null) =>
        progressionBarController.StartProgressionAnimation(start, awardXp, argAnimCompleteCallback);

    /// <summary>Ends an award at once.</summary>
    public void CancelProgressionAnimations(bool useOnCompleteCallback) => progressionBarController.CancelAnimation(useOnCompleteCallback);

    /// <summary>The bar takes clicks or not, and lies over all views.</summary>
    public void SetProgressUIInteractable(bool interactable)
    {
        progressionBarController.SetInteractable(interactable);
        progressionBarController.BringToFront();
    }

    void PrecacheProgressionUI()
    {
        // A repeated call keeps the present bar, and with it any award being shown and its
        // callback.
        if (!progressionBarController.Exists()) progressionBarController = InstantiateMultiLayoutUI<KTRProgressionController>();
    }
}
