using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>The same two ranks, one pair after another. Which ones is left to chance.</summary>
public sealed class GildrunGoalStatMatchRankMultipleTimes : KTRGoalStatInt
{
    const string RANK_1_TO_MATCH_KEY = "RANK1";
    const string RANK_2_TO_MATCH_KEY = "RANK2";

    Rank rank1ToMatch, rank2ToMatch;

    public override int progressCurVal => pendingValue;

    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.matchDataStack
        .Take(game.logicState.CountLatestMatches()).TakeWhile(IsWanted).Count());

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.AddRange([KTRCard.GetCardRankName(rank1ToMatch), KTRCard.GetCardRankName(rank2ToMatch)]);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(RANK_1_TO_MATCH_KEY, (int)rank1ToMatch);
        writer.SetInt(RANK_2_TO_MATCH_KEY, (int)rank2ToMatch);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        rank1ToMatch = (Rank)reader.GetInt(RANK_1_TO_MATCH_KEY, (int)rank1ToMatch);
        rank2ToMatch = (Rank)reader.GetInt(RANK_2_TO_MATCH_KEY, (int)rank2ToMatch);
    }

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        rank1ToMatch = KTRCard.GetRandomRank(Rank.Queen);
        rank2ToMatch = Rank.King - (int)rank1ToMatch;
    }

    bool IsWanted(GildrunMatchData match) => match.Cards.Select(static card => card.Rank).ToArray() is [var first, var second]
        && (first == rank1ToMatch && second == rank2ToMatch || first == rank2ToMatch && second == rank1ToMatch);
}
