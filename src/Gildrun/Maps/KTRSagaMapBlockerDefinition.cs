using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>
/// The lock on one level of a map. It closes when the player arrives there, and opens again after some hours, or at once for a
/// video. Then it waits at the next such level.
/// </summary>
public class KTRSagaMapBlockerDefinition : KTRISaveable
{
    public enum BlockerState { NotStarted = 0, InProgress = 1, Completed = 2 }

    /// <summary>Where a lock goes that would stand among levels that have none.</summary>
    public enum BlockerExclusionMode { SkipPosition = 0, NextLevel = 1 }

    /// <summary>Levels without a lock, the first and the last one included.</summary>
    public readonly record struct BlockerExcludeRange(int startLevel, int endLevel)
    {
        public bool Contains(int level) => level >= startLevel && level <= endLevel;
    }

    public const int NoBlocker = -1;

    const char BLOCKER_EXCLUSION_LEVEL_DIVIDER = ',';
    const char BLOCKER_EXCLUSION_PAIR_DIVIDER = ';';
    const string BLOCKER_EXCLUSION_LEVELS_KEY = "BlockerExclusionLevels";

    /// <summary>From one lock to the next, in levels. There is none below 1.</summary>
    public int blockerLevelsDistance { get; set; } = NoBlocker;

    public BlockerExclusionMode blockerExclusionMode { get; set; }

    /// <summary>In the order in which they are asked.</summary>
    public List<BlockerExcludeRange> excludedBlockerLevels { get; private set; } = [];

    public BlockerState blockerTimerState { get; set; }
    public DateTime blockerUnblockTime { get; set; }

    /// <summary>The level that carries the lock now. Not saved: its owner asks <see cref="GetNextBlockerLevel"/> whenever the map opens.</summary>
    public int blockerLevel { get; set; } = NoBlocker;

    /// <summary>Without videos nobody could open a lock, so that there is none.</summary>
    public bool IsBlockerEnabled => HasBlockers && KTRAdManager.instance.AreRewardedVideoAdsEnabled();

    protected virtual bool HasBlockers => blockerLevelsDistance > 0;

    /// <summary>Whether the player waits before it now. The time itself decides: it runs on while no map is there to show it.</summary>
    public bool IsClosed => blockerTimerState == BlockerState.InProgress && blockerUnblockTime > KTRDateTime.Now && IsBlockerEnabled;

    /// <summary>One of its own, for another event of the same kind.</summary>
    public virtual KTRSagaMapBlockerDefinition Copy()
    {
        var copy = (KTRSagaMapBlockerDefinition)MemberwiseClone();
        copy.excludedBlockerLevels = [.. excludedBlockerLevels];
        return copy;
    }

    public bool IsLevelBlocked(int level) => level == blockerLevel && blockerTimerState != BlockerState.Completed;

    /// <summary>Where the lock belongs, for a player who has come to <paramref name="highestUnlockedLevel"/>.</summary>
    public int GetNextBlockerLevel(int highestUnlockedLevel, int totalNumLevels)
    {
        if (!IsBlockerEnabled) return NoBlocker;

        var target = blockerTimerState == BlockerState.InProgress ? highestUnlockedLevel : GetBlockerTargetLevel(highestUnlockedLevel);
        return target > totalNumLevels ? NoBlocker : target;
    }

    /// <summary>The next level for a lock above <paramref name="highestUnlockedLevel"/>, on a map without an end.</summary>
    public virtual int GetBlockerTargetLevel(int highestUnlockedLevel)
    {
        var target = NextPosition(highestUnlockedLevel - 1);
        foreach (var range in excludedBlockerLevels)
            if (range.Contains(target)) target = blockerExclusionMode == BlockerExclusionMode.NextLevel ? range.endLevel + 1 : NextPosition(range.endLevel);
        return target;

        int NextPosition(int level) => blockerLevelsDistance * (level / blockerLevelsDistance + 1) + 1;
    }

    /// <summary>All locks of a map. The last level never has one.</summary>
    public virtual List<int> GetBlockerLevelsForFiniteSagaMap(int totalNumLevels)
    {
        var levels = new List<int>();
        if (!HasBlockers) return levels;

        for (var level = blockerLevelsDistance + 1; level < totalNumLevels; level += blockerLevelsDistance)
        {
            // One step is enough here, even if it leads into the next range.
            if (excludedBlockerLevels.Exists(IsExcluded))
                level = blockerExclusionMode == BlockerExclusionMode.NextLevel ? excludedBlockerLevels.Find(IsExcluded).endLevel + 1 : level + blockerLevelsDistance;
            if (level < totalNumLevels) levels.Add(level);

            bool IsExcluded(BlockerExcludeRange range) => range.Contains(level);
        }
        return levels;
    }

    /// <summary>Whether the same lock on another device opens earlier.</summary>
    public static bool ShouldUseCloudBlocker(KTRSagaMapBlockerDefinition local, KTRSagaMapBlockerDefinition cloud) =>
        local.blockerTimerState == BlockerState.InProgress
        && (cloud.blockerTimerState != BlockerState.InProgress || cloud.blockerUnblockTime < local.blockerUnblockTime);

    public void CopyFromCloudBlocker(KTRSagaMapBlockerDefinition cloud) =>
        (blockerTimerState, blockerUnblockTime) = (cloud.blockerTimerState, cloud.blockerUnblockTime);

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        writer.SetString(BLOCKER_EXCLUSION_LEVELS_KEY, FormatExcludedLevels());
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        excludedBlockerLevels = ParseExcludedLevels(reader.GetString(BLOCKER_EXCLUSION_LEVELS_KEY, null) ?? "");
    }

    void Keep(KeptValues kept)
    {
        blockerLevelsDistance = kept.Keep("BlockerDistance", blockerLevelsDistance, NoBlocker);
        blockerExclusionMode = kept.Keep("BlockerExclusionMode", blockerExclusionMode);
        blockerTimerState = kept.Keep("BlockerTimerState", blockerTimerState);
        blockerUnblockTime = kept.Keep("BlockerUnblockTime", blockerUnblockTime);
    }

    string FormatExcludedLevels() => string.Concat(excludedBlockerLevels.Select(static range =>
        $"{Write(range.startLevel)}{BLOCKER_EXCLUSION_LEVEL_DIVIDER}{Write(range.endLevel)}{BLOCKER_EXCLUSION_PAIR_DIVIDER}"));

    static List<BlockerExcludeRange> ParseExcludedLevels(string text) =>
    [
        .. from pair in text.Split(BLOCKER_EXCLUSION_PAIR_DIVIDER)
           let levels = pair.Split(BLOCKER_EXCLUSION_LEVEL_DIVIDER)
           where levels.Length == 2
           select new BlockerExcludeRange(levels[0].ToInt32(0), levels[1].ToInt32(0)),
    ];

    static string Write(int level) => level.ToString(CultureInfo.InvariantCulture);
}
