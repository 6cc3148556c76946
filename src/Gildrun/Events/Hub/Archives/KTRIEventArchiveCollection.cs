namespace Gildrun.Events;

/// <summary>The past of an event.</summary>
public interface KTRIEventArchiveCollection
{
    /// <summary>A list of the caller's own, in the order of recording; so are the others.</summary>
    List<KTRIEventArchive> GetEventArchives();

    /// <summary>Those that began in the year of a date.</summary>
    List<KTRIEventArchive> GetEventArchivesForYear(DateTime date);

    /// <summary>Those that were on at a moment.</summary>
    List<KTRIEventArchive> GetEventArchivesForDate(DateTime date);
    int GetTotalNumCompletedEvents();
    DateTime GetOldestViewableYear(DateTime currentTime);
    DateTime GetNewestViewableYear(DateTime currentTime);
}
