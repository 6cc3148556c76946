using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>What a won day brings, over the dark table: its crown, and the trophy that may come with it.</summary>
public sealed class KTRDailyChallengeVictoryAnimation : Component
{
    public const string CLIP_FULL_ANIM = "Anim_Victory";
    public const string CLIP_HALF_A_ANIM = "Anim_Victory_A";
    public const string CLIP_HALF_B_ANIM = "Anim_Victory_B";
    public const string CLIP_FULL_GOLD_TROPHY_ANIM = "Anim_Victory_GoldTrophy";

    public ClipPlayer victoryAnimation = null!;

    /// <summary>Carries what was won. It flies.</summary>
    public Transform iconRoot = null!;
    public ClipPlayer iconAnimation = null!;
    public Picture iconView = null!;
    public Particles iconParticles = null!;
    public KTRTrophyMonthView trophyView = null!;

    /// <summary>Goes on along the meter when the crown has gone into it.</summary>
    public Picture ghostCrown = null!;
    public KTRDailyChallengesEndGameCalendar calendar = null!;
    public Label headerLabel = null!, subheaderLabel = null!;

    KTRTweenerBase? departure;

    public void Show()
    {
        departure?.Remove();
        Object.Active = true;
        Object.MoveLast();
        calendar.Object.Active = ghostCrown.Object.Active = false;
        (iconRoot.LocalPosition, iconRoot.LocalScale) = (default, Vector3.One);
        iconRoot.Object.Active = true;
        (headerLabel.Text, subheaderLabel.Text) = ("", "");
    }

    /// <summary>Fades while the next step comes in, so that the table stays dark.</summary>
    public void Leave()
    {
        departure = MakeTweener(CLIP_HALF_B_ANIM, () =>
        {
            calendar.themedElements.UnloadCurrentTheme();
            Object.Active = false;
        });
        departure.Start();
    }

    public void SetCrownView(KTRDailyChallengeStatus status)
    {
        iconView.Object.Active = true;
        (iconView.Sprite, iconView.Color) = (CalendarParts.Crowns[status], Color.White);
        trophyView.Object.Active = false;
    }

    public void SetTrophyView(int month, KTRDailyChallengeTrophyType trophy)
    {
        iconView.Object.Active = false;
        trophyView.Object.Active = true;
        trophyView.LoadTrophy(month, trophy, withWreath: true, isDisabled: false);
        headerLabel.Text = KTRLocalization.Get(LocKey.KTR.TROPHY_EARNED_TOP);
        subheaderLabel.Text = KTRLocalization.Get(trophy switch
        {
            KTRDailyChallengeTrophyType.Gold => LocKey.KTR.TROPHY_EARNED_BOTTOM_GOLD,
            KTRDailyChallengeTrophyType.Silver => LocKey.KTR.TROPHY_EARNED_BOTTOM_SILVER,
            _ => LocKey.KTR.TROPHY_EARNED_BOTTOM_BRONZE,
        });
    }

    /// <summary>Around what was won, wherever it is now.</summary>
    public void Sparkle()
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return;

        iconParticles.Transform.Position = iconRoot.Position;
        iconParticles.Play();
    }

    /// <summary>Around something on its way; all sparks go along with it.</summary>
    public void SparkleAlong(Transform moving, int newSparks)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return;

        iconParticles.Transform.Position = moving.Position;
        iconParticles.Emit(newSparks);
    }

    public KTRTweenerBase MakeTweener(string clip, Action? then = null, float delay = 0) =>
        new KTREngineAnimationTweener(victoryAnimation, victoryAnimation.Find(clip), new(KTREngineAnimationTweener.ClipLength, delay, OnComplete: then));
}
