/*
 * Gathers the base experience of a won game and its bonuses. The total and the bonus to be shown
 * are worked out from the list at each call, so both follow whatever AddBonus has put in by then.
 */
namespace Gildrun.CardGame;

/// <summary>The experience that a won game brings, and why.</summary>
public sealed class KTRGameWonExpResult(uint baseExpAdded)
{
    /// <summary>The larger value is the one to be shown.</summary>
    public enum BonusType { None = -1, XpEvent = 1, FirstWinOfTheDay = 2, FifthWinOfTheDay = 3, TenthWinOfTheDay = 4, XpBoost = 5, Count = 6 }

    public readonly record struct Bonus(BonusType type, uint exp);

    readonly List<Bonus> bonuses = [];

    public uint baseExpAdded { get; } = baseExpAdded;
    public IReadOnlyList<Bonus> bonusesApplied => bonuses;

    public static bool IsNthDayBonus(BonusType type) => type is BonusType.FirstWinOfTheDay or BonusType.FifthWinOfTheDay or BonusType.TenthWinOfTheDay;

    /// <summary>Whether the player is told of it.</summary>
    public static bool IsPriorityBonus(BonusType type) => IsNthDayBonus(type) || type == BonusType.XpBoost;

    public void AddBonus(BonusType type, uint exp) => bonuses.Add(new(type, exp));

    public uint GetTotalExpApplied()
    {
        var total = baseExpAdded;
        foreach (var bonus in bonuses) total += bonus.exp;
        return total;
    }

    public BonusType GetPriorityBonusType()
    {
        // None is -1, below all others, so it is the answer for an empty list. XpEvent (1) with
        // FifthWinOfTheDay (3) gives the latter, in whichever order they came.
        var priority = BonusType.None;
        foreach (var bonus in bonuses)
            if (bonus.type > priority) priority = bonus.type;
        return priority;
    }

    /// <summary>
    /// XpEvent alone gives false; it ranks below the bonuses that are told, so it can't hide one.
    /// </summary>
    public bool HasExtraBonus() => IsPriorityBonus(GetPriorityBonusType());

    public bool HasBonusType(BonusType type) => bonuses.Exists(bonus => bonus.type == type);
}
