using Gildrun.Services;

namespace Gildrun.Maps;

/// <summary>Something that the player earns with a level. It flies out of the level's place, and stands beside it from then on.</summary>
sealed class MapDecoration : Component
{
    const float cardExpandDelay = 0.1f, cardExpandDuration = 0.25f, cardExpandScale = 1.5f;
    const float slingTweenDelay = 0.4f, slingTweenDuration = 0.7f;

    // From the end of the flight, which reaches the spot before and swings back.
    const float cardToSpotAudioDelay = -0.2f;

    /// <summary>How long all of it takes.</summary>
    public const float RevealTime = cardExpandDelay + cardExpandDuration + slingTweenDelay + slingTweenDuration;

    // From the level's place.
    const float Aside = 262, Below = 175;

    MapPictures pictures = null!;
    SpriteRenderer thing = null!;
    Vector3 spot;

    public bool HasPicture => thing.Sprite.Exists();

    public void Init(MapPictures owner)
    {
        pictures = owner;
        thing = Object.AddPicture("Thing", null, MapOrder.Thing);
    }

    public void SetLevel(int level, string? picture)
    {
        thing.Sprite = picture is null ? null : pictures.Thing($"decoration-{picture}");
        spot = new(SideOf(level) * Aside, -Below, 0);
    }

    public void Show(bool isEarned)
    {
        thing.Transform.MoveTo(spot, 0);
        thing.Transform.ScaleTo(1, 0);
        thing.Order = MapOrder.Thing;
        // What is still to be earned can be guessed.
        thing.Color = isEarned ? Color.White : Color.Black.WithAlpha(0.18f);
    }

    public void Reveal()
    {
        Show(isEarned: true);
        thing.Order = MapOrder.Flying;
        thing.Transform.LocalPosition = new(0, -Below / 2, 0);
        thing.Transform.LocalScale = new(0, 0, 1);
        thing.Transform.ScaleTo(cardExpandScale, cardExpandDuration, Easing.BackOut, cardExpandDelay, then: Fly);
    }

    void Fly()
    {
        var hooks = KTRCoreAudioHooks.instance;
        hooks.sagaMapDecorationReveal.Play();
        hooks.sagaMapDecorationMovement.Play(delay: slingTweenDelay);
        hooks.sagaMapDecorationCardLand.Play(delay: slingTweenDelay + slingTweenDuration + cardToSpotAudioDelay);
        thing.Transform.MoveTo(spot, slingTweenDuration, Easing.BackInOut, slingTweenDelay, then: () => thing.Order = MapOrder.Thing);
        thing.Transform.ScaleTo(1, slingTweenDuration, Easing.CubeInOut, slingTweenDelay);
    }

    // To the side from which the way comes, where it leaves room below; at its bends to the inner side.
    static float SideOf(int level) => MapPlan.LocationOf(level) switch
    {
        SagaMapNodeLocation.Left => 1,
        SagaMapNodeLocation.Right => -1,
        _ => MathF.Sign(MapPlan.PlaceOf(level).X - MapPlan.PlaceOf(level - 1).X) is var side and not 0 ? side : -1,
    };
}
