/*
 * Keeps an explicit list of locked levels, finds the next lock in it, and copies, saves and loads
 * it along with the base data.
 */
using Gildrun.Core;
using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>The lock of a map on which each locked level was named.</summary>
public sealed class KTRTravelSouvenirSagaMapBlockerDefinition : KTRSagaMapBlockerDefinition
{
    const string BLOCKED_NODES_KEY = "BlockedDeals";

    public List<int> blockedLevels { get; set; } = [];

    protected override bool HasBlockers => blockedLevels.Count > 0;

    public override KTRSagaMapBlockerDefinition Copy()
    {
        var copy = (KTRTravelSouvenirSagaMapBlockerDefinition)base.Copy();
        // The copy gets a list of its own, so a change to one definition leaves the other as it
        // was.
        copy.blockedLevels = [.. blockedLevels];
        return copy;
    }

    /// <summary>
    /// Takes the first match in list order, so the list should ascend: with 5, 12, 20 and level 5
    /// unlocked the answer is 12, and past 20 it is NoBlocker.
    /// </summary>
    public override int GetBlockerTargetLevel(int highestUnlockedLevel)
    {
        var index = blockedLevels.FindIndex(level => level > highestUnlockedLevel);
        return index < 0 ? NoBlocker : blockedLevels[index];
    }

    /// <summary>
    /// Keeps only levels that rise and lie below the total: 5, 5, 12, 30 with a total of 30 gives
    /// 5, 12. LastOrDefault is 0 at the start, so levels of 0 or less drop out too.
    /// </summary>
    public override List<int> GetBlockerLevelsForFiniteSagaMap(int totalNumLevels)
    {
        var levels = new List<int>();
        foreach (var level in blockedLevels)
            if (level < totalNumLevels && level > levels.LastOrDefault()) levels.Add(level);
        return levels;
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString(BLOCKED_NODES_KEY, KTRUtil.JoinWithCommas(blockedLevels));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        blockedLevels = KTRUtil.SplitAtCommas(reader.GetString(BLOCKED_NODES_KEY, null));
    }
}
