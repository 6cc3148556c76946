using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>The accounts with which the player can sign in, or out.</summary>
public sealed class KTRQVCloudSaveSignInPopupElements : PanelElements
{
    public Label bodyText = null!;
    public KTRTMPButton googleSignInButton = null!, googleSignOutButton = null!;
    public KTRTMPButton appleSignInButton = null!, appleSignOutButton = null!;
    public KTRTMPButton quitButton = null!;
}
