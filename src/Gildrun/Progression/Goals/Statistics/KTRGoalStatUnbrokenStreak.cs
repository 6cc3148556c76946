using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Moves one after another that begin, or end, at piles of one type. Any other move breaks the row, and so does an undo.</summary>
public abstract class KTRGoalStatUnbrokenStreak : KTRGoalStatInt
{
    Suit suitToMatch;
    int currentStreak;

    public KTRCardStack.StackType cardStackType { get; init; }

    /// <summary>Only cards of one suit count, which is left to chance.</summary>
    public bool matchSpecificSuit { get; init; }

    // Between two moves the last one would count again.
    public override bool canEvaluateAtAnyPoint => false;

    public override bool Evaluate(GameLogic game)
    {
        currentStreak = game.logicState.totalMovesDataStack.TryPeek(out var move) && Counts(move, game.playfield) ? currentStreak + 1 : 0;
        return SetPendingValue(currentStreak);
    }

    public override bool EvaluateGameWin(GameLogic game) => IsAchieved();
    public override bool EvaluateGameLoss(GameLogic game, bool isReplayingSameDeal) => IsAchieved();

    public override void ResetGoalStatProgress()
    {
        currentStreak = 0;
        base.ResetGoalStatProgress();
    }

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        if (matchSpecificSuit) arguments.Add(KTRCard.FormatSuitToTMPLabel(suitToMatch));
        arguments.Add(cardStackType.ToString().ToLowerInvariant());
    }

    protected override void KeepMyData(KeptValues kept)
    {
        if (matchSpecificSuit) suitToMatch = kept.Keep("Suit", suitToMatch);
        currentStreak = kept.Keep("CurrentStreak", currentStreak);
        base.KeepMyData(kept);
    }

    /// <summary>The pile of the move that has to be of the type.</summary>
    protected abstract int PileOf(KTRMoveData move);

    protected override void DetermineDynamicGoalInfo()
    {
        if (!matchSpecificSuit) return;

        saveGoalStatData = true;
        suitToMatch = KTRCard.GetRandomSuit();
    }

    // The card that moves still lies on its old pile.
    bool Counts(KTRMoveData move, KTRPlayfield table) => !move.isUndo
        && table.GetCardStackAtIndex(PileOf(move))?.type == cardStackType
        && table.GetTopCardOnStack(move.fromStackIdx) is { } card && (!matchSpecificSuit || card.suit == suitToMatch);
}
