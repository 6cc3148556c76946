using Gildrun.Core;
using static Gildrun.Maps.KTRSagaMapBlockerDefinition;

namespace Gildrun.Events;

// Remote values may lay the next event out in another way. One that can't be is reported, and the usual levels hold.
public partial class EventLevels
{
    const string OutOfRange = "Firebase: Remote Config parameter \"{0} : {1}\" is outside the range expected: [{2}, {3}].";
    const string NotAscending = "Firebase: Remote Config parameter \"{0} : {1}\" is invalid! Make sure these values are defined in unique ascending order.";
    const string BadgeInDecoration = "Firebase: Remote Config parameter \"{0} : {1}\"  was already assigned to one of the badges. Make sure all values only exist once";
    const string NoDistance = "Firebase: Remote Config parameter \"{0} : {1}\" is outside the range expected: -1 for no blocker or a value greater than 1.";
    protected const string NoExclusion = "Firebase: Remote Config parameter \"{0} : {1}\" is outside the range.";
    const string ExclusionEndsEarly = "Firebase: Remote Config parameter \"{0} : {1}\" invalid! Value must be greater than Start Level value: {2}.";
    const string BlockerOnBadge = "Firebase: Value for \"{0} : {1}\" was already assigned to one of the badges. Make sure all values only exist once.";
    const string BlockerOnDecoration = "Firebase: Value for \"{0} : {1}\"  was already assigned to one of the decorations. Make sure all values only exist once.";

    /// <param name="mostLevels">For more there are no tasks.</param>
    /// <param name="makeUsual">Makes the levels that hold without such values.</param>
    public static EventLevels ForNextEvent(FirebaseRemoteConfig values, int mostLevels, Func<EventLevels> makeUsual)
    {
        var levels = makeUsual();
        try
        {
            levels.Read(values, mostLevels);
        }
        catch (InvalidDataException exception)
        {
            KTRLogger.LogToCrashReporterCustomException(exception.Message);
            levels = makeUsual();
        }
        levels.DisableChallengeLevelsIfUnwanted(values);
        return levels;
    }

    /// <summary>They can be switched off from afar, in a running event, too.</summary>
    public void DisableChallengeLevelsIfUnwanted(FirebaseRemoteConfig values)
    {
        if (!values.GetRemoteConfigValueBool("saga_map_enable_challenge_levels", true)) challengeLevels = [];
    }

    /// <summary>Takes what the remote values say in place of the usual. Throws what is wrong with them.</summary>
    protected virtual void Read(FirebaseRemoteConfig values, int mostLevels)
    {
        numberOfNodes = ReadInRange(values, "saga_map_number_of_nodes", numberOfNodes, 1, mostLevels);
        badgeLevels = ReadLevels(badgeLevels, index => $"saga_map_badge_{index}_level", (key, usual) => ReadInRange(values, key, usual, 1, numberOfNodes));
        decorationLevels = ReadLevels(decorationLevels, index => $"saga_map_decoration_{index}_level", ReadDecoration);
        if (!ReadBlockerDistance(values, "saga_map_blocker_level_distance")) return;

        ReadExclusion(values);
        CheckBlockedLevels("saga_map_blocker_level_distance");

        int ReadDecoration(string key, int usual)
        {
            var level = ReadInRange(values, key, usual, 2, numberOfNodes - 1);
            return badgeLevels.Contains(level) ? throw Invalid(BadgeInDecoration, key, level) : level;
        }
    }

    /// <param name="keyOf">Told the place in the list, from 1 on.</param>
    /// <param name="read">Finds a level by its key, or the usual one.</param>
    protected static List<int> ReadLevels(List<int> usual, Func<int, string> keyOf, Func<string, int, int> read)
    {
        var levels = new List<int>();
        foreach (var (index, usualLevel) in usual.Index())
        {
            var key = keyOf(index + 1);
            var level = read(key, usualLevel);
            if (level <= levels.LastOrDefault()) throw Invalid(NotAscending, key, level);
            levels.Add(level);
        }
        return levels;
    }

    protected static int ReadInRange(FirebaseRemoteConfig values, string key, int usual, int least, int most, string message = OutOfRange) =>
        values.GetRemoteConfigValueInt(key, usual) is var value && value >= least && value <= most ? value : throw Invalid(message, key, value, least, most);

    /// <summary>False when there are no locks.</summary>
    protected bool ReadBlockerDistance(FirebaseRemoteConfig values, string key)
    {
        var distance = values.GetRemoteConfigValueInt(key, blockerDefinition.blockerLevelsDistance);
        blockerDefinition.blockerLevelsDistance = distance;
        if (distance == NoBlocker) return false;

        return distance >= 1 && distance < numberOfNodes ? true : throw Invalid(NoDistance, key, distance);
    }

    protected void CheckBlockedLevels(string distanceKey)
    {
        var blocked = blockerDefinition.GetBlockerLevelsForFiniteSagaMap(numberOfNodes);
        if (blocked.Intersect(badgeLevels).Any()) throw Invalid(BlockerOnBadge, distanceKey, blockerDefinition.blockerLevelsDistance);
        if (blocked.Intersect(decorationLevels).Any()) throw Invalid(BlockerOnDecoration, distanceKey, blockerDefinition.blockerLevelsDistance);
    }

    void ReadExclusion(FirebaseRemoteConfig values)
    {
        const string startKey = "saga_map_blocker_exclude_start_level", endKey = "saga_map_blocker_exclude_end_level";
        var (start, end) = (values.GetRemoteConfigValueInt(startKey, 0), values.GetRemoteConfigValueInt(endKey, 0));
        if ((start, end) == (0, 0)) return;

        if (start < 1 || start > numberOfNodes) throw Invalid(NoExclusion, startKey, start);
        if (end < 1 || end > numberOfNodes) throw Invalid(NoExclusion, endKey, end);
        if (end < start) throw Invalid(ExclusionEndsEarly, endKey, end, start);
        blockerDefinition.excludedBlockerLevels.Add(new(start, end));
    }

    static InvalidDataException Invalid(string message, params object[] values) => new(string.Format(message, values));
}
