/*
 * Lets one leaf through the winning animations with a panel of buttons. Choosing an animation
 * stops the current one and plays the new one at once. The field "playing" holds the state: it is
 * null when nothing plays, and the play button and the panel's update both go by it. A sequence
 * that ends by itself calls Stop, just as the button does, so the panel returns to the same state
 * either way.
 */
using Gildrun.Celebrations;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Celebrations.KTRWinningAnimationsDebugElements;

namespace Gildrun.Trial;

/// <summary>Plays all winning animations, one after another.</summary>
sealed class TrialAnimations
{
    // As after a win.
    const float UsualTimeLimit = 5;

    readonly KTRWinningAnimationsDebugController panel = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRWinningAnimationsDebugController>();
    readonly KTRWinningAnimationObject[] kinds = KTRWinningAnimationsList.Default.winningAnimationObjects;
    KTRWinningAnimationBase? playing;
    float timeLimit = UsualTimeLimit;
    KTRGenericTweener? progress;
    int index;

    static GameLogic Logic => GameManager.instance.gameLogic;

    public static void Show() => new TrialAnimations().Open();

    void Open()
    {
        panel.SetButtonAction(ButtonType.Exit, Exit);
        panel.SetButtonAction(ButtonType.Previous, () => Choose(index - 1));
        panel.SetButtonAction(ButtonType.Next, () => Choose(index + 1));
        panel.SetButtonAction(ButtonType.PlayStop, () =>
        {
            if (playing is null) Play();
            else Stop();
        });
        panel.SetButtonAction(ButtonType.Save, () => App.Clipboard = kinds[index].name);
        // Switches between 0, which means no limit, and the usual 5. The value is only stored, so
        // a running animation keeps its limit until the next Play.
        panel.SetButtonAction(ButtonType.TimeLimit, () => SetTimeLimit(timeLimit > 0 ? 0 : UsualTimeLimit));
        SetTimeLimit(UsualTimeLimit);
        // The panel's updates drive the animation. The field is read anew each time, so this
        // follows a change of animation and does nothing after Stop.
        panel.updated = timeVals => playing?.DoUpdate(timeVals);
        KTRUIManager.instance.ShowView(panel);
        Choose(0);
    }

    void Choose(int wanted)
    {
        Stop();
        // The length is added because the remainder of a negative number is negative in C#. With 8
        // kinds, -1 becomes 7 and 8 becomes 0. The list must not be empty.
        index = (wanted + kinds.Length) % kinds.Length;
        panel.SetAnimationName($"{index + 1}. {kinds[index].name}: {KTRLocalization.Get(kinds[index].title)}");
        Play();
    }

    void Play()
    {
        playing = Logic.PrepareCardsForWinningAnimationPreview(kinds[index], timeLimit);
        playing.StartSequence(Stop);
        // Without a limit the bar runs for the animation's own duration.
        progress = new(panel.SetAnimationProgress, new(timeLimit > 0 ? timeLimit : playing.GetDuration()));
        progress.Start();
        panel.SetButtonText(ButtonType.PlayStop, "Stop");
    }

    void Stop()
    {
        // The field is cleared first and the callback suppressed, so that cancelling does not lead
        // back into Stop. With nothing playing, this only resets the bar and the button.
        var stopped = playing;
        playing = null;
        if (stopped is { isRunning: true }) stopped.CancelSequence(performCallback: false, immediate: true);
        progress?.Remove();
        panel.SetAnimationProgress(0);
        panel.SetButtonText(ButtonType.PlayStop, "Play");
    }

    void SetTimeLimit(float seconds)
    {
        timeLimit = seconds;
        panel.SetButtonText(ButtonType.TimeLimit, seconds > 0 ? $"{seconds} s" : "Whole length");
    }

    void Exit()
    {
        // Stopped first, so that no animation still moves the cards while they are reset.
        Stop();
        Logic.ResetCardsAfterWinningAnimationPreview();
        KTRUIManager.instance.DismissView(panel);
    }
}
