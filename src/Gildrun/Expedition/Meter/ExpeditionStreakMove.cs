using Gildrun.CardGame;

namespace Gildrun.Expedition;

/// <summary>A step of the streak meter: the colour of a pair, or none for a draw and for a new reward; and where the meter stood then.</summary>
public sealed class ExpeditionStreakMove
{
    public KTRCard.SuitColor suitColor;
    public int currentStreak;
    public int requiredStreak;
}
