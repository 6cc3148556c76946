/*
 * Measures how many of the latest matches in a row were pairs of two ranks, which are chosen when
 * the goal's runtime copy is made, and tests that run against the target.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>The same two ranks, one pair after another. Which ones is left to chance.</summary>
public sealed class GildrunGoalStatMatchRankMultipleTimes : KTRGoalStatInt
{
    Rank rank1ToMatch, rank2ToMatch;

    public override int progressCurVal => pendingValue;

    /// <summary>
    /// Reads from the newest match back to the last draw or the first other match. For 5 and 8, the
    /// matches 5-8, 8-5, Queen-Ace, 5-8 give 2.
    /// </summary>
    public override bool Evaluate(GameLogic game) => SetPendingValue(game.logicState.matchDataStack
        .Take(game.logicState.CountLatestMatches()).TakeWhile(IsWanted).Count());

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.AddRange([KTRCard.GetCardRankName(rank1ToMatch), KTRCard.GetCardRankName(rank2ToMatch)]);
    }

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        rank1ToMatch = kept.Keep("RANK1", rank1ToMatch, usual: rank1ToMatch);
        rank2ToMatch = kept.Keep("RANK2", rank2ToMatch, usual: rank2ToMatch);
    }

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        rank1ToMatch = KTRCard.GetRandomRank(Rank.Queen);
        // The ranks add up to King: with King as 13, a 5 asks for an 8. A King as the first rank
        // would leave no partner.
        rank2ToMatch = Rank.King - (int)rank1ToMatch;
    }

    bool IsWanted(GildrunMatchData match) => match.Cards.Select(static card => card.Rank).ToArray() is [var first, var second]
        && (first == rank1ToMatch && second == rank2ToMatch || first == rank2ToMatch && second == rank1ToMatch);
}
