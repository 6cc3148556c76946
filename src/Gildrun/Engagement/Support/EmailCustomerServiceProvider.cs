/*
 * Opens the player's mail program with a letter that has room for the question above the facts
 * about the game. It tries three ways in turn: the facts within the letter, then a text file that
 * the letter asks the player to attach, and at last a message box that shows the address.
 */
using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Engagement;

/// <summary>Lets players write to support with their own mail program, and see what they send.</summary>
public sealed class EmailCustomerServiceProvider
{
    // The player writes above the facts, and can take out any of them.
    const string RoomForQuestion = "My problem/comment is:\n\n\n\n";

    readonly GildrunServiceDataCenter serviceDataCenter = new();

    static string FactsFile => Path.Combine(Folders.Documents, $"{Device.ProductName} support.txt");

    public void ContactUs()
    {
        var address = Contacts.SupportMail ?? "";
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SUPPORT_CLICK, "Type", "EMail");
        var facts = serviceDataCenter.RetrieveEmailData();
        // Windows refuses links of more than some 2000 letters.
        if (Open(facts)) return;
        // The file replaces the one from an earlier request. If it can't be written, the message
        // box follows directly.
        if (TryWriteFile(facts))
        {
            if (Open($"Please attach this file, which tells about your game:\n{FactsFile}\n")) return;
            // No letter mentions the file now, so it goes; after a successful opening it must stay
            // for the player to attach.
            File.Delete(FactsFile);
        }

        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING_TITLE)
            .SetMainText($"{KTRLocalization.Get(LocKey.KTR.HELPSHIFT_INACTIVE_WARNING)}\n{address}")
            .SetImage(MessageBoxImages.Warning)
            .SetButton2(LocKey.KTR.OK)
            .Show();

        bool Open(string text) => KTRUtil.OpenEmail(address, $"{Device.ProductName} Support", RoomForQuestion + text);
    }

    static bool TryWriteFile(string facts)
    {
        try
        {
            Directory.CreateDirectory(Folders.Documents);
            File.WriteAllText(FactsFile, facts);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A full disk or a forbidden folder ends here as false, so that the player still gets
            // the address.
            KTRLogger.LogException(exception);
            return false;
        }
    }
}
