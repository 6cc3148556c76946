using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Engagement;

public sealed partial class KTRLinkManager
{
    /// <summary>One request for one feature.</summary>
    public sealed class PendingLink(LinkConfig linkConfig, IReadOnlyDictionary<string, object?> queryParameters, DeeplinkOpenType deeplinkOpenType)
    {
        readonly Dictionary<string, string> analyticsParameters = CreateAnalyticsParameters(queryParameters, deeplinkOpenType);

        public LinkConfig linkConfig { get; } = linkConfig;
        public string handledKey => linkConfig.handledLink;
        public string? handledValue => GetParameter<string>(handledKey);

        /// <summary>The whole request; its keys are in lower case.</summary>
        public IReadOnlyDictionary<string, object?> queryParameters { get; } = queryParameters;

        /// <summary>Whether the player followed the link before the game was there.</summary>
        public bool isDeferredLink => deeplinkOpenType is
            DeeplinkOpenType.AppsFlyer_Deferred_GCD or DeeplinkOpenType.AppsFlyer_Deferred_UDL or DeeplinkOpenType.GoogleAd or DeeplinkOpenType.InstallReferrer;

        public IReadOnlyDictionary<string, string> GetAnalyticsParameters() => analyticsParameters;

        /// <summary>Has more reported once the link is served.</summary>
        public void SetParameterValue(string key, object? value) => SetText(analyticsParameters, key, value);

        /// <summary>The value, if it is of this kind.</summary>
        public T? GetParameter<T>(string key) => queryParameters.GetValueOrDefault(key) is T value ? value : default;

        /// <summary>Whether both ask the same of the same feature.</summary>
        internal (string, string?) Identity => (handledKey, handledValue);
    }

    /// <summary>What is reported of a link.</summary>
    static Dictionary<string, string> CreateAnalyticsParameters(IReadOnlyDictionary<string, object?> query, DeeplinkOpenType openType)
    {
        var told = new Dictionary<string, string> { [KTRAnalyticsKeys.DEEP_LINK_TYPE_KEY] = openType.ToString() };
        ConvertAppsFlyerParamsForAnalytics(query, told);
        if (Array.Find(sourceKeys, query.ContainsKey) is { } source) SetText(told, KTRAnalyticsKeys.DEEP_LINK_SOURCE_KEY, query[source] as string);
        SetText(told, KTRAnalyticsKeys.DEEP_LINK_URL_KEY, query.GetValueOrDefault(LAUNCH_URL_KEY) is string { Length: > 0 } link ? link : KTRUtil.GetLaunchUrl());
        return told;
    }

    /// <summary>Reports what a service for attribution adds to links.</summary>
    internal static void ConvertAppsFlyerParamsForAnalytics(IReadOnlyDictionary<string, object?> query, Dictionary<string, string> told)
    {
        const int subCount = 10;
        SetText(told, KTRAnalyticsKeys.DEEP_LINK_AF_ADGROUP_ID_KEY, query.GetValueOrDefault("adgroup_id"));
        SetText(told, KTRAnalyticsKeys.DEEP_LINK_VALUE_KEY, query.GetValueOrDefault("deep_link_value"));
        for (var i = 1; i <= subCount; i++) SetText(told, KTRAnalyticsKeys.DEEP_LINK_SUB_PREFIX_KEY + i, query.GetValueOrDefault($"deep_link_sub{i}"));
    }

    static void SetText(Dictionary<string, string> texts, string key, object? value)
    {
        if (Convert.ToString(value, CultureInfo.InvariantCulture) is { Length: > 0 } text) texts[key] = text;
    }
}
