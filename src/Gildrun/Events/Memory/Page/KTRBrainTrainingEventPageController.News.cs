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
    const float LightUp = 0.6f;

    const float BadgeSize = 240, badgeScaleUpScale = 2;

    const int pointsTextShakeNumTimes = 2;
    const float pointsTextShakeDistance = 20, ShakeTime = 0.35f;

    // For players who want less movement it goes faster.
    static float Pace => KTRUserSettings.Current.isReducedAnimationsEnabled ? 0.5f : 1;
    static float BadgeAppearing => 0.35f * Pace;
    static float BadgeRest => 0.7f * Pace;
    static float BadgeFlight => 0.6f * Pace;
    static float NextPlaceOpening => 0.3f * Pace;

    readonly List<KTRTweenerBase> running = [];
    FrameTask? telling;

    /// <summary>While the news moves there is no music, and the player can press nothing.</summary>
    public bool isTelling => telling?.IsRunning == true;

    void BeginTelling()
    {
        foreach (var section in currentlyDisplayedElement.Sections)
            if (news[section.game] is { WereRefused: true, IsHigher: false }) Shake(section);
        if (news.IsEmpty) GoOn();
        else telling = Run(Tell(currentlyDisplayedElement));
    }

    /// <summary>All is at once as it was going to be. False when nothing moves.</summary>
    bool StopTelling()
    {
        if (!isTelling) return false;

        telling!.Stop();
        return true;
    }

    IEnumerator<Wait> Tell(KTRBrainTrainingEventPageElements page)
    {
        var input = Get<Group>()!;
        input.Interactable = false;
        try
        {
            foreach (var section in page.Sections)
            {
                var rise = news[section.game];
                if (!rise.IsHigher) continue;

                yield return Wait.Seconds(LetSparksFly(page, section, rise.Sparks));
                yield return Wait.Seconds(Fill(section, rise));
                StopLoops();
                PlayFilled(section.game, rise.To == rise.Full);
            }
            if (news.newBadge is { } tier)
            {
                yield return Wait.Seconds(LightLantern(page));
                var badge = ShowNewBadge(page, tier);
                yield return Wait.Seconds(BadgeAppearing + BadgeRest);
                FlyIntoRow(page, badge, page.badges[(int)tier - 1]);
                yield return Wait.Seconds(BadgeFlight);
                LandBadge(page, badge, tier);
                yield return Wait.Seconds(NextPlaceOpening);
                if (!days.IsEventCompleted()) yield return Wait.Seconds(Drain(page));
                StopLoops();
                if (!days.IsEventCompleted() && days.GetEventProgress() > 0) yield return Wait.Seconds(FillAnew(page));
            }
        }
        finally
        {
            foreach (var tweener in running) tweener.Remove();
            running.Clear();
            StopLoops();
            ShowRest();
            input.Interactable = true;
            // Not before this one counts as over.
            KTRTimerManager.instance.StartFrameTimer(1, _ => GoOn());
        }
    }

    /// <summary>The page as the player last saw it.</summary>
    void ShowBeginning() => ForEachLayout(page =>
    {
        foreach (var section in page.Sections) section.ShowPoints(news[section.game].From, news[section.game].Full);
        // What is still to come on this page is not on the shelf yet for the player.
        page.ShowBadges(Definition, days.rewardsStatus.badgeStep - (news.newBadge is null ? 0 : 1));
        page.ShowLight(0);
    });

    /// <summary>The page as it is when nothing is new.</summary>
    void ShowRest()
    {
        ForEachLayout(page =>
        {
            foreach (var moving in page.stage.Children.ToArray()) moving.Destroy();
            page.cardGameSection.ShowPoints(days.cardGame.collected, days.GetRequired(days.cardGame));
            page.miniGameSection.ShowPoints(days.miniGame.collected, days.GetRequired(days.miniGame));
            page.ShowBadges(Definition, days.rewardsStatus.badgeStep);
            page.ShowLight(0);
        });
        MarkShelf(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
        UpdatePlayButton(isEnabled: true, gleams: days.IsEventCompleted());
    }

    void GoOn()
    {
        if (!this.Exists() || !KTRUIManager.instance.IsViewDisplayed(this)) return;

        Manager.HandlePlayMusic();
        Manager.ShowFirstTimeHelp();
    }

    /// <summary>Returns how long they take.</summary>
    static float LetSparksFly(KTRBrainTrainingEventPageElements page, BrainTrainingSection section, int count)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return 0;

        Sounds.brainEventPageBrainsFlyingIn.Play(delay: awardAnimationDelayBeforeAnimatingPoints);
        return BrainTrainingSparks.Fly(page.stage, section.icon.Transform.Position, section.Target.Position, count, awardAnimationDelayBeforeAnimatingPoints);
    }

    float Fill(BrainTrainingSection section, BrainTrainingRise rise)
    {
        LoopOf(section.game).Play(numTimesToPlay: int.MaxValue);
        return Play(BarFilling, part => section.ShowPoints(float.Lerp(rise.From, rise.To, part), rise.Full));
    }

    float LightLantern(KTRBrainTrainingEventPageElements page)
    {
        Sounds.brainEventPageLightBulbTurningOn.Play();
        return Play(LightUp, page.ShowLight);
    }

    Picture ShowNewBadge(KTRBrainTrainingEventPageElements page, KTRBrainTrainingEventBadgeTier tier)
    {
        Sounds.brainEventPageBrainFullCele.Play();
        Sounds.brainEventPageBadgeEarned.Play(delay: BadgeAppearing);
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) Burst(page, tier == KTRBrainTrainingEventInstance.MAX_TIER ? 90 : 30);
        var badge = page.stage.AddPicture(Definition.GetBadgeSpriteForTier(tier), BadgeSize, BadgeSize);
        badge.Transform.Position = page.brainBulbImage.Transform.Position;
        badge.Transform.LocalScale = default;
        badge.Transform.ScaleTo(badgeScaleUpScale, BadgeAppearing, Easing.BackOut);
        return badge;
    }

    void FlyIntoRow(KTRBrainTrainingEventPageElements page, Picture badge, Picture place)
    {
        Sounds.brainEventPageBadgeFlyHud.Play();
        badge.Transform.MoveTo(page.stage.Transform.ToLocal(place.Transform.Position), BadgeFlight, Easing.CubeInOut);
        badge.Transform.ScaleTo(place.Rect.Size.X / BadgeSize, BadgeFlight, Easing.CubeIn);
        Play(BadgeFlight, part => page.ShowLight(1 - part));
    }

    void LandBadge(KTRBrainTrainingEventPageElements page, Picture badge, KTRBrainTrainingEventBadgeTier tier)
    {
        Sounds.brainEventPageBadgeLandsHud.Play();
        badge.Object.Destroy();
        page.ShowBadges(Definition, (int)tier);
        if (tier == KTRBrainTrainingEventInstance.MAX_TIER) return;

        var next = page.badges[(int)tier].Transform;
        next.LocalScale = default;
        next.ScaleTo(1, NextPlaceOpening, Easing.BackOut);
    }

    float Drain(KTRBrainTrainingEventPageElements page)
    {
        Sounds.brainEventPageBarDrainingLoop.Play(numTimesToPlay: int.MaxValue);
        return Play(BarDraining, part =>
        {
            foreach (var section in page.Sections) section.ShowPoints((1 - part) * news[section.game].Full, news[section.game].Full);
        });
    }

    /// <summary>With what came after the badge.</summary>
    float FillAnew(KTRBrainTrainingEventPageElements page)
    {
        LoopOf(BrainTrainingGame.CardGame).Play(numTimesToPlay: int.MaxValue);
        return Play(BarFilling, part =>
        {
            page.cardGameSection.ShowPoints(part * days.cardGame.collected, days.GetRequired(days.cardGame));
            page.miniGameSection.ShowPoints(part * days.miniGame.collected, days.GetRequired(days.miniGame));
        });
    }

    static void Burst(KTRBrainTrainingEventPageElements page, int count)
    {
        var leaves = page.stage.AddParticles("Leaves", Occasions.Leaf, made =>
        {
            (made.Burst, made.Shape, made.Radius) = (count, ParticleShape.Circle, BadgeSize / 2);
            (made.StartSize, made.StartSpeed, made.Lifetime) = (new(30, 80), new(400, 1300), new(1, 1.8f));
            (made.Gravity, made.MostSpin) = (900, 220);
        });
        leaves.Transform.Position = page.brainBulbImage.Transform.Position;
        leaves.Play();
    }

    static void Shake(BrainTrainingSection section)
    {
        Sounds.brainEventPageFullSideShaking.Play();
        section.pointText.Rect.Shake(new Vector2(pointsTextShakeDistance, 0), pointsTextShakeNumTimes, ShakeTime);
    }

    float Play(float seconds, Action<float> show)
    {
        var tweener = new KTRGenericTweener(show, new(seconds));
        running.Add(tweener);
        tweener.Start();
        return seconds;
    }

    static KTRAudioHook LoopOf(BrainTrainingGame game) =>
        game == BrainTrainingGame.CardGame ? Sounds.brainEventPageCardBarFillingLoop : Sounds.brainEventPageMiniGameBarFillingLoop;

    static void PlayFilled(BrainTrainingGame game, bool isFull)
    {
        var (full, cap) = game == BrainTrainingGame.CardGame
            ? (Sounds.brainEventPageCardBarFull, Sounds.brainEventPageCardBarCap)
            : (Sounds.brainEventPageMiniGameBarFull, Sounds.brainEventPageMiniGameBarCap);
        (isFull ? full : cap).Play();
    }

    static void StopLoops()
    {
        foreach (var loop in (ReadOnlySpan<KTRAudioHook>)[LoopOf(BrainTrainingGame.CardGame), LoopOf(BrainTrainingGame.MiniGame), Sounds.brainEventPageBarDrainingLoop])
            KTRAudioManager.instance.StopRequestsForAudioHook(loop, callComplete: false);
    }
}
