namespace Gildrun.Events;

public sealed partial class KTRHolidayEventsManager
{
    bool AttemptToShowEventExpiredPrompt() => false;
}
