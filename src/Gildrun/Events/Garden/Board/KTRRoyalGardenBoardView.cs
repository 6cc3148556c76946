namespace Gildrun.Events;

/// <summary>A garden seen from above. A cell is one unit of the world wide, and the garden's middle is that of the board.</summary>
public sealed partial class KTRRoyalGardenBoardView : Component
{
    // How far before the ground they lie.
    const float CellHeight = 1, BorderHeight = 2, EffectHeight = 3;

    // By the cells that meet there: 8 for the upper left one, 4 for the upper right, 2 for the lower left, 1 for the lower right.
    static readonly string?[] edges =
    [
        null, "outer-down-right", "outer-down-left", "down", "outer-up-right", "right", "cater-right", "inner-up-left",
        "outer-up-left", "cater-left", "left", "inner-up-right", "up", "inner-down-left", "inner-down-right", null,
    ];

    GardenBed<SpriteRenderer> tiles = null!, border = null!;
    GardenBed<KTRRoyalGardenDirtCellView> dirt = null!;
    GardenBed<KTRRoyalGardenFlowerCellView> flowers = null!;
    GardenBed<KTRRoyalGardenDecorationCellView> decorations = null!;
    GardenBed<GardenPetals> petals = null!;

    // What lies and grows in each cell.
    KTR2DArray<KTRRoyalGardenDirtCellView> dirtCellViews = new(0, 0);
    KTR2DArray<KTRRoyalGardenCellViewBase?> cellViews = new(0, 0);

    public KTRRoyalGardenScreen screen { get; set; } = null!;

    /// <summary>The garden that is shown.</summary>
    public KTRRoyalGardenMiniGameData garden { get; private set; } = new();

    static KTRRoyalGardenDefinition Definition => GildrunGardens.Definition;

    /// <summary>Shows a garden as it is now.</summary>
    public void SyncBoard(KTRRoyalGardenMiniGameData shown)
    {
        CancelAllAnimations();
        garden = shown;
        tiles.Clear();
        border.Clear();
        dirt.Clear();
        flowers.Clear();
        decorations.Clear();
        petals.Clear();
        (dirtCellViews, cellViews) = (new(garden.gridWidth, garden.gridHeight), new(garden.gridWidth, garden.gridHeight));
        foreach (var place in garden.AllCells) Fill(place);
        for (var x = 0; x <= garden.gridWidth; x++)
            for (var y = 0; y <= garden.gridHeight; y++) Fence(x, y);
        pointer.Refresh();
    }

    public Vector3 GetWorldPositionForGridPosition(GridPosition place) => Transform.ToWorld(PlaceOf(place.x, place.y, 0));

    protected override void OnCreated()
    {
        (tiles, border) = (new(Object, "Tile"), new(Object, "Border"));
        (dirt, flowers, decorations) = (new(Object, "Ground"), new(Object, "Flower"), new(Object, "Decoration"));
        petals = new(Object, "Petals");
        pointer = new SceneObject("Pointer", Object).Add<GardenPointer>(pointer => pointer.FindPlace = FindGroundToWater);
        tapHint = new SceneObject("Hand", Object).Add<TapHint>();
        tapHint.Object.Active = false;
    }

    /// <summary>What was to follow never happens.</summary>
    public void CancelAllAnimations()
    {
        CancelHints();
        var celebration = gameWonCelebrationSequence;
        gameWonCelebrationSequence = null;
        celebration?.CancelSequence();
        EndAllWateringCanEffects();
    }

    protected override void OnDestroyed() => CancelAllAnimations();

    void Fill(GridPosition place)
    {
        tiles.Put(PlaceOf(place.x, place.y, 0)).Sprite = GardenPictures.Load("cell-watered");
        var at = PlaceOf(place.x, place.y, CellHeight);
        if (garden.GetPieceAtPosition(place) is { } flower)
        {
            var view = flowers.Put(at);
            view.Plant(Definition.shapes[flower.shapeIndex], flower, place);
            cellViews[place] = view;
        }
        else if (garden.GetDecorationAtPosition(place) is { } decoration)
        {
            var view = decorations.Put(at);
            view.Place(Definition.decorations[decoration.decorationIndex]);
            cellViews[place] = view;
        }
        var ground = dirtCellViews[place] = dirt.Put(at);
        ground.Lay(place, isGrassy: cellViews[place] is null or KTRRoyalGardenDecorationCellView { config.isPath: false });
        var look = garden.AreAllPiecesRevealed() ? GardenCellLook.InBloom : garden.revealedSpots[place] ? GardenCellLook.Watered : GardenCellLook.Covered;
        ground.Rest(look);
        cellViews[place].OrNull()?.Rest(look);
    }

    /// <summary>A corner where up to four cells of the garden meet.</summary>
    void Fence(int x, int y)
    {
        var cells = Has(x - 1, y - 1, 8) + Has(x, y - 1, 4) + Has(x - 1, y, 2) + Has(x, y, 1);
        if (edges[cells] is { } edge) border.Put(PlaceOf(x - 0.5f, y - 0.5f, BorderHeight)).Sprite = GardenPictures.Load($"edge-{edge}");

        int Has(int column, int row, int value) => garden.revealedSpots.Contains(new(column, row)) ? value : 0;
    }

    Vector3 PlaceOf(float x, float y, float height) => new(x + (1 - garden.gridWidth) / 2f, (garden.gridHeight - 1) / 2f - y, -height);
}
