/*
 * Fills the results panel after a win and passes presses on to whoever set it up. Setters go
 * through ForEachLayout, so that the layouts show the same. The caller supplies texts, table and
 * actions, while the View methods follow the panel in and out: they set the streak, start and stop
 * the flashing, start the record stars and tell the added content.
 */
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Shows how a won game compares, and leads to the next one. It is filled while it comes in.</summary>
public sealed partial class KTRResultsController : PanelUI<KTRResultsElements>
{
    /// <summary>
    /// Held here and not in the buttons, so that a second setup replaces the action, and the back
    /// button can use it too.
    /// </summary>
    Action? delOnButtonOnePressed;
    Action? delOnButtonTwoPressed;

    protected override IReadOnlyList<Template<KTRResultsElements>> layoutPrefabs => [ResultsView.Any];

    /// <summary>For the deal of a day, which has brought this one.</summary>
    public void SetCrown(KTRDailyChallengeStatus status) => ForEachLayout(results => results.resultIcon.Sprite = CalendarParts.Crowns[status]);

    /// <summary>
    /// An empty text hides the label again, as Show does for both of these.
    /// </summary>
    public void SetSubHeaderText(string text) => ForEachLayout(results => Show(results.subHeaderLabel, text));
    public void SetInfoText(string text) => ForEachLayout(results => Show(results.infoLabel, text));
    public void InsertTableEntries(KTRResultsData data) => ForEachLayout(results => results.InsertTableEntries(data));

    public void SetupButtonOne(Wording label, Action onPressed)
    {
        delOnButtonOnePressed = onPressed;
        ForEachLayout(results => results.buttonOne.label.Text = label.Text);
    }

    public void SetupButtonTwo(Wording label, Action onPressed)
    {
        delOnButtonTwoPressed = onPressed;
        ForEachLayout(results => results.buttonTwo.label.Text = label.Text);
    }

    /// <summary>For deals with leaderboards.</summary>
    /// <param name="argCompletedLeaderboards">How many of them this game has changed.</param>
    public void SetupLeaderboardButton(int argCompletedLeaderboards, Action onPressed) => ForEachLayout(results =>
    {
        var button = results.leaderboardButton;
        button.Object.Active = true;
        if (argCompletedLeaderboards > 0) KTRBadge.Attach(button.Object);
        // This adds a handler to the button itself, unlike the two main buttons, so a second setup
        // would make one press run both actions.
        button.Clicked.Add(() =>
        {
            // The badge was put on in each layout, so it has to go from each, not just from the
            // one that was pressed.
            ForEachLayout(static other => KTRBadge.Remove(other.leaderboardButton.Object));
            onPressed();
        });
    });

    public override void ViewWillBeShown() => ForEachLayout(static results =>
    {
        // The streak stays hidden after a multiplayer match, even where the feature is available.
        results.streak.Object.Active = KTRDailyStreakManager.IsFeatureAvailable() && !GameManager.instance.gameLogic.IsPlayingMultiplayerMatch();
        results.streak.Show(KTRDailyStreakManager.instance.GetCurrentStreak(), isEarned: true);
    });

    public override void ViewWasShown()
    {
        SetNextDealButtonFlashing(true);
        // The stars need the rows given to InsertTableEntries, so the table must be filled by now;
        // without it no star starts.
        ForEachLayout(static results => results.StartNewRecordAnimations());
        Tell(content => content.ContainerWasShown(this));
    }

    public override void ViewWillBeDismissed()
    {
        SetNextDealButtonFlashing(false);
        Tell(content => content.ContainerWillBeDismissed(this));
    }

    public override void ViewWasDismissed()
    {
        Tell(content => content.ContainerWasDismissed(this));
        base.ViewWasDismissed();
    }

    /// <summary>
    /// Going back does the same as button one. It returns true even when no action has been set.
    /// </summary>
    public override bool HandleBackButtonPressed()
    {
        delOnButtonOnePressed?.Invoke();
        return true;
    }

    protected override void Connect(KTRResultsElements results)
    {
        // The field is read at the press, not here, so the actions may be set or replaced after
        // the layout is connected.
        results.buttonOne.Clicked.Add(() => delOnButtonOnePressed?.Invoke());
        results.buttonTwo.Clicked.Add(() => delOnButtonTwoPressed?.Invoke());
        // Both labels start hidden and appear only when a caller gives them a text.
        Show(results.subHeaderLabel, "");
        Show(results.infoLabel, "");
    }

    static void Show(Label label, string text)
    {
        label.Text = text;
        label.Object.Active = text != "";
    }

    void SetNextDealButtonFlashing(bool flashing) => ForEachLayout(results => results.nextDealFlasher.SetFlashing(
        flashing, fullIntensityValue: 0.8f, cycleLength: 1.5f, fullIntensityTime: 0.2f, keepFrameRateLimiterAwake: true));
}
