namespace Gildrun.Progression;

/// <summary>The experience for coming back, by the number of days in a row. Longer runs bring as much as the last one here.</summary>
public sealed class KTRDailyLoginBonusData(params uint[] dailyExperiencePointBonuses)
{
    public uint GetBonusExperienceForDaysLoggedIn(int days) => dailyExperiencePointBonuses[Math.Clamp(days, 0, dailyExperiencePointBonuses.Length - 1)];
}
