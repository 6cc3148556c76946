namespace Gildrun.Core;

// Pages that ship with the game and open in the browser.
public abstract partial class KTRGameManagerBase
{
    public static void ShowPrivacyPolicy() => OpenPage("privacy");
    public static void ShowDrellwickTermsOfService() => OpenPage("terms");

    static void OpenPage(string name)
    {
        if (!App.OpenFile(Path.Combine(Resources.Root, "Pages", $"{name}.html"))) KTRLogger.LogErrorFormat("The page \"{0}\" can't be opened", name);
    }
}
