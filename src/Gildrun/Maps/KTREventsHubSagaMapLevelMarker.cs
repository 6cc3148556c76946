using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>Tells where the player is. It walks along the way from level to level.</summary>
public sealed class KTREventsHubSagaMapLevelMarker : Component
{
    /// <summary>How much longer it walks than the way behind it is filled.</summary>
    public const float additionalPathTime = 0.3f;

    // Above the middle of a level, whose number stays free.
    const float Above = 96;

    // The window in the marker, and what fills it.
    static readonly Vector2 Window = new(0, 196);
    const float FaceSize = 148;

    static readonly Vector2 Tip = new(128, 314);

    internal void Init(MapPictures pictures, Sprite? face)
    {
        Object.AddPicture("Shadow", pictures.Part("marker-shadow"), MapOrder.Marker);
        Object.AddPicture("Face", face, MapOrder.Marker, Window).Size = new(FaceSize);
        Object.AddPicture("Pin", pictures.Part("marker", Tip), MapOrder.Marker);
    }

    public void AppearAtLevel(int level) => Transform.MoveTo(SpotOf(level), 0);

    /// <summary>Walks on to the next level.</summary>
    public void MoveToLevel(int level, float duration, Easing easing)
    {
        AppearAtLevel(level - 1);
        new KTRBezierCurvePositionTweener(MapPlan.PathFrom(level - 1, Above), Transform, new(duration + additionalPathTime, 0, easing)).Start();
    }

    static Vector3 SpotOf(int level) => new(MapPlan.PlaceOf(level) + new Vector2(0, Above), 0);
}
