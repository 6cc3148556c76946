using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>Hide what lies beyond a level, until they part.</summary>
public sealed class KTREventsHubSagaMapClouds : Component
{
    const float PartTime = 1.4f, SkyTime = 0.5f;

    // From the level up to which the map is seen to the middle of the clouds.
    const float Above = 560;

    // One bank from each side; in wide windows more follow. Above them all is as white as they are.
    const float BankWidth = 1280, BankDistance = 700, SkyHeight = 3000;
    const int Banks = 4;
    const float Way = Banks * BankDistance + MapPlan.Width;

    static readonly Color skyColor = Color.FromHex("#DCE8E4");

    readonly SceneObject[] sides = new SceneObject[2];
    SpriteRenderer sky = null!;

    internal void Init(MapPictures pictures)
    {
        sky = Object.AddPicture("Sky", pictures.Plain, MapOrder.Clouds, new(0, SkyHeight / 2));
        (sky.Size, sky.Color) = (new(2 * Way, SkyHeight), skyColor);
        sides[0] = AddSide(pictures.Part("clouds-left"), -1);
        sides[1] = AddSide(pictures.Part("clouds-right"), 1);
    }

    public void SetAttachedLevel(int level) => Transform.LocalPosition = new(0, MapPlan.PlaceOf(level).Y + Above, 0);

    /// <summary>Clears the sight for good.</summary>
    public void Clear()
    {
        KTRCoreAudioHooks.instance.travelSouvenirSagamapCloudsMove.Play();
        new KTRGenericTweener(part => sky.Color = skyColor.WithAlpha(1 - part), new(SkyTime)).Start();
        sides[0].Transform.MoveTo(new Vector3(-Way, 0, 0), PartTime, Easing.CubeIn);
        sides[1].Transform.MoveTo(new Vector3(Way, 0, 0), PartTime, Easing.CubeIn, then: Object.Destroy);
    }

    SceneObject AddSide(Sprite bank, int direction)
    {
        var side = new SceneObject("Side", Object);
        // The outer ones lie above: what one is cut off at is hidden by the next.
        for (var i = 0; i < Banks; i++)
            side.AddPicture("Bank", bank, MapOrder.Clouds, new(direction * ((MapPlan.Width - BankWidth) / 2 + i * BankDistance), 0));
        return side;
    }
}
