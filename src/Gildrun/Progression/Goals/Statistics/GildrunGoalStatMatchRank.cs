using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards of one rank, which is left to chance.</summary>
public sealed class GildrunGoalStatMatchRank : GildrunGoalStatMatchRecord
{
    const string RANK_TO_MATCH_KEY = "RANK";

    Rank rankToMatch;

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.Add(KTRCard.GetCardRankName(rankToMatch));
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(RANK_TO_MATCH_KEY, (int)rankToMatch);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        rankToMatch = (Rank)reader.GetInt(RANK_TO_MATCH_KEY, (int)rankToMatch);
    }

    protected override int Count(GildrunMatchData match) => match.Cards.Any(card => card.Rank == rankToMatch) ? 1 : 0;

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        rankToMatch = KTRCard.GetRandomRank(Rank.King);
    }
}
