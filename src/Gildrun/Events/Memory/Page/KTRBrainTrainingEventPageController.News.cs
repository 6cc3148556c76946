/*
 * Plays what has changed on the event's page: BeginTelling runs Tell, which lets sparks fly and
 * fills the bars that rose, then awards a new badge and begins the bars again. The numbers in days
 * are final before anything moves, so the animation only catches up with them, and StopTelling may
 * cut it short. Either way the finally block in Tell clears up and ShowRest draws the end state.
 * Many steps start their movement and return its length in seconds, which Tell waits out before
 * the next one.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

// Points fly into the bars. When both are full a badge appears and flies into its row, and the bars empty for the next one.
public sealed partial class KTRBrainTrainingEventPageController
{
    // All in seconds.
    const float awardAnimationDelayBeforeAnimatingPoints = 0.5f;
    const float BarFilling = 0.8f, BarDraining = 0.6f;
    const float LightUp = 0.6f, LightSoundDelay = 0.5f;

    const float BadgeSize = 240, badgeScaleUpScale = 2;

    const int pointsTextShakeNumTimes = 2;
    const float pointsTextShakeDistance = 10, ShakeTime = 0.35f;

    // For players who want less movement it goes faster.
    static float Pace => KTRUserSettings.Current.isReducedAnimationsEnabled ? 0.5f : 1;
    /// <summary>
    /// Only the four badge steps follow Pace: with reduced animations this one takes 0.175 seconds
    /// instead of 0.35, while bars and light keep their length.
    /// </summary>
    static float BadgeAppearing => 0.35f * Pace;
    static float BadgeRest => 0.7f * Pace;
    static float BadgeFlight => 0.6f * Pace;
    static float NextPlaceOpening => 0.3f * Pace;

    /// <summary>
    /// Filled by Play and emptied when Tell ends, so that no movement outlives the telling it
    /// belongs to.
    /// </summary>
    readonly List<KTRTweenerBase> running = [];
    FrameTask? telling;

    /// <summary>While the news moves there is no music, and the player can press nothing.</summary>
    public bool isTelling => telling?.IsRunning == true;

    void BeginTelling()
    {
        // A refused game shakes only when its points haven't risen, since otherwise its bar is
        // about to fill. This comes before the check for emptiness, so it doesn't depend on other
        // news.
        foreach (var section in currentlyDisplayedElement.Sections)
            if (news[section.game] is { WereRefused: true, IsHigher: false }) Shake(section);
        // Without news, music and help begin at once; otherwise Tell calls GoOn when it is over.
        if (news.IsEmpty) GoOn();
        else telling = Run(Tell(currentlyDisplayedElement));
    }

    /// <summary>All is at once as it was going to be. False when nothing moves.</summary>
    bool StopTelling()
    {
        if (!isTelling) return false;

        // Stopping still runs the finally block in Tell, which is what brings the page to its end
        // state.
        telling!.Stop();
        return true;
    }

    IEnumerator<Wait> Tell(KTRBrainTrainingEventPageElements page)
    {
        // The buttons stay locked until the finally block frees them. The back button doesn't
        // depend on this, as HandleBackButtonPressed calls StopTelling.
        var input = Get<Group>()!;
        input.Interactable = false;
        try
        {
            foreach (var section in page.Sections)
            {
                var rise = news[section.game];
                if (!rise.IsHigher) continue;

                // One after the other: a bar fills when its sparks have had their time, and the
                // next section waits for this bar.
                yield return Wait.Seconds(LetSparksFly(page, section, rise.Sparks));
                yield return Wait.Seconds(Fill(page, section, rise));
                EndFilling(section.game, rise.To == rise.Full);
            }
            // Leaving here runs the finally block too, so points without a badge end the same way.
            if (news.newBadge is not { } tier) yield break;

            // The inner steps are walked by hand, so their waits pass through this one task, and
            // stopping it stops them at whatever wait they have reached.
            for (var award = AwardBadge(page, tier); award.MoveNext();) yield return award.Current;
            // After the last badge there is nothing more to collect, so leaves burst from the
            // light and the bars don't drain.
            if (days.IsEventCompleted()) Burst(page.leaves, page.brainBulbImage, 90);
            else for (var next = BeginNextBadge(page); next.MoveNext();) yield return next.Current;
        }
        finally
        {
            // Tweeners and loops go before ShowRest, because a tweener still running would draw
            // its halfway points over the final ones.
            foreach (var tweener in running) tweener.Remove();
            running.Clear();
            StopLoops();
            ShowRest();
            input.Interactable = true;
            // Not before this one counts as over.
            KTRTimerManager.instance.StartFrameTimer(1, _ => GoOn());
        }
    }

    /// <summary>
    /// The waits add up to 0.6 + 0.35 + 0.7 + 0.6 + 0.3 = 2.55 seconds, or 1.575 with reduced
    /// animations, where only the light keeps its 0.6.
    /// </summary>
    IEnumerator<Wait> AwardBadge(KTRBrainTrainingEventPageElements page, KTRBrainTrainingEventBadgeTier tier)
    {
        yield return Wait.Seconds(LightLantern(page));
        var badge = ShowEmptyBadge(page);
        yield return Wait.Seconds(BadgeAppearing);
        FillBadge(page, badge, tier);
        yield return Wait.Seconds(BadgeRest);
        // Tiers count from 1 and places from 0, so tier 2 flies to badges[1].
        FlyIntoRow(page, badge, page.badges[(int)tier - 1]);
        yield return Wait.Seconds(BadgeFlight);
        LandBadge(page, badge, tier);
        yield return Wait.Seconds(NextPlaceOpening);
    }

    IEnumerator<Wait> BeginNextBadge(KTRBrainTrainingEventPageElements page)
    {
        yield return Wait.Seconds(Drain(page));
        StopLoops();
        Sounds.brainEventPageBarDrainingCap.Play();
        // No points for the next badge yet, so the bars stay empty.
        if (days.GetEventProgress() == 0) yield break;

        yield return Wait.Seconds(FillAnew(page));
        StopLoops();
        Sounds.brainEventPageCardBarCap.Play();
    }

    /// <summary>The page as the player last saw it.</summary>
    void ShowBeginning() => ForEachLayout(page =>
    {
        // The bars start from the old points. The shelf is held back in the same way: at badgeStep
        // 3 with a new badge, two places are filled and the third is empty.
        foreach (var section in page.Sections) section.ShowPoints(news[section.game].From, news[section.game].Full);
        // What is still to come on this page is not on the shelf yet for the player.
        page.ShowBadges(Definition, days.rewardsStatus.badgeStep - (news.newBadge is null ? 0 : 1));
        page.ShowLight(0);
    });

    /// <summary>The page as it is when nothing is new.</summary>
    void ShowRest()
    {
        // Tell moves only the layout on display, but all layouts are set here, so a change of
        // window finds the same state.
        ForEachLayout(page =>
        {
            // Clears sparks or a badge caught on their way. The children are copied first, because
            // destroying them may change the list being walked.
            foreach (var moving in page.stage.Children.ToArray()) moving.Destroy();
            foreach (var section in page.Sections) section.ShowPoints(PointsOf(section).collected, days.GetRequired(PointsOf(section)));
            page.ShowBadges(Definition, days.rewardsStatus.badgeStep);
            page.ShowLight(0);
        });
        MarkShelf(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
        UpdatePlayButton(isEnabled: true, gleams: days.IsEventCompleted());
    }

    void GoOn()
    {
        // Tell calls this a frame after its end, when the page may already be destroyed or no
        // longer displayed.
        if (!this.Exists() || !KTRUIManager.instance.IsViewDisplayed(this)) return;

        Manager.HandlePlayMusic();
        Manager.ShowFirstTimeHelp();
    }

    BrainTrainingPoints PointsOf(BrainTrainingSection section) => section.game == BrainTrainingGame.CardGame ? days.cardGame : days.miniGame;

    /// <summary>The light glows with them. Returns how long they take.</summary>
    float LetSparksFly(KTRBrainTrainingEventPageElements page, BrainTrainingSection section, int count)
    {
        Sounds.brainEventPageBrainsFlyingIn.Play();
        // The sound plays all the same, but nothing flies and the wait is 0, so the bar starts
        // filling directly.
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return 0;

        Play(LightUp, part => page.ShowLight(part));
        return BrainTrainingSparks.Fly(page.stage, section.icon.Transform.Position, section.Target.Position, count, awardAnimationDelayBeforeAnimatingPoints);
    }

    float Fill(KTRBrainTrainingEventPageElements page, BrainTrainingSection section, BrainTrainingRise rise)
    {
        LoopOf(section.game).Play(numTimesToPlay: int.MaxValue);
        return Play(BarFilling, part =>
        {
            // From 4 to 10 points, the bar stands at 7 halfway. The light that rose with the
            // sparks fades meanwhile; with reduced animations it was not lit.
            section.ShowPoints(float.Lerp(rise.From, rise.To, part), rise.Full);
            if (!KTRUserSettings.Current.isReducedAnimationsEnabled) page.ShowLight(1 - part);
        });
    }

    static void EndFilling(BrainTrainingGame game, bool isFull)
    {
        // The filling loop has to end before the closing sound, which differs between a full bar
        // and one that stops short.
        StopLoops();
        var (full, cap) = game == BrainTrainingGame.CardGame
            ? (Sounds.brainEventPageCardBarFull, Sounds.brainEventPageCardBarCap)
            : (Sounds.brainEventPageMiniGameBarFull, Sounds.brainEventPageMiniGameBarCap);
        (isFull ? full : cap).Play();
    }

    float LightLantern(KTRBrainTrainingEventPageElements page)
    {
        // The sound waits 0.5 seconds, so it comes near the end of the 0.6 in which light and rays
        // reach full strength.
        Sounds.brainEventPageLightBulbTurningOn.Play(delay: LightSoundDelay);
        return Play(LightUp, part => page.ShowLight(part, part));
    }

    Picture ShowEmptyBadge(KTRBrainTrainingEventPageElements page)
    {
        Sounds.brainEventPageBrainFullCele.Play();
        var badge = page.stage.AddPicture(Definition.GetBadgeSpriteForTier(KTRBrainTrainingEventBadgeTier.NONE), BadgeSize, BadgeSize);
        badge.Transform.Position = page.brainBulbImage.Transform.Position;
        // Begins unseen and fades in while it grows to twice its size, from 240 to 480.
        badge.Color = Style.Unseen;
        badge.FadeTo(1, BadgeAppearing);
        badge.Transform.ScaleTo(badgeScaleUpScale, BadgeAppearing, Easing.BackOut);
        return badge;
    }

    void FillBadge(KTRBrainTrainingEventPageElements page, Picture badge, KTRBrainTrainingEventBadgeTier tier)
    {
        Sounds.brainEventPageBadgeEarned.Play();
        // The same picture only changes its sprite, so the empty badge seems to fill where it
        // stands.
        badge.Sprite = Definition.GetBadgeSpriteForTier(tier);
        Burst(page.leaves, badge, 30);
    }

    void FlyIntoRow(KTRBrainTrainingEventPageElements page, Picture badge, Picture place)
    {
        Sounds.brainEventPageBadgeFlyHud.Play();
        // The place belongs to the row, not to the stage, so its position is first turned into the
        // stage's own space.
        badge.Transform.MoveTo(page.stage.Transform.ToLocal(place.Transform.Position), BadgeFlight, Easing.CubeInOut);
        // Ends as wide as its place: one 120 wide would give 120 / 240 = 0.5.
        badge.Transform.ScaleTo(place.Rect.Size.X / BadgeSize, BadgeFlight, Easing.CubeIn);
        Play(BadgeFlight, part => page.ShowLight(1 - part, 1 - part));
    }

    void LandBadge(KTRBrainTrainingEventPageElements page, Picture badge, KTRBrainTrainingEventBadgeTier tier)
    {
        Sounds.brainEventPageBadgeLandsHud.Play();
        // The place in the row takes over from the flying picture. With tier 2, ShowBadges fills
        // badges[0] and badges[1] and shows badges[2] empty.
        badge.Object.Destroy();
        page.ShowBadges(Definition, (int)tier);
        Burst(page.rowLeaves, page.badges[(int)tier - 1], 15);
        // After the highest tier there is no next place to open.
        if (tier == KTRBrainTrainingEventInstance.MAX_TIER) return;

        var next = page.badges[(int)tier].Transform;
        // ShowBadges has just made the next place visible, so it is set to nothing first and then
        // grows.
        next.LocalScale = default;
        next.ScaleTo(1, NextPlaceOpening, Easing.BackOut);
    }

    float Drain(KTRBrainTrainingEventPageElements page)
    {
        Sounds.brainEventPageBarDrainingLoop.Play(numTimesToPlay: int.MaxValue);
        return Play(BarDraining, part =>
        {
            // Both bars start full, as a badge needs both. The full mark comes from news, because
            // days may already count towards the next badge.
            foreach (var section in page.Sections) section.ShowPoints((1 - part) * news[section.game].Full, news[section.game].Full);
        });
    }

    /// <summary>With what came after the badge.</summary>
    float FillAnew(KTRBrainTrainingEventPageElements page)
    {
        // One loop serves both bars here, and BeginNextBadge closes it with the cap sound of the
        // same game.
        LoopOf(BrainTrainingGame.CardGame).Play(numTimesToPlay: int.MaxValue);
        return Play(BarFilling, part =>
        {
            foreach (var section in page.Sections) section.ShowPoints(part * PointsOf(section).collected, days.GetRequired(PointsOf(section)));
        });
    }

    static void Burst(Particles leaves, Picture place, int count)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return;

        leaves.Transform.Position = place.Transform.Position;
        leaves.Emit(count);
    }

    static void Shake(BrainTrainingSection section)
    {
        Sounds.brainEventPageFullSideShaking.Play();
        section.pointText.Rect.Shake(new Vector2(pointsTextShakeDistance, 0), pointsTextShakeNumTimes, ShakeTime);
    }

    /// <summary>
    /// Calls show with a part that runs from 0 to 1. It doesn't wait: the caller has to wait out
    /// the returned seconds before the next step.
    /// </summary>
    float Play(float seconds, Action<float> show)
    {
        var tweener = new KTRGenericTweener(show, new(seconds));
        running.Add(tweener);
        tweener.Start();
        return seconds;
    }

    static KTRAudioHook LoopOf(BrainTrainingGame game) =>
        game == BrainTrainingGame.CardGame ? Sounds.brainEventPageCardBarFillingLoop : Sounds.brainEventPageMiniGameBarFillingLoop;

    static void StopLoops()
    {
        // These loops are started to repeat without end, so they go on until they are stopped
        // here. All three are stopped, whichever is playing.
        foreach (var loop in (ReadOnlySpan<KTRAudioHook>)[LoopOf(BrainTrainingGame.CardGame), LoopOf(BrainTrainingGame.MiniGame), Sounds.brainEventPageBarDrainingLoop])
            KTRAudioManager.instance.StopRequestsForAudioHook(loop, callComplete: false);
    }
}
