/*
 * Plays the celebration as one tween sequence, planned in full before it starts. Celebrate passes
 * a time through the phases: clearing, blooming, ornaments, paths. Each phase adds its tweens at
 * fixed times and returns the time from which the next one counts. The pot, the last burst and the
 * end follow as bare moments. The phases rely on cellViews holding a flower or decoration view
 * wherever the garden names one.
 */
using Gildrun.Services;
using static Gildrun.Events.KTRRoyalGardenScreenAnimationParameters;

namespace Gildrun.Events;

// A finished garden bursts into bloom, in waves that begin at its upper left corner.
public sealed partial class KTRRoyalGardenBoardView
{
    // The last burst is over then.
    const float BurstTime = 1.2f;
    const int PetalsOfBurst = 24, PetalsOfBloom = 1;

    /// <summary>
    /// Holds first the stretching of the last flower, set in OnPieceFullyRevealed, and then the
    /// celebration itself.
    /// </summary>
    KTRTweenSequenceController? gameWonCelebrationSequence;

    /// <param name="growPot">When the garden has bloomed.</param>
    /// <param name="finish">With the last burst.</param>
    /// <param name="done">When all has come to rest.</param>
    public void Celebrate(Action growPot, Action finish, Action done)
    {
        var sequence = gameWonCelebrationSequence = new();
        var time = AddClearing(sequence);
        time = AddBlooming(sequence, time);
        time = AddOrnaments(sequence, time);
        time = AddPaths(sequence, time);
        time += flowerPotGrowthDelay;
        sequence.AddTweener(At(time, growPot));
        time += flowerPotGrowthDuration + gameWonFinalCelebrationEffectStartDelay;
        sequence.AddTweener(At(time, () =>
        {
            petals.Put(new(0, 0, -EffectHeight)).Scatter(new(garden.gridWidth, garden.gridHeight), PetalsOfBurst, speed: 4);
            finish();
        }));
        // Petals are no tweens, so the sequence would not wait for them. This empty moment delays
        // its completion, and with it the call of done.
        sequence.AddTweener(At(time + BurstTime, static () => { }));
        sequence.onSequenceCompleted += (isCancelled, _) =>
        {
            if (isCancelled) return;

            gameWonCelebrationSequence = null;
            done();
        };
        sequence.StartSequence();
    }

    /// <summary>Earth that nobody has watered gives way by itself.</summary>
    float AddClearing(KTRTweenSequenceController sequence)
    {
        foreach (var place in garden.AllCells)
        {
            if (!garden.revealedSpots[place]) sequence.AddTweener(dirtCellViews[place].GetClearWeedsTween(gameWonClearWeedsInterval * RingOf(place)));
            // Set while the sequence is being planned, so the garden counts as uncovered before
            // the earth has visibly gone.
            garden.revealedSpots[place] = true;
        }
        // The time is that of the whole board, however few cells were still covered.
        return gameWonClearWeedsInterval * LastRing + gameWonClearWeedsPhaseEndDelay;
    }

    float AddBlooming(KTRTweenSequenceController sequence, float start)
    {
        foreach (var place in garden.AllCells)
            sequence.AddTweener(dirtCellViews[place].GetBoardCompletedTween(start + gameWonGrassRevealInterval * RingOf(place)));
        foreach (var flower in garden.boardPieces)
        {
            // All parts of a flower move as one.
            var time = start + gameWonGrassRevealInterval * RingOf(flower.Corner);
            foreach (var place in flower.positions) sequence.AddTweener(((KTRRoyalGardenFlowerCellView)cellViews[place]!).GetBoardCompletedTween(time));
            sequence.AddTweener(At(time, () => ScatterPetals(flower, PetalsOfBloom)));
        }
        // This is when the last wave begins, not when it ends, so the ornaments overlap with it.
        return start + gameWonGrassRevealInterval * LastRing;
    }

    /// <summary>One kind after another.</summary>
    float AddOrnaments(KTRTweenSequenceController sequence, float start)
    {
        var kinds = garden.boardDecorations.Where(static ornament => !Definition.decorations[ornament.decorationIndex].isPath)
            .GroupBy(static ornament => ornament.decorationIndex).OrderBy(static kind => kind.Key);
        var time = start;
        foreach (var kind in kinds)
        {
            foreach (var ornament in kind) AddDecoration(sequence, ornament.topLeftPosition, time);
            time += gameWonDecorationRevealInterval;
        }
        // Three kinds begin at start, one and two intervals later, and the last of these times is
        // returned. Without ornaments the subtraction would fall before start, hence the maximum.
        return MathF.Max(start, time - gameWonDecorationRevealInterval);
    }

    /// <summary>Each path grows from its lowest end, all of them side by side.</summary>
    float AddPaths(KTRTweenSequenceController sequence, float start)
    {
        var paths = garden.boardDecorations.Where(static path => Definition.decorations[path.decorationIndex].isPath).Select(static path => path.topLeftPosition).ToHashSet();
        var last = start;
        while (paths.Count > 0)
        {
            // Rows count downwards, so the greatest y is the lowest cell; among equals the
            // leftmost is taken.
            var wave = new List<GridPosition> { paths.OrderByDescending(static place => place.y).ThenBy(static place => place.x).First() };
            for (var time = start + gameWonPathRevealInterval; wave.Count > 0; time += gameWonPathRevealInterval)
            {
                // Placed cells leave the set first, so a wave cannot run back, and the outer loop
                // finds only paths not yet grown.
                paths.ExceptWith(wave);
                foreach (var place in wave) AddDecoration(sequence, place, time);
                last = MathF.Max(last, time);
                // Two cells of a wave can share a neighbor, which must get one tween only.
                wave = [.. wave.SelectMany(NeighborsOf).Where(paths.Contains).Distinct()];
            }
        }
        return last;
    }

    void AddDecoration(KTRTweenSequenceController sequence, GridPosition place, float time) =>
        sequence.AddTweener(((KTRRoyalGardenDecorationCellView)cellViews[place]!).GetBoardCompletedTween(time));

    int LastRing => Math.Max(garden.gridWidth, garden.gridHeight) - 1;

    /// <summary>
    /// The cell (3, 1) lies in ring 3, as does (3, 3), so a wave has the shape of a corner moving
    /// down and right.
    /// </summary>
    static int RingOf(GridPosition place) => Math.Max(place.x, place.y);

    /// <summary>
    /// Places outside the board may be among them; AddPaths drops those that are not in its set.
    /// </summary>
    static GridPosition[] NeighborsOf(GridPosition place) =>
        [place with { y = place.y - 1 }, place with { y = place.y + 1 }, place with { x = place.x - 1 }, place with { x = place.x + 1 }];

    /// <summary>
    /// A tween that moves nothing; it serves to run the action when its time comes.
    /// </summary>
    static KTRGenericTweener At(float time, Action action)
    {
        var moment = new KTRGenericTweener(default(Action<float>), new(0, time));
        moment.onTweenBegan += action;
        return moment;
    }
}
