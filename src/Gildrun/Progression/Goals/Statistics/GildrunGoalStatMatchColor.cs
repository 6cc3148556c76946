/*
 * Adds 1 for each match whose cards all have colorToMatch, summed over the match stack by the base
 * class.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>Pairs of one colour, and Kings of it.</summary>
public sealed class GildrunGoalStatMatchColor : GildrunGoalStatMatchRecord
{
    public KTRCard.SuitColor colorToMatch { get; init; }

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        var name = KTRLocalization.Get(colorToMatch == KTRCard.SuitColor.Red ? LocKey.KTR.RED : LocKey.KTR.BLACK);
        arguments.Add($"<color={KTRCard.GetCardSuitColorTMPColor(colorToMatch)}>{name}</color>");
    }

    /// <summary>
    /// A red and a black card together add 0, while a lone King only needs its own colour to fit.
    /// </summary>
    protected override int Count(GildrunMatchData match) => match.Cards.All(card => KTRCard.GetStandardColorForSuit(card.Suit) == colorToMatch) ? 1 : 0;
}
