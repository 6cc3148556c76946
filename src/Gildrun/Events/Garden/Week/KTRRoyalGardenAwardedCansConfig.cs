namespace Gildrun.Events;

/// <summary>How many watering cans there are, unless the remote configuration says otherwise.</summary>
static class KTRRoyalGardenAwardedCansConfig
{
    /// <summary>With which a week begins.</summary>
    public const int startingWateringCans = 5;

    public const int wateringCansAwardedGameWin = 4;

    /// <summary>For the deal of a day.</summary>
    public const int wateringCansAwardedDCWin = 6;
}
