/*
 * Carries answers stored in older forms over to the keys that the rest of KTRUserDataRightsFlags
 * reads. Each migration goes through Once, which leaves a mark in the preferences so that later
 * starts skip it. The native data has to be copied before the GDPR step, which works out its
 * result from two of the copied keys and, once marked, doesn't look again.
 */
using Gildrun.Core;

namespace Gildrun.Online;

public static partial class KTRUserDataRightsFlags
{
    const string USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED = "UserDataRightsConsentEverAccepted";
    const string USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED = "UserDataRightsConsentRevoked";
    const string NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS = "UserDataRightsPref";
    const string NATIVE_ANDROID_MIGRATION_PERFORMED = "UserDataRightsAndroidMigrationPerformed";
    const string USER_DATA_RIGHTS_GDPR_CONSENT_LOGIC_MIGRATION = "UserDataRightsConsentGDPRMigration";
    const string USER_DATA_RIGHTS_CCPA_ROW_CONSENT_LOGIC_MIGRATION = "UserDataRightsConsentCCPAROWMigration";

    /// <summary>Takes over what the game wrote down before it had preferences.</summary>
    public static void PerformOneTimeNativeDataMigration() => Once(NATIVE_ANDROID_MIGRATION_PERFORMED, static () =>
    {
        try
        {
            var former = new KTRAndroidSharedPreferencesReader(NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS);
            foreach (var key in (string[])[
                USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED, USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED, USER_DATA_RIGHTS_GDPR_CONSENT_ACKNOWLEDGED])
            {
                // A key that is missing stays unset rather than becoming 0, as the GDPR step tells
                // the two apart.
                if (former.Contains(key)) Preferences.Set(key, former.GetBool(key, false) ? 1 : 0);
            }
        }
        catch (Exception exception)
        {
            // The exception ends here, so Once still sets its mark and the copying isn't tried
            // again.
            KTRLogger.LogException(nameof(KTRUserDataRightsFlags), "Exception during migration", exception, true);
        }
    });

    /// <summary>Europeans had two marks once, for a consent given and for one withdrawn.</summary>
    public static void PerformGDPRConsentLogicMigration() => Once(USER_DATA_RIGHTS_GDPR_CONSENT_LOGIC_MIGRATION, static () =>
    {
        // Accepted 1 and revoked 0 give 1. Accepted 1 without a revoked mark gives 0, because the
        // fallback counts as revoked.
        var consents = IsSet(USER_DATA_RIGHTS_GDPR_CONSENT_EVER_ACCEPTED) && !IsSet(USER_DATA_RIGHTS_GDPR_CONSENT_REVOKED, fallback: 1);
        Preferences.Set(USER_DATA_RIGHTS_GDPR_CONSENT_ACCEPTED, consents ? 1 : 0);
    });

    /// <summary>All the world outside of Europe was asked the Californian question once.</summary>
    public static void CCPA_ROW_PerformOneTimeConsentLogicMigration() => Once(USER_DATA_RIGHTS_CCPA_ROW_CONSENT_LOGIC_MIGRATION, static () =>
    {
        Move(USER_DATA_RIGHTS_CCPA_CONSENT_ACCEPTED, USER_DATA_RIGHTS_ROW_CONSENT_ACCEPTED);
        Move(USER_DATA_RIGHTS_CCPA_CONSENT_ACKNOWLEDGED, USER_DATA_RIGHTS_ROW_CONSENT_ACKNOWLEDGED);
    });

    /// <summary>Forgets what was there before the preferences, and what libraries were told.</summary>
    public static void DeleteNativeData()
    {
        KTRUtil.ClearAndroidSharedPreferences(NATIVE_ANDROID_USER_DATA_RIGHTS_PREFS);
        KTRUtil.ClearAndroidDefaultSharedPreferences();
    }

    static void Once(string mark, Action migrate)
    {
        if (Preferences.GetInt(mark) != 0) return;

        // The mark comes last: if the migration throws, it stays unset and the next call tries
        // again. Storing it also flushes what the migration has set.
        migrate();
        Store(mark, true);
    }

    /// <summary>
    /// Overwrites what the target held, and leaves a 0 at the source instead of removing the key.
    /// </summary>
    static void Move(string from, string to)
    {
        Preferences.Set(to, Preferences.GetInt(from));
        Preferences.Set(from, 0);
    }
}
