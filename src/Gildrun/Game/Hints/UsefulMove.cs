using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>Something that brings the player on, as hints show it. A King has no partner.</summary>
public readonly record struct UsefulMove(UsefulMove.Kind What, KTRCard? Card, KTRCard? Partner = null)
{
    public enum Kind
    {
        Match,
        /// <summary>Names the card of the stock that comes next, unless it is used up.</summary>
        Draw,
        /// <summary>Begins the stock anew. Names no card.</summary>
        Recycle,
        /// <summary>Bought, as the next one. They name no card.</summary>
        ExtraCards,
        Wildcard,
    }
}
