using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>What a flower has in one of its cells.</summary>
public sealed class KTRRoyalGardenFlowerCellView : KTRRoyalGardenCellViewBase
{
    const float RiseTime = 0.5f, BloomTime = 0.6f, SwayTime = 0.6f;

    static readonly Curve rising = Curve.Through((0, 0.4f), (0.45f, 1.16f), (0.7f, 0.96f), (1, 1));
    static readonly Curve blooming = Curve.Through((0, 1), (0.2f, 0.92f), (0.5f, 1.12f), (0.75f, 0.98f), (1, 1));

    // In degrees.
    static readonly Curve swaying = Curve.Through((0, 0), (0.2f, 7), (0.45f, -5), (0.7f, 3), (1, 0));

    SpriteRenderer plant = null!;

    // The middle of the whole flower, and the point of this cell that is nearest to it.
    Vector2 middle, root;

    public void Plant(KTRRoyalGardenShape shape, KTRRoyalGardenMiniGamePiece flower, GridPosition place)
    {
        var cell = place - flower.Corner;
        plant.Sprite = shape.PartAt(cell);
        middle = new((shape.size.x - 1) / 2f - cell.x, cell.y - (shape.size.y - 1) / 2f);
        root = Vector2.Clamp(middle, new(-0.5f), new(0.5f));
    }

    /// <summary>Comes up.</summary>
    public void PerformRevealTween() => Play(GardenCellLook.Watered, RiseTime, part => Grow(rising.At(part), root));

    /// <summary>Stretches, together with the rest of its flower.</summary>
    public KTRTweenerBase GetPieceCompletedTween(float delay) => Bloom(GardenCellLook.Watered, delay);
    public KTRTweenerBase GetBoardCompletedTween(float delay) => Bloom(GardenCellLook.InBloom, delay);

    /// <summary>Nods to whoever touches it, together with the rest of its flower.</summary>
    public void PerformInvalidTapTween() => Play(look, SwayTime, part => plant.Transform.LocalAngles = new(0, 0, swaying.At(part)));

    protected override void OnCreated() => plant = AddLayer(Object, "Plant", height: 0);

    protected override void ResetVisualState()
    {
        plant.Object.Active = look != GardenCellLook.Covered;
        plant.Transform.LocalAngles = Vector3.Zero;
        Grow(1, middle);
    }

    KTRTweenerBase Bloom(GardenCellLook next, float delay) => MoveTo(next, BloomTime, delay, part => Grow(blooming.At(part), middle));

    void Grow(float size, Vector2 from)
    {
        var place = from + (middle - from) * size;
        plant.Transform.LocalScale = new(size, size, 1);
        plant.Transform.LocalPosition = new(place, 0);
    }
}
