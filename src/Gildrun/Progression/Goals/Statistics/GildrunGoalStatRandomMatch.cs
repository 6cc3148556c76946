/*
 * Asks for two given cards to leave in the same match. The cards are chosen when the goal's
 * runtime copy is made, and are saved with it. Evaluate searches the match stack for them, and
 * isMatched holds the answer for the other methods.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Two certain cards that leave together. Which ones is left to chance.</summary>
public class GildrunGoalStatRandomMatch : KTRGoalStatBase
{
    protected (Suit Suit, Rank Rank) card1, card2;
    bool isMatched;

    public override bool IsAchieved() => isMatched;

    public override bool Evaluate(GameLogic game) =>
        isMatched = game.logicState.matchDataStack.Any(match => match.Cards.Contains(card1) && match.Cards.Contains(card2));

    /// <summary>
    /// Once either card has left with another, this deal can't bring the goal. isMatched is asked
    /// first, because the search would find the wanted match as well.
    /// </summary>
    public override bool CanBeAchievedThisDeal(GameLogic game) =>
        isMatched || !game.logicState.matchDataStack.Any(match => match.Cards.Contains(card1) || match.Cards.Contains(card2));

    public override void ResetGoalStatProgress() => isMatched = false;

    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.AddRange(
    [
        KTRCard.GetCardRankName(card1.Rank), KTRCard.FormatSuitToTMPLabel(card1.Suit),
        KTRCard.GetCardRankName(card2.Rank), KTRCard.FormatSuitToTMPLabel(card2.Suit),
    ]);

    protected override void KeepMyData(KeptValues kept)
    {
        card1 = (kept.Keep("SUIT1", card1.Suit, usual: card1.Suit), kept.Keep("RANK1", card1.Rank, usual: card1.Rank));
        card2 = (kept.Keep("SUIT2", card2.Suit, usual: card2.Suit), kept.Keep("RANK2", card2.Rank, usual: card2.Rank));
    }

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        card1 = (KTRCard.GetRandomSuit(), KTRCard.GetRandomRank(Rank.Queen));
        // With King as 13, a Queen (12) gets an Ace (1). The suits are drawn separately and may be
        // the same.
        card2 = (KTRCard.GetRandomSuit(), Rank.King - (int)card1.Rank);
    }
}
