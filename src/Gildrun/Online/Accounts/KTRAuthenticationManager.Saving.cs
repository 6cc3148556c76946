/*
 * Stores and restores the player's ID, their sign-in history and their Google and Apple accounts.
 * Tokens go through LocalSecrets.Hide when written and Reveal when read, while IDs and provider
 * names are written as they are. Save and Load build their keys from the same prefixes and
 * suffixes, so a change to one needs the same change in the other.
 */
using Gildrun.Core;

namespace Gildrun.Online;

// What proves who the player is can be read on this computer alone: a copy of the save, in the cloud or elsewhere, signs nobody in.
public sealed partial class KTRAuthenticationManager
{
    const string Prefix = "AuthManager";
    const string PlayerKey = Prefix + "CurrGamePlayerID";
    const string LastTokenKey = Prefix + "LastProviderIdentityToken";
    const string LastProviderKey = Prefix + "LastProviderType";
    const string EverSignedInKey = Prefix + "EverSignedIn";
    const string SignOutKey = Prefix + "TimeLastSignOut";
    /// <summary>
    /// Stands before the suffixes of Save and Load, as in "AuthManagerGoogleIdentityToken". With
    /// another text here, accounts saved earlier would no longer be found.
    /// </summary>
    const string GooglePrefix = Prefix + "Google";
    const string ApplePrefix = Prefix + "Apple";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(PlayerKey, currGamePlayerID);
        writer.SetString(LastTokenKey, LocalSecrets.Hide(lastProvider?.identityToken ?? ""));
        writer.SetString(LastProviderKey, lastProvider?.provider ?? "");
        writer.SetBool(EverSignedInKey, hasEverSignedIn);
        writer.SetDateTime(SignOutKey, timeOfSignOut);
        Save(writer, GooglePrefix, google);
        Save(writer, ApplePrefix, apple);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        // The server may know the player by another one, and says so.
        currGamePlayerID = reader.GetString(PlayerKey, null) is { Length: > 0 } player ? player : Guid.NewGuid().ToString();
        hasEverSignedIn = reader.GetBool(EverSignedInKey, false);
        timeOfSignOut = reader.GetDateTime(SignOutKey, KTRDateTime.Now);
        google = Load(reader, GooglePrefix, PROVIDER_GOOGLE_KEY);
        // Apple counts only with all three tokens, the same rule as in ReadApple; for Google the
        // identity token is enough.
        apple = Load(reader, ApplePrefix, PROVIDER_APPLE_KEY) is { accessToken: not "", refreshToken: not "" } whole ? whole : null;
        // Comes back with its provider and identity token alone, since SaveMyData writes nothing
        // else of it.
        lastProvider = Read(reader, LastTokenKey) is { Length: > 0 } token ? new(reader.GetString(LastProviderKey, "")!, token) : null;
    }

    /// <summary>
    /// Without an account all four keys are still written, as blanks, so that values stored under
    /// them earlier don't bring back an account that is gone.
    /// </summary>
    static void Save(KTRIStorageWriter writer, string prefix, ProviderIdentity? identity)
    {
        writer.SetString(prefix + "UserId", identity?.userId ?? "");
        writer.SetString(prefix + "IdentityToken", LocalSecrets.Hide(identity?.identityToken ?? ""));
        writer.SetString(prefix + "AccessToken", LocalSecrets.Hide(identity?.accessToken ?? ""));
        writer.SetString(prefix + "RefreshToken", LocalSecrets.Hide(identity?.refreshToken ?? ""));
    }

    /// <summary>
    /// The identity token decides: if it reads as empty the result is null, whatever the other keys
    /// hold.
    /// </summary>
    static ProviderIdentity? Load(KTRIStorageReader reader, string prefix, string provider) => Read(reader, prefix + "IdentityToken") is { Length: > 0 } token
        ? new(provider, token, Read(reader, prefix + "AccessToken"), Read(reader, prefix + "RefreshToken"), reader.GetString(prefix + "UserId", "")!)
        : null;

    static string Read(KTRIStorageReader reader, string key) => LocalSecrets.Reveal(reader.GetString(key, "")!);
}
