/*
 * Shows one state of a day by fading four overlapping parts in or out. SetState decides for each
 * part on its own whether the state needs it, and Show carries that out, at once or over time.
 */
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>A day of the week: its box, and what became of it.</summary>
public sealed class KTRDailyStreakCalendarDay : Component
{
    public enum StreakDayState { Empty, Completed, Frozen, Reward, RewardCompleted }

    const float fadeDuration = 0.5f;

    // Under the ice, the box is seen until that is there.
    const float BoxFadeDuration = 1;

    public Group checkMarkCanvas = null!, iceCubeCanvas = null!, giftBoxCanvas = null!, boxBackground = null!;

    /// <summary>Opens the gift.</summary>
    public ClipPlayer giftBox = null!;
    public Particles confetti = null!;

    public StreakDayState currentState { get; private set; }

    public void SetState(StreakDayState state, bool animate = false)
    {
        currentState = state;
        // RewardCompleted shows the check mark and the gift together, while the plain box is gone.
        Show(checkMarkCanvas, state is StreakDayState.Completed or StreakDayState.RewardCompleted, animate);
        Show(iceCubeCanvas, state == StreakDayState.Frozen, animate);
        Show(giftBoxCanvas, state is StreakDayState.Reward or StreakDayState.RewardCompleted, animate);
        Show(boxBackground, state is StreakDayState.Empty or StreakDayState.Completed, animate, BoxFadeDuration);
    }

    static void Show(Group part, bool isShown, bool animate, float duration = fadeDuration)
    {
        var alpha = isShown ? 1 : 0;
        // Without animation, a part that already has its alpha is left alone; otherwise a fade of
        // length 0 sets it at once.
        if (part.Alpha != alpha || animate) part.FadeTo(alpha, animate ? duration : 0, Easing.IOSEaseInOut);
    }
}
