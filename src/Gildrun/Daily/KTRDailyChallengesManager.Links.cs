/*
 * Brings a link to the daily challenge calendar. OnCreated registers the manager for notification
 * links under the reminder flag, and AttemptHandleLink answers a pending link with a status.
 * ReadDay runs first and gives null for a date it can't use, so a bad date costs the link its day
 * but does not stop it.
 */
using System.Globalization;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Daily;

// A reminder leads to the calendar, and so does a link, which can name a day.
public sealed partial class KTRDailyChallengesManager : KTRILinkHandler
{
    const string LinkEntryPoint = "DCDeepLink";

    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        var day = ReadDay(pendingLink.handledValue);
        var hud = UIManager.instance;
        if (hud.GetTopmostUI() is KTRDailyChallengesController calendar)
        {
            if (day is { } wanted) calendar.SelectDay(wanted);
            return LinkStatus.Cancel;
        }
        // With no screen on top, or only the play menu, the link goes on; anything else makes it
        // wait.
        if (hud.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;

        hud.DismissPlayMenu();
        hud.ShowDailyChallengesUI(pendingLink.queryParameters.ContainsKey(LAUNCH_URL_KEY) ? LinkEntryPoint : null, day);
        return LinkStatus.Handle;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        KTRLinkManager.instance.RegisterScreenLink(this, LinkType.Notification, NOTIFICATION_FLAG);
    }

    /// <summary>Null when none is named, or one that can't be played.</summary>
    DateTime? ReadDay(string? text)
    {
        if (string.IsNullOrEmpty(text)) return null;
        // "03-09-2025" is 9 March in any culture. "3-9-2025" does not fit the format and is
        // logged, while a well-formed day that can't be played gives null without a log.
        if (DateTime.TryParseExact(text, "MM-dd-yyyy", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) return CanPlayChallenge(day, now) ? day : null;

        KTRLogger.LogErrorFormat("Failed to parse date \"{0}\" from Daily Challenge deep link", text);
        return null;
    }
}
