/*
 * Creates the archives of the memory events and adds up their mini games; without archives the sum
 * is 0.
 */
namespace Gildrun.Events;

public sealed class KTRBrainTrainingEventArchiveCollection(string prefix)
    : KTREventArchiveCollection<KTRBrainTrainingEventArchive, KTRBrainTrainingEventInstance>(prefix)
{
    public int GetNumMiniGamesCompleted() => eventArchives.Sum(static archive => archive.miniGamesCompleted);

    public override KTRBrainTrainingEventArchive CreatEventArchive() => new();
}
