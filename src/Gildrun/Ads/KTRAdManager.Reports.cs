/*
 * Turns the library's report on an advert into events for TreasureData, AppsFlyer and Firebase.
 * InitializeAds hooks OnLogAdData to the library; it flattens the JSON into parameters and calls
 * LogAdData, which logs them and passes them to LogAdRevData for the type and the revenue. The try
 * in OnLogAdData spans this whole path, so an exception in an override of LogAdData also ends as
 * an AD_LOG_FAILED event.
 */
using System.Globalization;
using Gildrun.Engagement;
using Gildrun.Platform;

namespace Gildrun.Ads;

// What the library tells of each advert, passed on to those who count adverts and what they earn.
public partial class KTRAdManager
{
    /// <summary>
    /// Fixed for reading and writing, so that "1.5" stays one and a half on a device whose own
    /// culture uses a decimal comma.
    /// </summary>
    static readonly CultureInfo american = CultureInfo.GetCultureInfo("en-US");

    /// <summary>A game may add what it knows of the moment.</summary>
    protected virtual void LogAdData(string eventName, Dictionary<string, string> parameters)
    {
        // Only this event gets the substitute name. LogAdRevData receives the name as it came, and
        // an empty one counts there as "INT".
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, eventName.Length > 0 ? eventName : KTRAnalyticsKeys.AD_DATA, parameters);
        LogAdRevData(eventName, parameters);
    }

    /// <summary>The report is a list: {"eventdata":[{"key":"price","value":"1.5"}]}.</summary>
    void OnLogAdData(string json)
    {
        try
        {
            if (Json.Read(json) is not Dictionary<string, object?> report || report.GetValueOrDefault("eventdata") is not List<object?> entries) return;

            var eventName = "";
            var parameters = new Dictionary<string, string>();
            foreach (var entry in entries.OfType<Dictionary<string, object?>>())
            {
                // Only text counts as a value: an entry whose value is a bare number is skipped,
                // and the rest of the report still goes out.
                if (entry.GetValueOrDefault("key") is not string { Length: > 0 } key || entry.GetValueOrDefault("value") is not string value) continue;

                // Lower case makes the keys match the lookups below: "PlacementId" becomes
                // "parameter_placementid". When a key comes twice, the later value stays.
                if (key == "td_session_event") eventName = value;
                // The player's id among all apps is nobody's business.
                else if (key != "qvx_global_id") parameters["parameter_" + key.ToLowerInvariant()] = value;
            }
            LogAdData(eventName, parameters);
        }
        catch (Exception exception)
        {
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.AD_LOG_FAILED, KTRAnalyticsKeys.AD_ERROR_INFO, exception.Message);
        }
    }

    static void LogAdRevData(string eventName, Dictionary<string, string> parameters)
    {
        var placement = parameters.GetValueOrDefault("parameter_placementid", "Unknown");
        var (source, price, revenue) = ReadPrice(parameters);
        // The tier goes before the event name: a "NativeAd" of tier "Internal" is "CP", not "NAT".
        var type = parameters.GetValueOrDefault("parameter_tier") == "Internal" ? "CP" : eventName switch
        {
            "Rewarded" => "RWD",
            "Banner" => "BAN",
            "NativeAd" => "NAT",
            _ => "INT",
        };
        // A price of "1.5" arrives here as 0.0015 and is sent as "0.0015". F8 keeps small sums out
        // of exponent form, where 0.000015 would read "1.5E-05".
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.AppsFlyer, "af_ad_view", new Dictionary<string, string>
        {
            ["af_adrev_ad_type"] = type,
            ["placement_id"] = placement,
            ["af_currency"] = "USD",
            ["af_revenue"] = revenue.ToString("F8", american).TrimEnd('0'),
            ["revenue_source"] = source,
            ["revenue_vt2"] = price,
        });
        // Here the revenue goes as a number, hence the call with typed parameters.
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.Firebase, "ad_impression", new Dictionary<string, object?>
        {
            ["ad_format"] = type,
            ["ad_unit_name"] = placement,
            ["currency"] = "USD",
            ["value"] = revenue,
        });
    }

    /// <summary>
    /// Without a usable entry the result is "None", "0" and 0. An entry that is no number, or not
    /// above zero, leaves the former reading in place: a floor of "2" followed by a price of "0"
    /// gives "floor", "2" and 0.002.
    /// </summary>
    static (string Source, string Price, double Revenue) ReadPrice(Dictionary<string, string> parameters)
    {
        var read = (Source: "None", Price: "0", Revenue: 0d);
        // The later entry counts.
        foreach (var (key, value) in parameters)
        {
            if (key is not ("parameter_price" or "parameter_pricefloor") || !double.TryParse(value, NumberStyles.Any, american, out var number) || number <= 0) continue;

            // Prices are for a thousand adverts.
            read = (key == "parameter_price" ? "price" : "floor", value, number / 1000);
        }
        return read;
    }
}
