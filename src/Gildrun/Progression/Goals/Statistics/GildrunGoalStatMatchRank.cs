/*
 * Adds 1 for each match with a card of the chosen rank; Rank.King bounds the choice, since a King
 * that leaves alone counts too.
 */
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards of one rank.</summary>
public sealed class GildrunGoalStatMatchRank() : GildrunGoalStatMatchChosen("RANK")
{
    protected override string ChosenText => KTRCard.GetCardRankName((Rank)chosen);
    protected override int Choose() => (int)KTRCard.GetRandomRank(Rank.King);
    protected override int Count(GildrunMatchData match) => match.Cards.Any(card => card.Rank == (Rank)chosen) ? 1 : 0;
}
