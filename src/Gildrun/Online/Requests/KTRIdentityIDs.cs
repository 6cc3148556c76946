namespace Gildrun.Online;

/// <summary>By what the services know this game. Only the secret key never leaves the machine.</summary>
public sealed record KTRIdentityIDs(string appID, string semanticVersion, string appSharedKey, string secretKey);
