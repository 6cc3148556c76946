namespace Gildrun.Events;

/// <summary>The manager of an event with levels, as these know it.</summary>
interface IJourneyOwner
{
    /// <summary>Null while there is none.</summary>
    KTRHolidayEventInstance? activeEvent { get; }

    /// <summary>Stands before the names under which the event's windows are reported.</summary>
    string popupPrefix { get; }

    /// <summary>When a lock that closes now opens again.</summary>
    DateTime GetNextUnblockTime();

    void OnLevelDealt();

    /// <summary>A level was won, and counts.</summary>
    void OnLevelWon();

    /// <summary>The event was over before its map could show the last win.</summary>
    void ShowEndOfEvent();

    /// <summary>The player has earned something to keep.</summary>
    void AttemptToShowCloudSavePopup();
}
