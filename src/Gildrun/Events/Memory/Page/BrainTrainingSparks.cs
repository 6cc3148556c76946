using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Points on their way into a bar, each in an arc of its own.</summary>
static class BrainTrainingSparks
{
    const float Size = 90;

    // In seconds: one flight, and that of all, which takes longer the more there are.
    const float Flight = 0.6f;
    const float awardAnimationAllBrainsMovementMinDuration = 0.75f, awardAnimationAllBrainsMovementMaxDuration = 1.8f;
    const float awardAnimationAllBrainsMovementCountMax = 60;

    // Of the way, to both sides; and of a flight, at its beginning and its end.
    const float awardAnimationBrainMovementSpreadRatio = 0.25f;
    const float awardAnimationBrainFadeInOutDurationRatio = 0.2f;

    /// <summary>Returns how many seconds it takes until the last one has landed.</summary>
    public static float Fly(SceneObject stage, Vector3 from, Vector3 to, int count, float delay)
    {
        var share = Math.Clamp(count / awardAnimationAllBrainsMovementCountMax, 0, 1);
        var all = count < 2 ? Flight : float.Lerp(awardAnimationAllBrainsMovementMinDuration, awardAnimationAllBrainsMovementMaxDuration, share);
        for (var i = 0; i < count; i++) Start(stage, from, to, delay + (count < 2 ? 0 : (all - Flight) * i / (count - 1)));
        return delay + all;
    }

    static void Start(SceneObject stage, Vector3 from, Vector3 to, float delay)
    {
        const float fading = Flight * awardAnimationBrainFadeInOutDurationRatio;
        var spark = stage.AddPicture(Occasions.Star, Size, Size);
        spark.Transform.Position = from;
        spark.Color = Style.Unseen;
        var aside = Vector3.Cross(to - from, Vector3.UnitZ) * Dice.Next(-awardAnimationBrainMovementSpreadRatio, awardAnimationBrainMovementSpreadRatio);
        new KTRBezierCurvePositionTweener(new(from, (from + to) / 2 + aside, to), spark.Transform, new(Flight, delay, OnComplete: () =>
        {
            if (spark.Exists()) spark.Object.Destroy();
        }), tweenInWorldSpace: true).Start();
        spark.FadeTo(1, fading, delay: delay, then: () => spark.FadeTo(0, fading, delay: Flight - 2 * fading));
    }
}
