using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Two certain cards that leave together. Which ones is left to chance.</summary>
public class GildrunGoalStatRandomMatch : KTRGoalStatBase
{
    const string RANK_1_TO_MATCH_KEY = "RANK1";
    const string RANK_2_TO_MATCH_KEY = "RANK2";
    const string SUIT_1_TO_MATCH_KEY = "SUIT1";
    const string SUIT_2_TO_MATCH_KEY = "SUIT2";

    protected (Suit Suit, Rank Rank) card1, card2;
    bool isMatched;

    public override bool IsAchieved() => isMatched;

    public override bool Evaluate(GameLogic game) =>
        isMatched = game.logicState.matchDataStack.Any(match => match.Cards.Contains(card1) && match.Cards.Contains(card2));

    public override bool CanBeAchievedThisDeal(GameLogic game) =>
        isMatched || !game.logicState.matchDataStack.Any(match => match.Cards.Contains(card1) || match.Cards.Contains(card2));

    public override void ResetGoalStatProgress() => isMatched = false;

    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.AddRange(
    [
        KTRCard.GetCardRankName(card1.Rank), KTRCard.FormatSuitToTMPLabel(card1.Suit),
        KTRCard.GetCardRankName(card2.Rank), KTRCard.FormatSuitToTMPLabel(card2.Suit),
    ]);

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(RANK_1_TO_MATCH_KEY, (int)card1.Rank);
        writer.SetInt(RANK_2_TO_MATCH_KEY, (int)card2.Rank);
        writer.SetInt(SUIT_1_TO_MATCH_KEY, (int)card1.Suit);
        writer.SetInt(SUIT_2_TO_MATCH_KEY, (int)card2.Suit);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        card1 = ((Suit)reader.GetInt(SUIT_1_TO_MATCH_KEY, (int)card1.Suit), (Rank)reader.GetInt(RANK_1_TO_MATCH_KEY, (int)card1.Rank));
        card2 = ((Suit)reader.GetInt(SUIT_2_TO_MATCH_KEY, (int)card2.Suit), (Rank)reader.GetInt(RANK_2_TO_MATCH_KEY, (int)card2.Rank));
    }

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        card1 = (KTRCard.GetRandomSuit(), KTRCard.GetRandomRank(Rank.Queen));
        card2 = (KTRCard.GetRandomSuit(), Rank.King - (int)card1.Rank);
    }
}
