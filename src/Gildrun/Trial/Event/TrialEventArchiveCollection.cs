/*
 * Supplies a new, empty TrialEventArchive whenever the base collection needs one.
 */
using Gildrun.Events;

namespace Gildrun.Trial;

sealed class TrialEventArchiveCollection(string prefix) : KTREventArchiveCollection<TrialEventArchive, TrialEventInstance>(prefix)
{
    public override TrialEventArchive CreatEventArchive() => new();
}
