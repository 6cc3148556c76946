/*
 * Plays one clip for a won trophy: the base class shows the view and calls Play, and the end of
 * the clip calls Finish, which leaves the view and calls back.
 */
using Gildrun.Daily;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Presents the trophy that the last crown has completed.</summary>
public sealed class KTRTrophyVictoryAnimationSequence(int month, KTRDailyChallengeTrophyType trophy, KTRDailyChallengeVictoryAnimation victoryUI)
    : KTRDailyChallengeVictoryAnimationSequence(victoryUI)
{
    /// <summary>
    /// GetDuration and Play both read this, so the length told is that of the clip played.
    /// </summary>
    string Clip => trophy == KTRDailyChallengeTrophyType.Gold
        ? KTRDailyChallengeVictoryAnimation.CLIP_FULL_GOLD_TROPHY_ANIM : KTRDailyChallengeVictoryAnimation.CLIP_FULL_ANIM;

    public override float GetDuration() => Victory.victoryAnimation.Find(Clip)!.Length;

    protected override void Play()
    {
        KTRCoreAudioHooks.instance.trophyEarned.Play();
        Victory.SetTrophyView(month, trophy);
        Victory.Sparkle();
        Run(Victory.MakeTweener(Clip, Finish));
    }
}
