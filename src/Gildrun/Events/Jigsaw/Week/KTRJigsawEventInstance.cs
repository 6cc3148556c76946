using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A week's pictures: the one that is being put together, those that are finished, and the pieces on their way there.</summary>
public sealed partial class KTRJigsawEventInstance : BoardEventInstance<KTRJigsawEventDefinition, KTRJigsawEventRewards, KTRJigsawEventRewardsStatus>
{
    public KTRJigsawEventInstance(KTRJigsawEventDefinition definition) : base(definition) { }
    public KTRJigsawEventInstance(Func<int, KTRJigsawEventDefinition?> findDefinition) : base(findDefinition) { }

    /// <summary>In their order. There is at least one, once the week has begun.</summary>
    public IReadOnlyList<KTRJigsawPuzzleData> puzzleData { get; private set; } = [];

    /// <summary>That of the picture that is being put together; the last one stays it.</summary>
    public int currentPuzzleIndex { get; private set; }

    /// <summary>What a win brings in this week, whatever changes meanwhile.</summary>
    public int numPiecesToAward { get; private set; } = 1;

    protected override IBoardEvent Owner => KTRJigsawEventsManager.instance;
    protected override int Unused => GetNumPiecesNotPlaced();

    public KTRJigsawPuzzleData GetCurrentPuzzleData() => puzzleData[currentPuzzleIndex];
    public KTRJigsawPuzzleAssets GetCurrentPuzzleAssets() => GetPuzzleAssetsForIndex(currentPuzzleIndex);
    public KTRJigsawPuzzleAssets GetPuzzleAssetsForIndex(int index) => eventDefinition!.GetPuzzleAssetsForIndex(index)!;

    /// <summary>The week begins, and its first pieces are in the box.</summary>
    public void HandleEventStarted(IReadOnlyList<KTRJigsawPuzzleData> puzzles, int piecesToAward)
    {
        (puzzleData, numPiecesToAward) = (puzzles, piecesToAward);
        Restart();
    }

    /// <summary>The finished picture goes into the collection, and the next one comes.</summary>
    public void HandleRewardCollected()
    {
        var puzzle = GetCurrentPuzzleData();
        if (!puzzle.IsPuzzleCompleted() || puzzle.rewardCollected) return;

        puzzle.rewardCollected = true;
        Reach(currentPuzzleIndex + 1);
        currentPuzzleIndex = Math.Min(currentPuzzleIndex + 1, puzzleData.Count - 1);
        UpdateEventProgress();
    }

    /// <summary>The week is over: whoever has won all pieces of a picture gets it, wherever they lie.</summary>
    public void UpdatePuzzleCompletionState()
    {
        var pieces = rewardsStatus.totalPuzzlePiecesCompleted = GetTotalNumPiecesAwarded();
        for (var i = 0; i < puzzleData.Count && pieces >= puzzleData[i].GetNumberOfPieces(); i++)
        {
            pieces -= puzzleData[i].GetNumberOfPieces();
            Reach(i + 1);
        }
    }

    /// <summary>For a week that support gives back.</summary>
    public void CompleteAll()
    {
        foreach (var puzzle in puzzleData)
        {
            puzzle.Reset();
            puzzle.completedPieceList.UnionWith(Enumerable.Range(0, puzzle.GetNumberOfPieces()));
            puzzle.rewardCollected = true;
        }
        rewardsStatus.badgeStep = puzzleData.Count;
    }

    public override bool IsValid() => base.IsValid() && (puzzleData.Count > 0 || IsEventUpcoming());
    public override bool IsEventCompleted() => puzzleData.Count > 0 && puzzleData.All(static puzzle => puzzle.IsPuzzleCompleted());
    public override bool HasMadeProgressInEvent() => GetTotalCompletedPieces() > 0;
    public override int GetNumberOfLevelsInEvent() => puzzleData.Count > 0 ? GetCurrentPuzzleData().GetNumberOfPieces() : 0;
    public override float GetEventProgressPercentage() => puzzleData.Count > 0 ? GetCurrentPuzzleData().GetPuzzleProgress() : 0;
    public override int GetEventProgress() => puzzleData.Count > 0 ? GetCurrentPuzzleData().completedPieceList.Count : 0;

    public override void ResetEventProgress()
    {
        base.ResetEventProgress();
        engagedWithEventStartedPrompt = false;
        Restart();
    }

    // A finished picture can still be collected.
    public override bool IsEventCardInteractable() => IsEventInProgress() && (!IsEventCompleted() || !GetCurrentPuzzleData().rewardCollected);
    public override Sprite? GetEventHubIcon() => GetPlayfieldButtonIcon();
    public override Sprite? GetPlayfieldButtonIcon() => GetCurrentPuzzleAssets().eventIcon;
    public override bool ShouldShowIconProgressBarInEventsHub() => true;
    public override int GetMaxNumberOfIconsToDisplayInEventsHub() => puzzleData.Count;
    public override string GetEventCardButtonText() => KTRLocalization.Get(LocKey.KTR.PUZZLE_EVENTS_BUILD_JIGSAW);

    protected override KTRJigsawEventRewardsStatus CreateRewardsStatus() => new();

    void Restart()
    {
        currentPuzzleIndex = 0;
        foreach (var puzzle in puzzleData) puzzle.Reset();
        Array.Fill(holdingAreaPieces, NoPiece);
        AwardNewPieces(numPiecesToAward);
    }

    void Reach(int puzzles)
    {
        if (rewardsStatus.Reach(puzzles)) KTREventsHubManager.instance.LogRewardEarnedAnalytics();
    }

    void UpdateEventProgress()
    {
        var pieces = rewardsStatus.totalPuzzlePiecesCompleted = GetTotalCompletedPieces();
        if (pieces == 0) return;

        MarkEventAttempted();
        SetEventProgress(GetEventProgress());
    }
}
