/*
 * Builds a popup with two answers and hands the choice back to the caller. Configure sets the
 * words and ties each button to an action, and both go through Answer, which dismisses the popup
 * first. The back button takes the same path as the button for later.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>Offers reminders of the day's win, below the streak that they would keep.</summary>
public sealed class KTRDailyStreakPromptController : PopupUI<KTRDailyStreakPromptElements>
{
    static readonly Template<KTRDailyStreakPromptElements> any = Template.For<KTRDailyStreakPromptElements>("Streak reminder", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.NOTIFICATIONS);
        // Without the close button, the player leaves through one of the two answers, so the
        // caller gets to hear of it.
        popup.closeButton.Object.Active = false;
        popup.medallion = panel.AddMedallion();
        popup.streakNumber = popup.medallion.AddStreakNumber();
        popup.mainText = panel.AddBody("");
        var buttons = panel.AddButtonRow();
        popup.laterButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.MAYBE_LATER);
        popup.enableButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DAILY_STREAK_POP_UP_NOTIFICATION_ENABLE);
    });

    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRDailyStreakPromptElements>> layoutPrefabs => [any];

    /// <summary>Escape puts it off.</summary>
    public override bool HandleBackButtonPressed()
    {
        // Clicking the button in code runs the caller's action too, which a bare Dismiss would
        // skip.
        currentlyDisplayedElement.laterButton.Clicked.Invoke();
        return true;
    }

    /// <param name="streak">None where the words don't speak of one.</param>
    public void Configure(string mainText, int? streak, Action onEnableButtonPressed, Action onCloseButtonPressed) => ForEachLayout(popup =>
    {
        popup.mainText.Text = mainText;
        popup.medallion.Sprite = streak is null ? Resources.Load<Sprite>("Images/Message Box Images/img_messagebox_happy_king") : Occasions.StreakEarned;
        // Without a streak the number is left empty, and the medallion has another picture.
        popup.streakNumber.Text = streak?.ToDelimitedString() ?? "";
        popup.enableButton.Clicked.Add(() => Answer(onEnableButtonPressed));
        popup.laterButton.Clicked.Add(() => Answer(onCloseButtonPressed));
    });

    void Answer(Action answer)
    {
        // The popup is told to go before the caller's action runs, so whatever that action opens
        // comes after it.
        Dismiss();
        answer();
    }
}
