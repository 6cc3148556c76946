/*
 * Fills a garden by trial and error. Plant tries one kind of flower at random places and changes
 * to another after a success or ten attempts, until the garden is full or 500 attempts are spent,
 * so it may end with fewer flowers than the profile allows. The garden needs its size beforehand,
 * as places are drawn from gridWidth and gridHeight.
 */
namespace Gildrun.Events;

/// <summary>Plants a garden at random: flowers come in pairs or fours that mirror one another, or stand in the middle.</summary>
sealed class GardenGenerator(KTRRoyalGardenDefinition definition, KTRRoyalGardenMiniGameData garden, KTRRoyalGardenGridSizeConfig profile)
{
    const int MostAttempts = 500;
    const int AttemptsForShape = 10;

    readonly int[] timesChosen = new int[profile.shapeIndicesAllowed.Length];
    int shape, attemptsWithShape, flowerSpots;

    bool HasLimit => profile.totalNumFlowerSpots >= 1;
    bool IsFull => garden.boardPieces.Count >= profile.maxNumPieces || HasLimit && flowerSpots >= profile.totalNumFlowerSpots;

    public void Plant()
    {
        ChooseShape();
        for (var i = 0; i < MostAttempts && !IsFull; i++)
        {
            if (attemptsWithShape == AttemptsForShape) ChooseShape();
            attemptsWithShape++;
            Attempt();
        }
    }

    void Attempt()
    {
        var size = definition.shapes[shape].size;
        // The upper bound is exclusive, hence the + 1: a flower two cells wide in a garden of five
        // gets columns 0 to 3.
        var corner = new GridPosition(Dice.Next(0, garden.gridWidth - size.x + 1), Dice.Next(0, garden.gridHeight - size.y + 1));
        var flower = KTRRoyalGardenMiniGameLogic.CreateGamePiece(definition, corner, shape);
        if (IsTaken(flower)) return;

        // In five columns a flower of width 3 is centred at corner 1 (2 + 3 = 5); one of width 2
        // never is.
        var isInMiddle = 2 * corner.x + size.x == garden.gridWidth;
        var isMirroredAcross = PlantMirrored(flower, GardenSymmetryTypes.Vertical);
        var isMirroredDown = isInMiddle && PlantMirrored(flower, GardenSymmetryTypes.Horizontal);
        // Off the middle, the half turn is tried just where mirroring across failed.
        var isTurned = isMirroredAcross == isMirroredDown && PlantMirrored(flower, GardenSymmetryTypes.VerticalAndHorizontal);
        if ((isInMiddle || isMirroredAcross || isTurned) && PlantWithinLimit(flower)) ChooseShape();
    }

    bool PlantMirrored(KTRRoyalGardenMiniGamePiece flower, GardenSymmetryTypes symmetry)
    {
        if (!definition.shapes[shape].mirrorDirections.HasFlag(symmetry)) return false;

        var mirrored = new KTRRoyalGardenMiniGamePiece { shapeIndex = shape, positions = flower.positions.ConvertAll(place => Mirror(place, symmetry)) };
        // The flower itself isn't in the garden yet, so its overlap with its own mirror image
        // needs a separate test. Planting comes last, since it changes the garden.
        return !IsTaken(mirrored) && !mirrored.positions.Exists(flower.positions.Contains) && PlantWithinLimit(mirrored);
    }

    GridPosition Mirror(GridPosition place, GardenSymmetryTypes symmetry) => new(
        symmetry == GardenSymmetryTypes.Horizontal ? place.x : garden.gridWidth - 1 - place.x,
        symmetry == GardenSymmetryTypes.Vertical ? place.y : garden.gridHeight - 1 - place.y);

    bool IsTaken(KTRRoyalGardenMiniGamePiece flower) => flower.positions.Exists(place => garden.GetPieceAtPosition(place) is not null);

    bool PlantWithinLimit(KTRRoyalGardenMiniGamePiece flower)
    {
        if (HasLimit && flowerSpots + flower.positions.Count > profile.totalNumFlowerSpots) return false;

        garden.boardPieces.Add(flower);
        flowerSpots += flower.positions.Count;
        return true;
    }

    /// <summary>Kinds that have not had their turn come first, until there are enough of them. One that was never planted has had its turn, too.</summary>
    void ChooseShape()
    {
        var all = Enumerable.Range(0, timesChosen.Length).ToList();
        var used = all.FindAll(i => timesChosen[i] > 0);
        // With maxUniquePieces 7 the first seven turns go to seven different kinds, if so many are
        // allowed, and later ones are drawn from these.
        var candidates = used.Count < profile.maxUniquePieces ? all.FindAll(i => timesChosen[i] == timesChosen.Min()) : used;
        var choice = candidates[Dice.Next(0, candidates.Count)];
        timesChosen[choice]++;
        (shape, attemptsWithShape) = (profile.shapeIndicesAllowed[choice], 0);
    }
}
