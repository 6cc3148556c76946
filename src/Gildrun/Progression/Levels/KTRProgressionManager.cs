using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Progression;

/// <summary>
/// Turns what players achieve into experience, levels and titles. Where the player stands is kept in their profile; the wins
/// of the day and the titles not yet seen are kept here.
/// </summary>
public partial class KTRProgressionManager : KTRSingletonManagerBehaviour<KTRProgressionManager>
{
    public KTRProgressionLevelData levelData = GildrunLevels.Levels;

    /// <summary>Null until the game has loaded it: before that, nothing is gained.</summary>
    public KTRPlayerProfile? progressionProfile { get; set; }

    public KTRProgressionEvent progressionEvent { get; } = new();

    /// <summary>Whether the last experience raised the level.</summary>
    public bool newLevelGained { get; private set; }

    KTRPlayerProfile Profile => progressionProfile ?? throw new InvalidOperationException("There is no profile yet that could gain experience.");

    public static bool IsInitialized() => instance.Exists() && instance.progressionProfile is not null;
    public static bool IsProgressionEnabled() => IsInitialized();

    /// <summary>0 before there is a profile.</summary>
    public uint GetPlayerLevel() => progressionProfile?.progressionLevel ?? 0;
    public uint GetExpForCurrentPlayerLevel() => Profile.progressionExp;

    /// <summary>What it takes from the level before to this one.</summary>
    public uint GetExpThresholdForLevel(uint level) => levelData.GetExperiencePointsNeededForLevel(level);
    public uint GetExpThresholdForNextPlayerLevel() => GetExpThresholdForLevel(GetPlayerLevel() + 1);
    public uint GetRemainingExpThresholdForNextPlayerLevel() => GetExpThresholdForNextPlayerLevel() - GetExpForCurrentPlayerLevel();
    public uint GetTotalExperiencePointsNeededForLevel(uint level) => levelData.GetTotalExperiencePointsNeededForLevel(level);
    public uint GetTotalPlayerExp() => GetTotalExperiencePointsNeededForLevel(GetPlayerLevel()) + GetExpForCurrentPlayerLevel();

    public bool GetIsOnSignificantLevel() => GetPlayerLevel() % levelData.significantLevelUpInterval == 0;

    /// <summary>Gives experience, and all levels that it is enough for.</summary>
    /// <param name="doQueueDelta">The player will be shown it later, and their title changes with that.</param>
    /// <param name="allowUpdateNewTitleList">Marks the titles that come with the levels as new.</param>
    public KTRProgressionDelta AddExpToPlayer(uint expToAdd, bool doQueueDelta, bool allowUpdateNewTitleList)
    {
        var (startingLevel, startingExp) = (GetPlayerLevel(), GetExpForCurrentPlayerLevel());
        newLevelGained = false;
        Profile.progressionExp += expToAdd;
        while (Profile.progressionExp >= GetExpThresholdForNextPlayerLevel()) GainLevel(doQueueDelta, allowUpdateNewTitleList);

        var delta = new KTRProgressionDelta(expToAdd, startingLevel, startingExp, GetPlayerLevel(), GetExpForCurrentPlayerLevel());
        if (doQueueDelta) progressionDeltaQueue.Enqueue(delta);
        return delta;
    }

    public void ResetAllProgression()
    {
        Profile.ResetProgression();
        newLevelGained = false;
        (numWinsForCurrentDay, lastFirstWinOfTheDayTime) = (0, DateTime.MinValue);
        progressionDeltaQueue.Clear();
        newTitleIDs.Clear();
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        LoadTitles(reader);
        Keep(new(reader));
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        SaveTitles(writer);
        Keep(new(writer));
    }

    void Keep(KeptValues kept)
    {
        KeepWinsOfTheDay(kept);
        KeepLoginBonus(kept);
        kept.Keep(progressionEvent, "ProgressionEvent");
    }

    void GainLevel(bool doQueueDelta, bool allowUpdateNewTitleList)
    {
        var level = GetPlayerLevel();
        if (GetNewestTitleForLevel(level + 1) is { } title && title != GetNewestTitleForLevel(level))
        {
            if (allowUpdateNewTitleList && IsTitleFormKnown()) newTitleIDs.Add(title.titleID);
            if (doQueueDelta) Profile.upcomingTitleID = FollowNewest(Profile.upcomingTitleID ?? GetSelectedTitleID(), level, level + 1);
            else AutoLevelTitleIfNeeded(level, level + 1);
        }
        Profile.progressionExp -= GetExpThresholdForNextPlayerLevel();
        Profile.progressionLevel = level + 1;
        newLevelGained = true;
        KTRAnalyticsManager.instance.OrNull()?.conversionAnalytics.LogEvent(KTRConversionEventType.LevelUp, (int)level + 1);
    }
}
