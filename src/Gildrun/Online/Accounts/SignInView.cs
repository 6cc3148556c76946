/*
 * Lays out the sign-in popup and puts its text and buttons into the fields that the controller
 * then connects and refreshes.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>What an account is good for, and a button for each kind of it.</summary>
static class SignInView
{
    public static readonly Template<KTRQVCloudSaveSignInPopupElements> Any = Template.For<KTRQVCloudSaveSignInPopupElements>("Sign in", Build);

    static void Build(KTRQVCloudSaveSignInPopupElements popup)
    {
        var panel = popup.AddPanel(LocKey.KTR.CLOUD_SAVE_SAVE_AND_LOAD, medallion: Resources.Load<Sprite>("Images/Message Box Images/img_messagebox_cloudsave"));
        // Stays empty until RefreshViews picks the text for a player who is signed in or out.
        popup.bodyText = panel.AddBody("");
        var buttons = panel.AddColumn(Style.Gap);
        // All four service buttons are built here, and RefreshViews hides those that don't fit the
        // login state.
        popup.googleSignInButton = buttons.AddButton(ButtonStyle.Blue, SignInWith(LocKey.KTR.GOOGLE));
        popup.appleSignInButton = buttons.AddButton(ButtonStyle.Blue, SignInWith(LocKey.KTR.APPLE));
        popup.googleSignOutButton = buttons.AddButton(ButtonStyle.Blue, LocKey.KTR.CLOUD_SAVE_SIGN_OUT_GOOGLE);
        popup.appleSignOutButton = buttons.AddButton(ButtonStyle.Blue, LocKey.KTR.CLOUD_SAVE_SIGN_OUT_APPLE);
        popup.quitButton = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.MAYBE_LATER);
    }

    /// <summary>
    /// The service's name is translated first and then passed into the translated phrase, so each
    /// language can place it where it belongs.
    /// </summary>
    static string SignInWith(LocKey.KTR provider) => KTRLocalization.Get(LocKey.KTR.CLOUD_SAVE_SIGN_IN_WITH, KTRLocalization.Get(provider));
}
