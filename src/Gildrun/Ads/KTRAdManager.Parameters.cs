using System.Globalization;
using System.Text.Json;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Platform;

namespace Gildrun.Ads;

// The parameters that come with the ad library. They tune features of all kinds.
public partial class KTRAdManager
{
    readonly List<Action> onAdParamsReadyCB = [];

    public bool adParamsReceived { get; private set; }

    /// <summary>Runs the callback at once when the parameters are there, else once they come.</summary>
    public void RegisterOnAdParamsReadyCB(Action callback)
    {
        if (adParamsReceived)
        {
            callback();
            return;
        }
        onAdParamsReadyCB.Remove(callback);
        onAdParamsReadyCB.Add(callback);
    }

    public bool GetAdParamBool(string key, bool fallback) => adLibrary?.getAdparamBool(key, fallback) ?? fallback;
    public int GetAdParamInt(string key, int fallback) => adLibrary?.getAdparamInt(key, fallback) ?? fallback;
    public string GetAdParamString(string key, string fallback) => adLibrary?.getAdparamString(key, fallback) ?? fallback;

    /// <summary>A list of texts: {"arraydata":["a","b"]}. Without one it is empty.</summary>
    public string[] GetAdParamArray(string key)
    {
        if (GetAdParamString(key, "") is not { Length: > 0 } text) return [];

        try
        {
            if (Json.Read(text) is Dictionary<string, object?> read && read.GetValueOrDefault("arraydata") is List<object?> entries) return [.. entries.OfType<string>()];
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
        }
        return [];
    }

    void TakeAdParams(Vantrel sender)
    {
        // A late answer of a library that was replaced: those who wait want the parameters of the new one.
        if (sender != adLibrary) return;

        adParamsReceived = true;
        minAdTimeAfterRV = GetAdParamInt(MIN_TIME_KEY, minAdTimeAfterRV);
        Action[] waiting = [.. onAdParamsReadyCB];
        onAdParamsReadyCB.Clear();
        foreach (var callback in waiting) callback.InvokeNullCheck();

        if (isNativeAdWanted) RequestNativeAd();
        var seconds = (KTRDateTime.Now - timeAtInitializeStart).TotalSeconds.ToString(CultureInfo.InvariantCulture);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.AD_PARAMS_LOADED, "adParamsLoadTimeSeconds", seconds);
    }
}
