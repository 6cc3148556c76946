/*
 * Turns touches into watering. OnTouchStarted finds the cell, and OnGridPosTapped decides whether
 * it sways, is refused or gets water. Water spends a can, marks the cell in garden.revealedSpots
 * and checks whether its flower is complete. The last flower leads through OnLastFlowerGrown to
 * screen.OnBoardWon. The state of the garden changes at once, while the animations follow behind
 * it.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Events;

// The player waters the garden.
public sealed partial class KTRRoyalGardenBoardView
{
    // The whole flower stretches when its last part has come up.
    const float PieceCompletedDelay = 0.3f;
    const int PetalsOfFlower = 3;

    GardenPointer pointer = null!;
    readonly List<KTRRoyalGardenUseWateringCanEffect> activeWateringCanEffects = [];
    readonly Stack<KTRRoyalGardenUseWateringCanEffect> spareEffects = [];

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    /// <summary>
    /// Any touch ends a running hint and its timer, even one beside the board. Hints come back with
    /// ScheduleHint.
    /// </summary>
    public void OnTouchStarted(Vector2 screenPosition)
    {
        CancelHints();
        if (CellAt(screenPosition) is { } place) OnGridPosTapped(place);
        else screen.TryShowTooltipForTouchInput(LocKey.KTR.ROYAL_GARDEN_TOOLTIP_BORDER_TAPPED);
    }

    public void OnGridPosTapped(GridPosition place)
    {
        if (isShowingPointerFTUE && place != pointedCell) return;

        // A finished garden takes no more water, so this comes before the cans are looked at and
        // no tooltip appears.
        if (garden.AreAllPiecesRevealed())
        {
            Sway(place);
            return;
        }
        var hasCans = screen.week.unusedWateringCans > 0;
        if (!hasCans) screen.moveCounter.Wiggle();
        // An uncovered cell is refused before missing cans are mentioned, though the counter has
        // wiggled in both cases.
        if (garden.revealedSpots[place]) Refuse(place);
        else if (hasCans) Water(place);
        else screen.TryShowTooltipForTouchInput(LocKey.KTR.ROYAL_GARDEN_TOOLTIP_OUT_OF_CANS);
    }

    public void EndAllWateringCanEffects()
    {
        // Walks a copy, because the callback from Pour removes effects from the list, and a list
        // must not change during its own foreach.
        foreach (var effect in activeWateringCanEffects.ToArray()) effect.EndEffect();
    }

    void Refuse(GridPosition place)
    {
        // The second half of a double click was not meant for what has come up.
        if (dirtCellViews[place].IsMoving) return;

        var isBare = garden.GetPieceAtPosition(place) is null;
        if (isBare) dirtCellViews[place].PerformInvalidTapTween();
        else Sway(place);
        screen.TryShowTooltipForTouchInput(isBare
            ? LocKey.KTR.ROYAL_GARDEN_TOOLTIP_CLEARED_DIRT_TILE_TAPPED : LocKey.KTR.ROYAL_GARDEN_TOOLTIP_BORDER_TAPPED);
    }

    /// <summary>A flower nods when it is touched.</summary>
    void Sway(GridPosition place)
    {
        if (garden.GetPieceAtPosition(place) is not { } flower) return;

        var parts = flower.positions.ConvertAll(part => (KTRRoyalGardenFlowerCellView)cellViews[part]!);
        // One moving part holds back the whole flower, or its parts would get out of step.
        if (parts.Exists(static part => part.IsMoving)) return;

        foreach (var part in parts) part.PerformInvalidTapTween();
    }

    /// <summary>
    /// The caller has checked that a can is left and the cell is covered. The cell is revealed
    /// before its flower is tested, so that this last part counts.
    /// </summary>
    void Water(GridPosition place)
    {
        screen.SpendWateringCan();
        Pour(place);
        RevealCellAt(place);
        if (garden.GetPieceAtPosition(place) is { } flower && garden.IsPieceFullyRevealed(flower)) OnPieceFullyRevealed(flower);
        if (isShowingPointerFTUE) screen.EndFirstTimeHelp();
        // The pointer looks again by itself only when it moves, and would go on framing the cell
        // just watered.
        pointer.Refresh();
    }

    void Pour(GridPosition place)
    {
        // Finished effects are used again. Three cans poured in quick succession need three
        // objects, and later ones take those from the stack.
        var effect = spareEffects.TryPop(out var spare) ? spare : new SceneObject("Watering can", Object).Add<KTRRoyalGardenUseWateringCanEffect>();
        activeWateringCanEffects.Add(effect);
        effect.PlayEffect(PlaceOf(place.x, place.y, EffectHeight), done =>
        {
            activeWateringCanEffects.Remove(done);
            spareEffects.Push(done);
        });
    }

    void RevealCellAt(GridPosition place)
    {
        garden.revealedSpots[place] = true;
        dirtCellViews[place].PerformRevealTween();
        if (cellViews[place] is KTRRoyalGardenFlowerCellView flower)
        {
            flower.PerformRevealTween();
            Sounds.royalGardenFlowerGrow.SelectRandom()?.Play();
        }
        else Sounds.royalGardenGrassGrow.SelectRandom()?.Play();
    }

    void OnPieceFullyRevealed(KTRRoyalGardenMiniGamePiece flower)
    {
        var isGardenFinished = garden.AreAllPiecesRevealed();
        // The garden counts as finished at once, whatever becomes of its celebration.
        if (isGardenFinished) screen.OnBoardWonImmediate();
        var stretching = new KTRTweenSequenceController();
        foreach (var place in flower.positions) stretching.AddTweener(((KTRRoyalGardenFlowerCellView)cellViews[place]!).GetPieceCompletedTween(PieceCompletedDelay));
        stretching.AddTweener(At(PieceCompletedDelay, () => ScatterPetals(flower, PetalsOfFlower)));
        if (isGardenFinished)
        {
            // Leads on to the celebration, and is called back together with it.
            gameWonCelebrationSequence = stretching;
            // A cancelled stretching does not lead on to OnBoardWon.
            stretching.onSequenceCompleted += (isCancelled, _) => { if (!isCancelled) OnLastFlowerGrown(); };
        }
        stretching.StartSequence();
        Sounds.royalGardenFlowerShapeComplete.Play(delay: PieceCompletedDelay);
        screen.OnPieceFullyRevealed(flower);
    }

    void ScatterPetals(KTRRoyalGardenMiniGamePiece flower, int countOfEach)
    {
        var size = Definition.shapes[flower.shapeIndex].size;
        // A flower of 2 by 3 cells with its corner at (1, 1) has its middle at (1.5, 2).
        var middle = PlaceOf(flower.Corner.x + (size.x - 1) / 2f, flower.Corner.y + (size.y - 1) / 2f, EffectHeight);
        petals.Put(middle).Scatter(new(size.x, size.y), countOfEach, speed: 2.5f);
    }

    void OnLastFlowerGrown()
    {
        Sounds.royalGardenGardenTierComplete.Play();
        screen.OnBoardWon();
    }

    /// <summary>
    /// Repeats the conditions under which OnGridPosTapped waters, and has to change together with
    /// them, or the frame would promise something else.
    /// </summary>
    Vector3? FindGroundToWater(Vector2 screenPosition) =>
        screen.TakesTouches && screen.week.unusedWateringCans > 0 && !garden.AreAllPiecesRevealed()
        && CellAt(screenPosition) is { } place && !garden.revealedSpots[place] && (pointedCell is null || place == pointedCell)
            ? PlaceOf(place.x, place.y, BorderHeight) : null;

    GridPosition? CellAt(Vector2 screenPosition)
    {
        var point = Transform.ToLocal(screen.screenCamera.ScreenToWorld(screenPosition));
        // The board's origin is its middle, and rows count from the top. On 5 by 4 cells the point
        // (0.3, 0.3) gives column 2, row 1. Floor matters left of the board: -0.2 becomes -1,
        // while the cast alone would make it column 0.
        var place = new GridPosition((int)MathF.Floor(point.X + garden.gridWidth / 2f), (int)MathF.Floor(garden.gridHeight / 2f - point.Y));
        return garden.revealedSpots.Contains(place) ? place : null;
    }
}
