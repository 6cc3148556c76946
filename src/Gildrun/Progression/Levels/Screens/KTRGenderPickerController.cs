/*
 * Connects the four buttons of the picker to one handler and passes the chosen gender to the
 * callback. It stores nothing in the profile itself, so whoever opens it sets the callback before
 * the player can choose and keeps the answer.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Asks once whether the player wants the female or the male form of their titles. It stays until they have chosen.</summary>
public sealed class KTRGenderPickerController : PopupUI<KTRGenderPickerElements>
{
    Action<KTRGender>? genderPickedCallback;

    protected override IReadOnlyList<Template<KTRGenderPickerElements>> layoutPrefabs => [GenderPickerView.Any];

    public void SetGenderPickedCallback(Action<KTRGender> argCallback) => genderPickedCallback = argCallback;

    protected override void Connect(KTRGenderPickerElements picker)
    {
        // Without a close button, choosing is the way out that this popup offers.
        picker.closeButton.Object.Active = false;
        Offer(KTRGender.Female, picker.buttonFemale, picker.buttonImageFemale);
        Offer(KTRGender.Male, picker.buttonMale, picker.buttonImageMale);
        // Null below the level of the first title; the general captions then stay.
        if (KTRProgressionManager.instance.GetNewestTitleForLevel(KTRProgressionManager.instance.GetPlayerLevel()) is not { } title) return;

        picker.buttonFemale.label.Text = title.femaleTitleID.Get();
        picker.buttonMale.label.Text = title.maleTitleID.Get();
    }

    void Offer(KTRGender gender, params ReadOnlySpan<KTRTMPButton> buttons)
    {
        foreach (var button in buttons) button.Clicked.Add(() => HandleGenderPicked(gender));
    }

    void HandleGenderPicked(KTRGender pickedGender)
    {
        // Dismissal is asked for first, so the callback may go on to other screens.
        Dismiss();
        genderPickedCallback?.Invoke(pickedGender);
    }
}
