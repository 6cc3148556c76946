using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Which law protects the player's data, and what the player has agreed to under it. Each law has answers of its own, so
/// that who moves is asked again. What collects or shares data asks here first.
/// </summary>
public static partial class KTRUserDataRightsFlags
{
    public enum UserDataRightsDesignation
    {
        NONE,
        GDPR,
        CCPA,

        /// <summary>The rest of the world.</summary>
        ROW,
    }

    const string USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED = "UserDataRightsConsentAccepted";
    const string USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED = "UserDataRightsConsentAcknowledged";
    const string USER_DATA_RIGHTS_CCPA_CONSENT_ACCEPTED = "CCPA_UserDataRightsConsentAccepted";
    const string USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED = "CCPA_UserDataRightsConsentAcknowledged";
    const string USER_DATA_RIGHTS_CCPA_OPT_OUT = "CCPA_UserDataRightsOptOut";
    const string USER_DATA_RIGHTS_ROW_CONSENT_ACCEPTED = "ROW_UserDataRightsConsentAccepted";
    const string USER_DATA_RIGHTS_ROW_CONSENT_ACKNOWLEDGED = "ROW_UserDataRightsConsentAcknowledged";
    const string USER_DATA_RIGHTS_CCPA_IAB_US_PRIVACY_STRING = "IABUSPrivacy_String";

    /// <summary>None until the start has looked at the player's country; never stored.</summary>
    public static UserDataRightsDesignation currentUserDataRightsDesignation { get; private set; }

    public static void SetUserDataRightsDesignationBasedOnLocale() => currentUserDataRightsDesignation =
        KTRUtil.IsCountryInEU(useLocaleOnly: true) ? UserDataRightsDesignation.GDPR
        : KTRUtil.IsCountryUS(useLocaleOnly: true) ? UserDataRightsDesignation.CCPA
        : UserDataRightsDesignation.ROW;

    public static bool HasUserConsented() => IsSet(Keys.Accepted);

    /// <summary>Whether the server knows of the consent.</summary>
    public static bool HasUserConsentBeenAcknowledged() => IsSet(Keys.Acknowledged);

    public static void UserConsentApproved()
    {
        StoreConsent(isGiven: true);
        if (currentUserDataRightsDesignation == UserDataRightsDesignation.GDPR) SetIABUSPrivacyString(savePlayerPrefs: false);
        Preferences.Flush();
    }

    public static void UserConsentRevoked()
    {
        StoreConsent(isGiven: false);
        Preferences.Flush();
    }

    public static void UserConsentAcknowledged() => Store(Keys.Acknowledged, true);

    public static void CCPA_UserOptOut() => StoreOptOut(true);
    public static void CCPA_UserOptIn() => StoreOptOut(false);

    /// <summary>A Californian who was never asked counts as one who doesn't want their data sold.</summary>
    public static bool CCPA_HasUserOptedOut() =>
        currentUserDataRightsDesignation == UserDataRightsDesignation.CCPA && IsSet(USER_DATA_RIGHTS_CCPA_OPT_OUT, fallback: 1);

    /// <summary>Has the server told again.</summary>
    public static void CCPA_ResetServerConsentAcknowledgement() => Store(USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED, false);

    /// <summary>
    /// Tells libraries in the form they agreed on: its version, then whether the player was informed, opted out, and is
    /// covered by a contract of service providers.
    /// </summary>
    public static void SetIABUSPrivacyString(bool savePlayerPrefs)
    {
        var privacy = currentUserDataRightsDesignation != UserDataRightsDesignation.CCPA ? "1---" : CCPA_HasUserOptedOut() ? "1YYN" : "1YNN";
        KTRUtil.SetAndroidDefaultSharedPreferencesString(USER_DATA_RIGHTS_CCPA_IAB_US_PRIVACY_STRING, privacy);
        if (savePlayerPrefs) Preferences.Flush();
    }

    static (string Accepted, string Acknowledged) Keys => currentUserDataRightsDesignation switch
    {
        UserDataRightsDesignation.GDPR => (USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED, USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED),
        UserDataRightsDesignation.CCPA => (USER_DATA_RIGHTS_CCPA_CONSENT_ACCEPTED, USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED),
        _ => (USER_DATA_RIGHTS_ROW_CONSENT_ACCEPTED, USER_DATA_RIGHTS_ROW_CONSENT_ACKNOWLEDGED),
    };

    static void StoreConsent(bool isGiven)
    {
        Preferences.Set(Keys.Accepted, isGiven ? 1 : 0);
        Preferences.Set(Keys.Acknowledged, 0);
    }

    static void StoreOptOut(bool isOptedOut)
    {
        Preferences.Set(USER_DATA_RIGHTS_CCPA_OPT_OUT, isOptedOut ? 1 : 0);
        SetIABUSPrivacyString(savePlayerPrefs: true);
    }

    static void Store(string key, bool isSet)
    {
        Preferences.Set(key, isSet ? 1 : 0);
        Preferences.Flush();
    }

    static bool IsSet(string key, int fallback = 0) => Preferences.GetInt(key, fallback) == 1;
}
