using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>What one run of the game leaves for the loading screen of the next: other games to tell of while the player waits.</summary>
public static class KTRLoadingCPXDataStoreAccess
{
    const string LOADING_CPX_IS_ALLOWED_FOR_THIS_CLIENT = "ZADAZIR_LoadingScreenCPXIsAllowed";
    const string LOADING_CPX_BURST_DATA_LIST = "ZADAZIR_LoadingScreenCPXCurrentBurstList";

    public sealed record BurstContainer(string hostAppTitle, DateTime freshInstall, BurstData[] currentBursts);

    /// <param name="iconPath">A picture on this disk.</param>
    public sealed record BurstData(string burstAppTitle, DateTime dateStart, DateTime dateEnd, string iconPath, string androidBundleId);

    public static bool GetIsAllowed() => Preferences.GetInt(LOADING_CPX_IS_ALLOWED_FOR_THIS_CLIENT) == 1;

    public static void SetIsAllowed(bool isAllowed)
    {
        if (isAllowed) Preferences.Set(LOADING_CPX_IS_ALLOWED_FOR_THIS_CLIENT, 1);
        else if (Preferences.Has(LOADING_CPX_IS_ALLOWED_FOR_THIS_CLIENT)) Preferences.Delete(LOADING_CPX_IS_ALLOWED_FOR_THIS_CLIENT);
    }

    public static void SetCurrentBursts(BurstContainer bursts) => Preferences.Set(LOADING_CPX_BURST_DATA_LIST, JsonSerializer.Serialize(bursts));

    public static BurstContainer? GetCurrentBursts()
    {
        try
        {
            return Preferences.GetText(LOADING_CPX_BURST_DATA_LIST) is { Length: > 0 } text ? JsonSerializer.Deserialize<BurstContainer>(text) : null;
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    /// <summary>The one that has been on for longest. A player who has just come hears of this game first.</summary>
    public static BurstData? FindMostRelevantBurst(BurstContainer bursts, DateTime now) => (now - bursts.freshInstall).TotalDays < 1 ? null
        : bursts.currentBursts
            .Where(burst => burst.dateStart <= now && now < burst.dateEnd)
            .MinBy(static burst => burst.dateStart) is { burstAppTitle: not "" } burst && !KTRUtil.ApplicationInstalled(burst.androidBundleId) ? burst : null;
}
