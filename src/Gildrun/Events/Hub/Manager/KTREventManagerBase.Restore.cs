using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

// Support gives back badges that were lost.
public abstract partial class KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive> : KTRIMultiRestoreHandler
{
    /// <summary>Under this key a link names the number of weeks.</summary>
    protected abstract string MULTI_RESTORE_KEY { get; }

    /// <summary>No earlier occurrence is given back.</summary>
    protected abstract DateTime dateFeatureIntroduced { get; }

    public virtual bool HandleMultiRestoreParameters(IReadOnlyDictionary<string, string> parameters)
    {
        if (!parameters.TryGetValue(MULTI_RESTORE_KEY, out var text)) return false;

        if (!int.TryParse(text, CultureInfo.InvariantCulture, out var weeks))
        {
            KTRLogger.LogError("Skipping Reward Collection Restore: Number of weeks to restore is not an integer");
            return false;
        }
        if (weeks <= 0)
        {
            KTRLogger.LogErrorFormat("Skipping Reward Collection Restore: Number of reward collection weeks to restore is out of range. Restore weeks = {0}.", weeks);
            return false;
        }
        RestoreEventWeeks(weeks);
        return true;
    }

    /// <summary>Records finished occurrences one after another, back from the last that is over, or from some before it.</summary>
    public void RestoreEventWeeks(int weeks, int weeksToOffset = 0)
    {
        var start = GetNextRefreshDate(clock.latestDateTimeEver - eventDuration - eventInterval) - weeksToOffset * eventInterval;
        for (; weeks > 0 && start >= dateFeatureIntroduced && MakeEvent(start) is { } restored; weeks--, weeksToOffset++, start -= eventInterval)
        {
            CompleteRestoredEvent(restored);
            RecordEventArchive(restored);
        }
        if (weeks > 0) RestoreEarlierWeeks(weeks, weeksToOffset);
    }

    /// <summary>For an event that took the place of another one: so many weeks are left, from so many before the present one.</summary>
    protected virtual void RestoreEarlierWeeks(int weeks, int weeksToOffset) { }

    /// <summary>Gives an occurrence all that can be earned in it.</summary>
    protected abstract void CompleteRestoredEvent(TEventInstance restored);
}
