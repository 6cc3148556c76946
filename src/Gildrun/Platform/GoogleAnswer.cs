namespace Gildrun.Platform;

/// <summary>What Google says of the player, or why it says nothing.</summary>
/// <param name="IdentityToken">A web token that names the account.</param>
public sealed record GoogleAnswer(bool IsSignedIn, string? UserId = null, string? IdentityToken = null, string? FailureReason = null);
