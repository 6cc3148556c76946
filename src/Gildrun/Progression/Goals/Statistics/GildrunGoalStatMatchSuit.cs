using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards of one suit. A pair can bring two of them.</summary>
public class GildrunGoalStatMatchSuit() : GildrunGoalStatMatchChosen("SUIT")
{
    protected Suit suitToMatch => (Suit)chosen;
    protected override string ChosenText => KTRCard.FormatSuitToTMPLabel(suitToMatch);

    protected override int Choose() => (int)KTRCard.GetRandomSuit();
    protected override int Count(GildrunMatchData match) => match.Cards.Count(card => card.Suit == suitToMatch);
}
