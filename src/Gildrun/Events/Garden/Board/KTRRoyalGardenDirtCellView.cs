using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The ground of a cell: dry earth over all that may grow there, then moist soil, and grass when the garden is finished.</summary>
public sealed class KTRRoyalGardenDirtCellView : KTRRoyalGardenCellViewBase
{
    const float CoverHeight = 0.3f, SunkenHeight = -0.05f, GrassHeight = -0.1f;
    const float ClearTime = 0.28f, SpreadTime = 0.5f, HintTime = 0.8f, RefuseTime = 0.4f;
    const int Covers = 3;

    static readonly Color moist = new(0.72f, 0.66f, 0.62f);
    static readonly Curve sinking = Curve.Through((0, 0.95f), (1, 0.72f));
    static readonly Curve beckoning = Curve.Through((0, 0), (0.25f, 1), (0.5f, -0.8f), (0.75f, 0.5f), (1, 0));

    SpriteRenderer cover = null!, grass = null!, mark = null!;

    bool isGrassy;

    /// <param name="isGrassy">Off where a flower or a path leaves no room for grass.</param>
    public void Lay(GridPosition place, bool isGrassy)
    {
        this.isGrassy = isGrassy;
        cover.Sprite = GardenPictures.Load($"cell-covered-{(place.x * 2 + place.y * 3 + place.x * place.y) % Covers + 1}");
    }

    /// <summary>Soaks up the water and gives way.</summary>
    public void PerformRevealTween() => Play(GardenCellLook.Watered, ClearTime, Sink);
    public KTRTweenerBase GetClearWeedsTween(float delay) => MoveTo(GardenCellLook.Watered, ClearTime, delay, Sink);

    public KTRTweenerBase GetBoardCompletedTween(float delay) => MoveTo(GardenCellLook.InBloom, SpreadTime, delay, part => grass.Color = Color.White.WithAlpha(part));

    /// <summary>Asks to be watered.</summary>
    public KTRTweenerBase GetHintTween() => MoveTo(GardenCellLook.Covered, HintTime, delay: 0, part =>
    {
        var swing = beckoning.At(part);
        cover.Transform.LocalAngles = new(0, 0, 3 * swing);
        cover.Transform.LocalScale = new(new Vector2(1 + 0.03f * MathF.Abs(swing)), 1);
    });

    /// <summary>Says that there is nothing left to do here.</summary>
    public void PerformInvalidTapTween() => Play(look, RefuseTime, part =>
    {
        mark.Object.Active = true;
        mark.Transform.LocalPosition = new(0.06f * beckoning.At(part), 0, -CoverHeight);
        mark.Color = Color.White.WithAlpha(1 - part);
    });

    protected override void OnCreated()
    {
        cover = AddLayer(Object, "Cover", CoverHeight);
        grass = AddLayer(Object, "Grass", GrassHeight, GardenPictures.Load("cell-grass"));
        mark = AddLayer(Object, "Mark", CoverHeight, GardenPictures.Load("cell-pointed"));
    }

    protected override void ResetVisualState()
    {
        cover.Object.Active = look == GardenCellLook.Covered;
        cover.Color = Color.White;
        (cover.Transform.LocalPosition, cover.Transform.LocalScale, cover.Transform.LocalAngles) = (new(0, 0, -CoverHeight), Vector3.One, Vector3.Zero);
        grass.Object.Active = look == GardenCellLook.InBloom && isGrassy;
        grass.Color = Color.White;
        mark.Object.Active = false;
    }

    void Sink(float part)
    {
        cover.Object.Active = true;
        // What comes up stands before it at once.
        cover.Transform.LocalPosition = new(0, 0, -SunkenHeight);
        cover.Transform.LocalScale = new(new Vector2(sinking.At(part)), 1);
        cover.Color = moist.WithAlpha(1 - part * part);
    }
}
