using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>All our other games. So far there is none.</summary>
static class KTRCrossPromoGameList
{
    static readonly (string AppName, string AndroidPackageName)[] allGames = [];

    /// <summary>The one that has another name in Japan. So far there is none.</summary>
    public static (string AndroidPackageName, string Name, string NameInJapan)? numberPuzzle { get; set; }

    /// <summary>Tells once in a run which of them the player has.</summary>
    public static void SendInstalledGameCheckEvent()
    {
        var installed = allGames.Where(static game => KTRUtil.ApplicationInstalled(game.AndroidPackageName)).Select(static game => game.AppName.ToLowerInvariant());
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, "InstalledGameCheck",
            installed.DefaultIfEmpty("nogames").ToDictionary(static name => "parameter_" + name, static _ => "Yes"));
    }
}
