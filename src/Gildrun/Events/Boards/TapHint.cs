using Gildrun.MiniGames;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A hand that shows where to tap. It is nearly as large as a unit of the world around it.</summary>
public sealed class TapHint : Component
{
    const float TapTime = 1.1f;

    // The picture is placed by its fingertip.
    static readonly Vector2 fingertip = new(64 / 256f, 1 - 40 / 256f);
    static readonly Curve tapping = Curve.Through((0, 1), (0.35f, 0), (0.5f, 0), (1, 1));

    KTRTweenerBase? tapAnimation;

    public void Play(Vector3 position)
    {
        Cancel();
        Object.Active = true;
        tapAnimation = new KTRGenericTweener(part =>
        {
            if (!this.Exists()) return;

            var lift = tapping.At(part);
            Transform.LocalPosition = position + new Vector3(0.16f * lift, -0.16f * lift, 0);
            Transform.LocalScale = new(new Vector2(1 + 0.08f * lift), 1);
        }, new(TapTime, Style: PlayStyle.Loop));
        tapAnimation.runtimeLimit = KTRTweenerBase.TimeToRest;
        tapAnimation.Start();
    }

    public void Cancel()
    {
        tapAnimation?.Remove();
        tapAnimation = null;
        Object.Active = false;
    }

    protected override void OnCreated()
    {
        var art = GamePictures.Load("hand").Texture;
        Object.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Size) = (new(art, pivot: fingertip), new(0.95f)));
    }
}
