namespace Gildrun.Online;

/// <summary>An account by which the game's server knows the player, on whatever computer.</summary>
/// <param name="provider">One of the names in <see cref="KTRAuthenticationManager"/>.</param>
public sealed record ProviderIdentity(string provider, string identityToken, string accessToken = "", string refreshToken = "", string userId = "")
{
    /// <summary>As requests name it.</summary>
    public Dictionary<string, object?> GetProviderDataDict()
    {
        var entry = new Dictionary<string, object?> { ["ProviderType"] = provider, ["ProviderIdentityToken"] = identityToken };
        if (accessToken != "") entry["ProviderAccessToken"] = accessToken;
        if (refreshToken != "") entry["ProviderRefreshToken"] = refreshToken;
        entry["RemoteAuth"] = accessToken != "" && refreshToken != "";
        return entry;
    }
}
