/*
 * Writes full records for past weeks when a signed link asks for it. The signature is checked
 * first, then the number is read, and the weeks are filled in backwards from the one before the
 * present week. The records go through SetDataForWeek, so a badge that is already there is not
 * lowered.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRWeeklyEventsManager
{
    // Shared with whoever writes the links.
    const string RESTORE_MD5_SALT = "w8Kd3xNq6Rb1Zt";

    // There were no weeks before.
    static readonly DateTime dateFeatureIntroduced = new(KTRHolidayEventsManager.FirstYear, 1, 1);

    /// <summary>Support gives back badges that were lost, those of the last weeks.</summary>
    public void AttemptBadgeCollectionRestoreFromUrl(string argRestoreParam, string argRestoreHash)
    {
        if (!IsFeatureEnabled() || !KTRUtil.IsSigned(argRestoreParam, argRestoreHash, RESTORE_MD5_SALT,
            "Weekly events badge collection restore hash code does not match. Param = {0}, restore hash = {1}.")) return;

        // Text that is no number becomes -1 and ends in the same error as zero or a negative
        // count.
        var count = int.TryParse(argRestoreParam, CultureInfo.InvariantCulture, out var number) ? number : -1;
        if (count <= 0)
        {
            KTRLogger.LogErrorFormat("Skipping Badge Restore: Number of badges to restore is out of range. Restore badges = {0}.", count);
            return;
        }
        var levels = GetLevelsForNextEvent();
        var start = activeEvent!.GetEventStartTime() - week;
        // A count of 3 fills the three weeks before the present one, unless the first possible
        // date stops it sooner. Each end lies a second before the next start, because the
        // archive's lookup includes both ends and would otherwise find two weeks for one date.
        for (; count > 0 && start >= dateFeatureIntroduced; count--, start -= week)
            archives.SetDataForWeek(new()
            {
                definitionId = GetWeekIndexForDate(start),
                startDate = start,
                endDate = (start + week).AddSeconds(-1),
                badgeEarnedStatus = (KTRWeeklyEventBadgeStatus)levels.badgeLevels.Count,
                dealsCompleted = levels.numberOfNodes,
                hasBeenCompleted = true,
            });
    }
}
