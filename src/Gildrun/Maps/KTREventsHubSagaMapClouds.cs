using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>Hide what lies beyond a level, until they part.</summary>
public sealed class KTREventsHubSagaMapClouds : Component
{
    const float PartTime = 1.4f;

    // Above the level to which the map is seen.
    const float Above = 300;

    // The banks overlap in the middle; each leaves to its own side.
    const float BankWidth = 1280, Way = 1500;

    SpriteRenderer[] banks = [];

    internal void Init(MapPictures pictures) => banks =
    [
        Object.AddPicture("Left", pictures.Part("clouds-left"), MapOrder.Clouds, new((BankWidth - MapPlan.Width) / 2, 0)),
        Object.AddPicture("Right", pictures.Part("clouds-right"), MapOrder.Clouds, new((MapPlan.Width - BankWidth) / 2, 0)),
    ];

    public void SetAttachedLevel(int level) => Transform.LocalPosition = new(0, MapPlan.PlaceOf(level).Y + Above, 0);

    /// <summary>Clears the sight for good.</summary>
    public void Clear()
    {
        KTRCoreAudioHooks.instance.travelSouvenirSagamapCloudsMove.Play();
        banks[0].Transform.MoveTo(banks[0].Transform.LocalPosition - new Vector3(Way, 0, 0), PartTime, Easing.CubeIn);
        banks[1].Transform.MoveTo(banks[1].Transform.LocalPosition + new Vector3(Way, 0, 0), PartTime, Easing.CubeIn, then: Object.Destroy);
    }
}
