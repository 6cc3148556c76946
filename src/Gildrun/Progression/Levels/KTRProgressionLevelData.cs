using Gildrun.CardGame;

namespace Gildrun.Progression;

/// <summary>What wins bring, and what levels take.</summary>
public sealed class KTRProgressionLevelData
{
    public uint expEarnedOnGameWon { get; init; }
    public uint firstWinOfTheDayExpBonus { get; init; } = 100;
    public uint fifthWinOfTheDayExpBonus { get; init; } = 100;
    public uint tenthWinOfTheDayExpBonus { get; init; } = 100;

    /// <summary>What it takes from the level before to this one: 0 for level 0, more for all others. Levels beyond take as much as the last.</summary>
    public uint[] levelData { get; init; } = [0];

    /// <summary>Every so many levels there is more to celebrate.</summary>
    public uint significantLevelUpInterval { get; init; } = 50;

    public uint GetExperiencePointsNeededForLevel(uint level) => levelData[Math.Min(level, levelData.Length - 1)];

    /// <summary>From the very beginning to a level.</summary>
    public uint GetTotalExperiencePointsNeededForLevel(uint level)
    {
        var last = (uint)levelData.Length - 1;
        var total = 0u;
        for (var i = 0; i <= Math.Min(level, last); i++) total += levelData[i];
        return level <= last ? total : total + (level - last) * levelData[last];
    }

    public uint GetNthWinOfTheDayBonusXp(KTRGameWonExpResult.BonusType bonusType) => bonusType switch
    {
        KTRGameWonExpResult.BonusType.FirstWinOfTheDay => firstWinOfTheDayExpBonus,
        KTRGameWonExpResult.BonusType.FifthWinOfTheDay => fifthWinOfTheDayExpBonus,
        KTRGameWonExpResult.BonusType.TenthWinOfTheDay => tenthWinOfTheDayExpBonus,
        _ => 0,
    };
}
