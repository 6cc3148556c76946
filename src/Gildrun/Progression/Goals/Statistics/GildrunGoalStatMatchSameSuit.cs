using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Pairs of one suit, and its King.</summary>
public sealed class GildrunGoalStatMatchSameSuit : GildrunGoalStatMatchSuit
{
    protected override int Count(GildrunMatchData match) => match.Cards.All(card => card.Suit == suitToMatch) ? 1 : 0;
}
