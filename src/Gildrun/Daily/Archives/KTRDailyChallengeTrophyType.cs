namespace Gildrun.Daily;

/// <summary>The trophy of a month, from lowest to highest.</summary>
public enum KTRDailyChallengeTrophyType { None, Bronze, Silver, Gold }
