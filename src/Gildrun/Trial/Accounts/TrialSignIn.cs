/*
 * Answers the game's sign-in requests with a menu in which whoever tries the game picks a name, a
 * refusal or silence. Both services go through Ask. Google's answer goes straight to the callback
 * it was given, while Apple's comes back later as a deep link, after OpenApplePage has already
 * returned true.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Stands in for both services with which players sign in: whoever tries the game says what they answer.</summary>
sealed class TrialSignIn : IGoogleSignIn
{
    static readonly string[] players = ["Ada", "Ben"];

    public void SignIn(string webClientId, bool silently, Action<GoogleAnswer> done) => Ask("Google",
        name => done(new(true, name, KTRUtil.GenerateRandomJwt($"{name}@google"))),
        () => done(new(false, FailureReason: "Google says no")));

    public void SignOut() { }

    /// <summary>Takes the page that a browser would open, and comes back with a link.</summary>
    public bool OpenApplePage(string page)
    {
        // Read from the page's address before the menu opens, since Return puts the same state
        // into the link, whether the answer is a name or a refusal.
        var state = KTRLinkManager.ParseUrlQueryString(page)["state"];
        Ask("Apple",
            name => Return($"identity_token={name}-apple&access_token=a&refresh_token=r"),
            () => Return("code=refused"));
        return true;

        void Return(string answer) => KTRGameManagerBase.instance.OnDeepLinkActivated($"gildrun://launch?applecallback=1&state={state}&{answer}");
    }

    static void Ask(string service, Action<string> yes, Action no)
    {
        // Declared before it is made because the rows' handlers capture it. They read it only when
        // a row is selected, and by then it is assigned. The answer runs once the menu has been
        // dismissed, so whatever it shows doesn't meet the menu on screen.
        KTRListViewController? menu = null;
        menu = KTRUIManager.instance.CreateSettingsMenu(KTRLocalization.Get(LocKey.KTR.CLOUD_SAVE_SIGN_IN_WITH, service),
        [
            .. players.Select(name => Row(name, Icons.Person, () => yes(name))),
            Row("No", Icons.Close, no),
            Row("No answer", Icons.Clock, static () => { }),
        ], "Trial");
        KTRUIManager.instance.ShowView(menu);

        KTRListViewEntryModelLink Row(string text, Sprite icon, Action answer) => new()
        {
            name = text, icon = icon, onSelected = () => KTRUIManager.instance.DismissView(menu!, onComplete: answer),
        };
    }
}
