/*
 * Tests when toasts appear, in which order, and what sends them away. Tests put toasts into the
 * queue of the toast manager, run the stage for a while and compare Shown, the text on screen at
 * that moment. The checks rest on timing: most toasts last 3 seconds, so pauses are chosen to fall
 * within or beyond that span.
 */
using Gildrun.Expedition;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Ui.KTRToastManager.ToastType;

namespace Gildrun.Tests.Ui;

public sealed class ToastTests : IDisposable
{
    readonly GameStage stage = new();

    // A new player's first goals are told of, too.
    public ToastTests() => KTRGoalsManager.instance.SetGoalAnimationsEnabled(false);

    static KTRToastManager Toasts => KTRUIManager.instance.toastManager;

    /// <summary>
    /// Gives the first label of the first toast below the root, or an empty string when no toast
    /// exists.
    /// </summary>
    static string Shown => KTRUIManager.instance.uiRoot.Object.GetInChildren<KTRToastController>()?.Object.GetInChildren<Label>()?.Text ?? "";

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Notices_wait_for_windows_and_for_each_other()
    {
        var box = KTRUIManager.instance.CreateMessageBox();
        box.Show();
        Toasts.EnqueueToast(DealInfo, new("a", 3));
        // Its validity check says no, so it is passed over and "b" follows "a" directly.
        Toasts.EnqueueToast(DealInfo, new("over", 3) { IsStillValid = static () => false });
        Toasts.EnqueueToast(DealInfo, new("b", 3));
        stage.RunFor(1);
        Assert.Equal("", Shown);

        KTRUIManager.instance.DismissMessageBox(box);
        stage.RunFor(1);
        Assert.Equal("a", Shown);
        // A toast with the text of the one on screen is refused.
        Assert.False(Toasts.EnqueueToast(DealInfo, new("a", 3)));

        // At 2.5 seconds after the box was dismissed "a" is still up; at 4.5 its 3 seconds are
        // over and "b" has followed; at 8.5 that one has ended too.
        stage.RunFor(1.5f);
        Assert.Equal("a", Shown);
        stage.RunFor(2);
        Assert.Equal("b", Shown);
        stage.RunFor(4);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_touch_sends_a_notice_away_unless_it_must_be_read()
    {
        Toasts.EnqueueToast(DealInfo, new("a", 3));
        Toasts.EnqueueToast(GoalProgress, new("goal", 3) { canBeDismissedEarly = false });
        Toasts.EnqueueToast(GoalProgress, new("another goal", 3));
        stage.RunFor(0.5f);
        Touch();
        Assert.Equal("goal", Shown);

        // The goal has been up for less than its 3 seconds even after this touch, so it would be
        // missing here only if the touch had sent it away.
        Touch();
        Assert.Equal("goal", Shown);
        // Both calls are needed: one clears the waiting "another goal", and the forced one removes
        // the toast on screen, which refuses an ordinary early dismissal.
        Toasts.DismissToastsOfType(GoalProgress);
        Toasts.DismissCurrentToast(forceEarlyDismissal: true);
        stage.RunFor(1);
        Assert.Equal("", Shown);

        void Touch()
        {
            stage.Host.Send(HostEvent.Move(20, 400), HostEvent.Press, HostEvent.Release);
            stage.RunFor(1);
        }
    }

    [Fact]
    public void An_urgent_notice_comes_first_and_also_over_a_map()
    {
        ExpeditionManager.instance.NavigateToSagaMap();
        // What a new player is told there comes first.
        stage.RunWhile(static () => KTRUIManager.instance.GetTopmostUI() is not SagaMapMainHubController { IsCovering: true }, () =>
        {
            stage.RunFor(1);
            // Looks again after the second has passed, so that the back button is not pressed on
            // the map itself.
            if (KTRUIManager.instance.GetTopmostUI() is not SagaMapMainHubController) UIManager.instance.OnAndroidBackButtonPressed();
        });
        Toasts.EnqueueToast(DealInfo, new("a", 3));
        Toasts.EnqueueToast(DealInfo, new("fire", 3) { isUrgent = true });
        stage.RunFor(1);
        Assert.Equal("fire", Shown);
        // The urgent toast is over by now, and "a" still does not appear, because ordinary toasts
        // are held back over the map.
        stage.RunFor(4);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void News_of_goals_ends_in_their_button()
    {
        var hasGone = false;
        // The toast ends by flying into this button, so the button has to be shown first.
        UIManager.instance.toolBar.ShowToolbarButton(KTRToolbarButtons.Goals, true);
        UIManager.instance.ShowNewGoalsToast(dismissed: () => hasGone = true);
        // In the middle of its flight.
        stage.RunFor(3.8f);
        Assert.InRange(KTRUIManager.instance.uiRoot.Object.GetInChildren<KTRToastController>()!.Transform.LocalScale.X, 0.2f, 0.99f);
        Assert.False(hasGone);

        stage.RunFor(0.6f);
        Assert.True(hasGone);
    }
}
