namespace Gildrun.Platform;

/// <summary>Lets players say who they are with their Google account.</summary>
public interface IGoogleSignIn
{
    /// <param name="done">The answer, which may come from any thread, or never.</param>
    void SignIn(string webClientId, bool silently, Action<GoogleAnswer> done);
    void SignOut();
}
