/*
 * Decides whether the play menu invites the player to sign in, and builds the button whose press
 * opens the sign-in popup or tells that the network is missing.
 */
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>Invites players without an account, for some days, to keep their progress online.</summary>
public static class KTRQVCloudSavePlayMenuButton
{
    const int NUM_DAYS_TO_SHOW_BUTTON = 3;

    /// <summary>
    /// Days counts whole days, so 2 days and 23 hours still pass as 2, and the button goes at 3
    /// days. Without a manager the pattern fails before the account is asked.
    /// </summary>
    public static bool shouldDisplay =>
        KTRCloudSaveClientQVCloud.IsFeatureAvailable() && KTRAuthenticationManager.instance.OrNull() is { } account
        && !account.IsLoggedIn() && account.GetTimeWithoutSignIn().Days < NUM_DAYS_TO_SHOW_BUTTON;

    /// <summary>Stands below the choices while it is due.</summary>
    public static SceneObject AttachTo(SceneObject choices)
    {
        var button = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Cloud, LocKey.KTR.CLOUD_SAVE_SAVE_AND_LOAD, LocKey.KTR.CLOUD_SAVE_PLAY_MENU_BUTTON_BODY_TEXT);
        button.Clicked.Add(static () =>
        {
            if (KTRAuthenticationManager.instance.IsServerReachable()) UIManager.instance.ShowCloudSavePopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_PLAY_MENU);
            else UIManager.instance.ShowNetworkNotAvailableMessageBox();
        });
        return button.Object;
    }
}
