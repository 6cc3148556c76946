namespace Gildrun.Online;

/// <summary>What the player may read before agreeing, and at any time later. In English everywhere.</summary>
public static class LegalPages
{
    public static string TermsOfService => Load("terms");
    public static string PrivacyPolicy => Load("privacy").Replace("{folder}", Folders.Data);

    static string Load(string name) => Resources.Load<string>($"Pages/{name}")!.TrimEnd();
}
