using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Screens;

namespace Gildrun.Game;

public sealed partial class GameManager
{
    readonly EmailCustomerServiceProvider emailCustomerServiceManager = new();

    /// <summary>None is connected, so players write a mail.</summary>
    public KTRHelpshiftProvider? helpshiftProvider { get; set; }

    /// <summary>How players reach us; null while there is no way.</summary>
    public Action? WayToSupport => helpshiftProvider is not null ? ShowHelpshiftFromSettings : Contacts.SupportMail is not null ? emailCustomerServiceManager.ContactUs : null;

    // Whoever has got an answer wants to read it, and others may find one among the common questions.
    void ShowHelpshiftFromSettings() => helpshiftProvider!.GetUnreadMessagesCount(count =>
    {
        if (count > 0) helpshiftProvider.ContactUs();
        else helpshiftProvider.ShowFaqs();
        UIManager.instance.UpdateCustomerServiceBadging(show: false);
    });
}
