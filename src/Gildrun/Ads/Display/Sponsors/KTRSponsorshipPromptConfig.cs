namespace Gildrun.Ads;

/// <summary>What a sponsor says at a start of the game, once.</summary>
/// <param name="ID">Names its parameters, and what is kept and reported of it.</param>
/// <param name="CTAButtonURL">Empty when the button leads nowhere.</param>
public sealed record KTRSponsorshipPromptConfig(string ID, string sponsorshipName, AdCard card, string CTAButtonURL = "");
