/*
 * Passes experience and level calls on to the progression bar, and opens the level-up and gender
 * dialogs. PrecacheProgressionUI builds the bar; the other bar methods use it without a check, so
 * it has to run before them. A level-up dialog is built for each showing and kept in
 * levelUpController, while the gender picker is not kept. Picking a gender ends by showing the
 * title on the bar, so the picker needs the bar too.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Progression;
using Gildrun.Services;

namespace Gildrun.Screens;

// Levels, titles, and the bar that shows them.
public sealed partial class UIManager
{
    public KTRProgressionController progressionBarController { get; private set; } = null!;

    /// <summary>The last one shown.</summary>
    public KTRLevelUpController levelUpController { get; private set; } = null!;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        // With progression off the bar is not touched here, so it need not exist then.
        if (KTRProgressionManager.IsProgressionEnabled()) progressionBarController.DoUpdate(timeVals);
    }

    public void ShowProgressionUI(bool withInteraction, Action? argShownCallback = null) =>
        progressionBarController.ShowProgressionUI(withInteraction, argShownCallback);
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

    /// <summary>Shows the title that came with a new level.</summary>
    public void ShowProgressionAutomaticTitle() => progressionBarController.ShowTitlesUnlocked();

    public void ShowLevelUpDialog(uint newLevel, string? rewardText, Action? doneCallback = null)
    {
        levelUpController = InstantiateMultiLayoutUI<KTRLevelUpController>();
        // doneCallback runs only when DismissView returns true, so a click that dismisses nothing
        // does not report the dialog as done.
        levelUpController.SetData(newLevel, rewardText, () =>
        {
            if (DismissView(levelUpController)) doneCallback?.Invoke();
        });
        ShowView(levelUpController);
    }

    /// <summary>Lets the player choose between the female and the male form of their titles.</summary>
    public void ShowGenderPickerDialog(Action? doneCallback = null)
    {
        var picker = InstantiateMultiLayoutUI<KTRGenderPickerController>();
        picker.SetGenderPickedCallback(gender =>
        {
            PlayGenderSound(gender);
            var reported = gender == KTRGender.Male ? KTRAnalyticsKeys.TITLE_KING : KTRAnalyticsKeys.TITLE_QUEEN;
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, reported);
            // The choice is stored before the title is shown and before doneCallback runs, so both
            // find the new gender in place.
            KTRProgressionManager.instance.SetTitleGenderSelected(gender);
            ShowProgressionAutomaticTitle();
            doneCallback?.Invoke();
        });
        ShowView(picker);
    }

    /// <summary>
    /// False as soon as another view lies above the dialog, even though levelUpController still
    /// holds it.
    /// </summary>
    public bool IsLevelUpViewShowing() => GetTopmostUI() is KTRLevelUpController;

    internal static void PlayGenderSound(KTRGender gender)
    {
        var hooks = KTRCoreAudioHooks.instance;
        (gender == KTRGender.Male ? hooks.progressionGenderMalePicked : hooks.progressionGenderFemalePicked).Play();
    }

    void PrecacheProgressionUI()
    {
        // Repeated calls keep the present bar and its state; one is built only when Exists() finds
        // none, as before the first call.
        if (!progressionBarController.Exists()) progressionBarController = InstantiateMultiLayoutUI<KTRProgressionController>();
    }
}
