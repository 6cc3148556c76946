/*
 * Opens the help desk's pages with fresh facts about the game attached, and turns the events it
 * raises into badges, callbacks and a notification offer. Requests go out through IHelpDesk, and
 * answers come back through its Happened event, which is moved to the main thread before
 * HandleHelpshiftEvent sorts it by name. An unread count is therefore never returned directly:
 * callers leave a callback that waits for the next count to arrive.
 */
using System.Globalization;
using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Engagement;

/// <summary>Leads players to a help desk, and tells them when it has answered.</summary>
public sealed class KTRHelpshiftProvider
{
    /// <summary>
    /// From Android API level 33 on, an app needs the player's permission at run time to post
    /// notifications.
    /// </summary>
    const int FirstApiLevelThatAsks = 33;

    readonly IHelpDesk helpDesk;
    readonly GildrunServiceDataCenter serviceDataCenter = new();
    /// <summary>
    /// Collects the callbacks of all requests still open; one arriving count answers them together.
    /// </summary>
    Action<int>? onNotificationCountFetched;
    int currentMessageCount;
    bool hasStartedConversation;

    public KTRHelpshiftProvider(IHelpDesk helpDesk)
    {
        this.helpDesk = helpDesk;
        // The handlers touch the interface and unguarded fields, so they must run on the main
        // thread, whichever thread raises the event.
        helpDesk.Happened += (name, details) => KTRThreadManager.ExecuteOnMainThread(() => HandleHelpshiftEvent(name, details));
    }

    public void ShowFaqs()
    {
        ReportClick("HelpshiftFAQ");
        helpDesk.ShowFaqs(GetCustomMetaData());
    }

    public void ShowFaqSection(string section) => helpDesk.ShowFaqSection(section, GetCustomMetaData());
    public void ShowFaqPage(string publishID) => helpDesk.ShowFaq(publishID, GetCustomMetaData());

    public void ContactUs()
    {
        ReportClick("HelpshiftContactUs");
        helpDesk.ShowConversation(GetCustomMetaData());
    }

    /// <summary>Asks how many answers the player has not read. Each caller is told once.</summary>
    public void GetUnreadMessagesCount(Action<int>? argOnFetched = null)
    {
        onNotificationCountFetched += argOnFetched;
        helpDesk.RequestUnreadMessageCount();
    }

    Dictionary<string, object> GetCustomMetaData() => new()
    {
        ["enableInAppNotification"] = true,
        ["enableContactUs"] = "ALWAYS",
        ["customMetadata"] = serviceDataCenter.RetrieveHelpshiftData(),
    };

    void HandleHelpshiftEvent(string eventName, IReadOnlyDictionary<string, object?> details)
    {
        switch (eventName)
        {
            case "receivedUnreadMessageCount":
                // The count passes through text, so a number and a string are read alike; a
                // missing entry becomes empty text.
                TakeUnreadMessagesCount(Convert.ToString(details.GetValueOrDefault("count"), CultureInfo.InvariantCulture).ToInt32(0));
                break;
            case "conversationStart":
                hasStartedConversation = true;
                break;
            case "helpshiftSessionStarted":
                UIManager.instance.UpdateCustomerServiceBadging(show: false);
                break;
            // Without a conversation in this session the guard fails and no case applies. Clearing
            // the flag keeps a later visit that only reads FAQs from bringing the offer again.
            case "helpshiftSessionEnded" when hasStartedConversation:
                hasStartedConversation = false;
                if (KTRUtil.GetAndroidSDKVersion() >= FirstApiLevelThatAsks) OfferNotifications();
                break;
        }
    }

    void TakeUnreadMessagesCount(int count)
    {
        // Emptied before the call, so that a callback which asks again is kept for the next answer
        // and not wiped out.
        var waiting = onNotificationCountFetched;
        onNotificationCountFetched = null;
        waiting.InvokeNullCheck(count);
        // The mark that the player has removed comes back only with a new answer.
        if (count > 0 && count != currentMessageCount) UIManager.instance.UpdateCustomerServiceBadging(show: true);
        // Stored even when it is 0: counts of 2, 2, 0, 2 show the badge at the first and the last.
        currentMessageCount = count;
    }

    static void OfferNotifications() => UIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.ALLOW_NOTIFICATIONS_TITLE)
        .SetMainText(LocKey.KTR.SUPPORT_ALLOW_NOTIFICATIONS_MESSAGE)
        .SetImage(MessageBoxImages.AppIcon)
        .SetButton1(LocKey.KTR.NO_THANKS)
        .SetButton2(LocKey.KTR.YES, static () => KTRNotificationManager.instance.RefreshLocalNotifications())
        .Show();

    static void ReportClick(string type) =>
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SUPPORT_CLICK, "Type", type);
}
