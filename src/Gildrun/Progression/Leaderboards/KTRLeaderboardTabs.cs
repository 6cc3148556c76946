using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>Which boards the player looked at last.</summary>
public sealed class KTRLeaderboardTabs : KTRISaveable
{
    /// <summary>The best scores come first.</summary>
    public int winningDeal { get; set; } = 1;

    /// <summary>Of the player's own games.</summary>
    public int local { get; set; }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        winningDeal = Math.Clamp(kept.Keep("LastWinningDealLeaderboardTabShown", winningDeal, 1), 0, 2);
        local = Math.Clamp(kept.Keep("LastLocalLeaderboardTabShown", local), 0, 2);
    }
}
