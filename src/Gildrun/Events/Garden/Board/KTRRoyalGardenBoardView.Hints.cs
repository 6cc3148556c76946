using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Events;

// A player who hesitates sees the ground move, and a new one sees a hand.
public sealed partial class KTRRoyalGardenBoardView
{
    const float SECONDS_TO_WAIT_BEFORE_TRIGGERING_HINT = 5;

    // Then nobody is there: each hint is drawn, and the game may stay open for hours.
    const int MostHints = 8;

    KTRTimerBase? hintTimer;
    KTRTweenSequenceController? hintSequence;
    TapHint tapHint = null!;
    GridPosition? pointedCell;
    int hintsShown;

    /// <summary>Whether a hand points to a cell, the only one that can be watered then.</summary>
    public bool isShowingPointerFTUE => pointedCell is not null;

    /// <summary>The player has done something, and may need a hint later on.</summary>
    public void ScheduleHint()
    {
        hintsShown = 0;
        StartHintTimer();
    }

    public void CancelHints()
    {
        hintTimer?.Stop();
        hintTimer = null;
        var running = hintSequence;
        hintSequence = null;
        running?.CancelSequence();
    }

    public void ShowTapHintForFTUE()
    {
        CancelHints();
        var middle = new Vector2(garden.gridWidth - 1, garden.gridHeight - 1) / 2;
        var place = garden.boardPieces.SelectMany(static flower => flower.positions).MinBy(place => Vector2.Distance(new(place.x, place.y), middle));
        pointedCell = place;
        tapHint.Play(PlaceOf(place.x, place.y, EffectHeight));
        SetLayer(place, KTRRoyalGardenScreen.ForegroundLayer);
    }

    public void HideTapHintForFTUE()
    {
        if (pointedCell is not { } place) return;

        pointedCell = null;
        tapHint.Cancel();
        SetLayer(place, Object.Layer);
    }

    void StartHintTimer()
    {
        hintTimer?.Stop();
        hintTimer = screen.isViewingActiveGarden && screen.week.unusedWateringCans > 0 && !garden.AreAllPiecesRevealed() && hintsShown < MostHints
            ? KTRTimerManager.instance.StartCountdownTimer(SECONDS_TO_WAIT_BEFORE_TRIGGERING_HINT, _ => PerformHintAnimationSequence())
            : null;
    }

    void PerformHintAnimationSequence()
    {
        hintsShown++;
        var sequence = hintSequence = new();
        foreach (var place in garden.AllCells)
            if (!garden.revealedSpots[place]) sequence.AddTweener(dirtCellViews[place].GetHintTween());
        sequence.onSequenceCompleted += (isCancelled, _) =>
        {
            if (!isCancelled) StartHintTimer();
        };
        sequence.StartSequence();
    }

    // The camera of this layer draws over the dark.
    void SetLayer(GridPosition place, int layer)
    {
        tapHint.Object.Layer = layer;
        dirtCellViews[place].Object.SetLayerOfTree(layer);
        cellViews[place].OrNull()?.Object.SetLayerOfTree(layer);
    }
}
