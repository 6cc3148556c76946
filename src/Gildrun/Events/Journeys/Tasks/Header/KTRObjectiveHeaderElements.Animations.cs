using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// Times are seconds, and all delays count from the beginning.
public sealed partial class KTRObjectiveHeaderElements
{
    // The way in was made for a first reading. Players know it, and wait for their cards.
    const float reduceHeaderIntroAnimSpeedByPercentage = 0.4f;
    const float objectiveTransitionInDuration = 1.5f, objectiveTransitionInDelay = 0.05f;
    const float objectiveRiseAnimDuration = 1, objectiveRiseAnimDelay = 2.5f;
    const float DimmerStaysAfterRise = 0.5f;

    const float objectiveCompleteAnimDuration = 0.7f, objectiveCompleteAnimDelay = 0.05f;
    const float completedMessageDuration = 0.3f;
    const float extraDelayAtEnd = 0.8f;

    const float gleamAnimationDuration = 0.5f, gleamAnimationDelay = 0.1f, GleamStrength = 0.7f;
    const float ScaleUp = 1.06f, ScaleUpDuration = 0.12f;
    const int ParticlesWhenDone = 40;

    /// <summary>For a player who has seen enough.</summary>
    const float fastForwardTimeScale = 4;

    KTRTweenSequenceController? tweenSequence;
    Vector2 restingPlace;

    public bool IsTweenSequencePlaying() => tweenSequence is { isPlaying: true };

    /// <summary>Takes a task that is announced out of sight, until its way in begins.</summary>
    public void PrepareForObjectiveIntroAnimation()
    {
        CleanUpObjectiveAnimationSequence();
        if (Journey.Of(GameManager.instance.gameLogic.currDeal) is { ShouldPlayObjectiveIntroAnimation: true }) Rect.AnchoredPosition = Middle - new Vector2(Width, 0);
    }

    public void PlayObjectiveIntroAnimation()
    {
        const float speed = reduceHeaderIntroAnimSpeedByPercentage;
        // The task makes room for notices, and would come unseen.
        UIManager.instance.toastManager.DismissCurrentToast(forceEarlyDismissal: true);
        PrepareForObjectiveIntroAnimation();
        var comes = Move(Rect.AnchoredPosition, Middle, new(objectiveTransitionInDuration * speed, objectiveTransitionInDelay * speed, Easing.CubeOut));
        comes.onTweenBegan += static () => Journey.Of(GameManager.instance.gameLogic.currDeal)?.PlayObjectiveHeaderIntroInAudio();
        var rises = Move(Middle, restingPlace, new(objectiveRiseAnimDuration * speed, objectiveRiseAnimDelay * speed, Easing.IOSEaseInOut));
        rises.onTweenBegan += static () => Journey.Of(GameManager.instance.gameLogic.currDeal)?.PlayObjectiveHeaderIntroUpAudio();
        var inPlace = EndOf(rises);
        Play(
        [
            comes, .. FadeTitle(EndOf(comes), rises.delay), .. Gleam(EndOf(comes)), rises,
            new KTRGenericTweener(inPlace + DimmerStaysAfterRise * speed, () => dimmer.Clear()),
            .. Gleam(inPlace), Grow(inPlace + gleamAnimationDelay + gleamAnimationDuration),
        ]);
        dimmer.Dim();
    }

    /// <param name="leaving">What was shown is about to vanish, also when the way is cut short.</param>
    /// <param name="done">Runs once after that.</param>
    public void PlayObjectiveCompleteAnimation(Action leaving, Action done)
    {
        CleanUpObjectiveAnimationSequence();
        var comes = Move(restingPlace, Middle, new(objectiveCompleteAnimDuration, objectiveCompleteAnimDelay, Easing.CubeOut));
        comes.onTweenBegan += () => dimmer.Dim();
        var told = EndOf(comes) + completedMessageDuration;
        var grows = Grow(told + gleamAnimationDelay + gleamAnimationDuration);
        grows.onTweenBegan += () => achievedObjectiveParticles.Emit(ParticlesWhenDone);
        Play([comes, Fade(objectiveCompleted, 0, 1, completedMessageDuration, EndOf(comes)), .. Gleam(told), grows, new KTRGenericTweener(EndOf(grows) + extraDelayAtEnd, null)], leaving, done);
    }

    /// <summary>Ends whatever moves. The task is in its place again.</summary>
    public void CleanUpObjectiveAnimationSequence()
    {
        tweenSequence?.CancelSequence();
        ResetObjectiveContainerState();
    }

    /// <summary>The window has another size.</summary>
    public void HandleScreenSizeChanged()
    {
        tweenSequence?.EndTweeners(tweenValueToEnd: true, callOnComplete: true, isCancelled: true);
        ResetObjectiveContainerState();
        if (GameManager.instance.gameLogic.gameState == KTRGameLogic.State.Dealing) PrepareForObjectiveIntroAnimation();
    }

    protected override void OnCreated()
    {
        restingPlace = Rect.AnchoredPosition;
        dimmer.onClicked = _ => tweenSequence?.SetSpeedMultiplier(fastForwardTimeScale);
        ResetObjectiveContainerState();
    }

    // The strip in which it rests lies along the upper edge.
    float Width => dimmer.Rect.Size.X;
    Vector2 Middle => new(restingPlace.X, (((UIRect)Rect.Parent!).Size.Y - dimmer.Rect.Size.Y) / 2);

    static float EndOf(KTRTweenerBase tweener) => tweener.delay + tweener.duration;

    void Play(IReadOnlyList<KTRTweenerBase> tweeners, Action? leaving = null, Action? done = null)
    {
        var sequence = tweenSequence = new();
        sequence.AddTweeners(tweeners);
        sequence.onSequenceCompleted = (_, _) =>
        {
            // A window that changes its size ends it once more.
            if (tweenSequence != sequence) return;

            tweenSequence = null;
            leaving?.Invoke();
            dimmer.Clear(instant: true);
            ResetObjectiveContainerState();
            done?.Invoke();
        };
        sequence.StartSequence();
    }

    void ResetObjectiveContainerState()
    {
        Rect.AnchoredPosition = restingPlace;
        Rect.LocalScale = Vector3.One;
        GleamLight.Color = GleamLight.Color.WithAlpha(0);
        challengeLevelHeaderText.Color = objectiveCompleted.Color = challengeLevelHeaderText.Color.WithAlpha(0);
    }

    KTRAnchoredPositionTweener Move(Vector2 from, Vector2 to, TweenTiming timing) => new(from, to, Rect, timing);

    Picture GleamLight => objectiveGleamContainer.Object.Get<Picture>()!;

    // It swells and fades on its way: the round ends of the plate would not hold it.
    KTRTweenerBase[] Gleam(float delay)
    {
        var end = new Vector2((Rect.Size.X - objectiveGleamContainer.SizeOffset.X) / 2, 0);
        var (light, starts) = (GleamLight, delay + gleamAnimationDelay);
        return
        [
            new KTRAnchoredPositionTweener(-end, end, objectiveGleamContainer, new(gleamAnimationDuration, starts, Easing.IOSEaseInOut)),
            new KTRUIGraphicColorTweener(light.Color.WithAlpha(0), light.Color.WithAlpha(GleamStrength), light,
                new(gleamAnimationDuration / 2, starts, Easing.IOSEaseInOut, Style: PlayStyle.PingPongOnce)),
        ];
    }

    KTRScaleTweener Grow(float delay) =>
        new(Vector3.One, new(ScaleUp, ScaleUp, 1), Rect, new(ScaleUpDuration, delay, Easing.IOSEaseInOut, Style: PlayStyle.PingPongOnce));

    KTRTweenerBase[] FadeTitle(float shown, float gone) =>
        [Fade(challengeLevelHeaderText, 0, 1, shown, 0), Fade(challengeLevelHeaderText, 1, 0, (gone - shown) / 2, (gone + shown) / 2)];

    static KTRUIGraphicColorTweener Fade(Label label, float from, float to, float seconds, float delay) =>
        new(label.Color.WithAlpha(from), label.Color.WithAlpha(to), label, new(seconds, delay));
}
