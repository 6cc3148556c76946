using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A piece of a path or an ornament, which appears when the garden is finished.</summary>
public sealed class KTRRoyalGardenDecorationCellView : KTRRoyalGardenCellViewBase
{
    const float AppearTime = 0.45f;

    static readonly Curve appearing = Curve.Through((0, 0.5f), (0.55f, 1.1f), (1, 1));

    SpriteRenderer decoration = null!;

    public KTRRoyalGardenDecorationConfig config { get; private set; } = null!;

    public void Place(KTRRoyalGardenDecorationConfig kind)
    {
        config = kind;
        decoration.Sprite = kind.sprite;
    }

    public KTRTweenerBase GetBoardCompletedTween(float delay) => MoveTo(GardenCellLook.InBloom, AppearTime, delay, part =>
    {
        // The pieces of a path always touch one another.
        if (!config.isPath) decoration.Transform.LocalScale = new(new Vector2(appearing.At(part)), 1);
        decoration.Color = Color.White.WithAlpha(Math.Min(1, part * 2));
    });

    protected override void OnCreated() => decoration = AddLayer(Object, "Decoration", height: 0);

    protected override void ResetVisualState()
    {
        decoration.Object.Active = look == GardenCellLook.InBloom;
        (decoration.Transform.LocalScale, decoration.Color) = (Vector3.One, Color.White);
    }
}
