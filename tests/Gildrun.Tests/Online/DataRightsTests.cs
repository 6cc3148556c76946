/*
 * Checks how the country decides a player's data rights, and how consent, opt-out and consent
 * saved in an older form are kept. The tests on rights first call LiveIn to set the country, then
 * change the static KTRUserDataRightsFlags and read the outcome back from them or from
 * SharedPreferences. As that state is static, the constructor and Dispose both empty Preferences
 * around each test. The last test reads SharedPreferences alone.
 */
using Gildrun.Online;
using Gildrun.Platform;
using Designation = Gildrun.Online.KTRUserDataRightsFlags.UserDataRightsDesignation;

namespace Gildrun.Tests.Online;

public sealed class DataRightsTests : IDisposable
{
    public DataRightsTests() => Preferences.DeleteAll();
    public void Dispose() => Preferences.DeleteAll();

    /// <summary>
    /// Neither the case of the letters ("de") nor a region after the country ("us-CA") keeps a
    /// country from being recognised.
    /// </summary>
    [Theory]
    [InlineData("de", Designation.GDPR)]
    [InlineData("BR", Designation.GDPR)]
    [InlineData("us-CA", Designation.CCPA)]
    [InlineData("JP", Designation.ROW)]
    [InlineData("", Designation.GDPR)]
    public void The_country_decides_which_rights_a_player_has(string country, Designation rights)
    {
        LiveIn(country);
        Assert.Equal(rights, KTRUserDataRightsFlags.currentUserDataRightsDesignation);
    }

    [Theory]
    [InlineData("DE")]
    [InlineData("US")]
    [InlineData("JP")]
    public void Consent_counts_where_it_was_given_until_it_is_withdrawn(string country)
    {
        LiveIn(country);
        KTRUserDataRightsFlags.UserConsentApproved();
        KTRUserDataRightsFlags.UserConsentAcknowledged();
        Preferences.Reload();
        Assert.True(KTRUserDataRightsFlags.HasUserConsented());

        // Consent belongs to the rules it was given under: the German's is not valid in the US,
        // and the other two lose theirs in Germany.
        LiveIn(country == "DE" ? "US" : "DE");
        Assert.False(KTRUserDataRightsFlags.HasUserConsented());

        // Back home the consent would count again, so the false below comes from the withdrawal
        // and not from the move.
        LiveIn(country);
        KTRUserDataRightsFlags.UserConsentRevoked();
        Assert.False(KTRUserDataRightsFlags.HasUserConsented() || KTRUserDataRightsFlags.HasUserConsentBeenAcknowledged());
    }

    [Fact]
    public void Only_a_Californian_who_opts_in_shares_data()
    {
        LiveIn("US");
        // Before any choice is made, the player counts as opted out.
        Assert.True(KTRUserDataRightsFlags.CCPA_HasUserOptedOut());

        KTRUserDataRightsFlags.CCPA_UserOptIn();
        Assert.False(KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
        // The third letter is the opt-out: N after opting in, Y after opting out. Where the law
        // doesn't apply, dashes stand for all three answers.
        Assert.Equal("1YNN", PrivacyString());

        KTRUserDataRightsFlags.CCPA_UserOptOut();
        Assert.Equal("1YYN", PrivacyString());

        LiveIn("JP");
        KTRUserDataRightsFlags.SetIABUSPrivacyString(savePlayerPrefs: true);
        Assert.False(KTRUserDataRightsFlags.CCPA_HasUserOptedOut());
        Assert.Equal("1---", PrivacyString());
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(true, null, false)] // without a word on it, consent counts as withdrawn
    [InlineData(false, false, false)]
    public void Former_consent_is_taken_over_once(bool wasEverGiven, bool? wasWithdrawn, bool counts)
    {
        SharedPreferences.Set("UserDataRightsPref", "UserDataRightsConsentEverAccepted", wasEverGiven);
        if (wasWithdrawn is { } withdrawn) SharedPreferences.Set("UserDataRightsPref", "UserDataRightsConsentRevoked", withdrawn);
        LiveIn("FR");
        Migrate();
        Assert.Equal(counts, KTRUserDataRightsFlags.HasUserConsented());

        // The second migration must not touch newer consent. In the rows that end in false, the
        // old values would otherwise cancel what was just approved.
        KTRUserDataRightsFlags.UserConsentApproved();
        Migrate();
        Assert.True(KTRUserDataRightsFlags.HasUserConsented());
        KTRUserDataRightsFlags.DeleteNativeData();
    }

    [Fact]
    public void What_libraries_left_is_read_by_its_kind()
    {
        SharedPreferences.Set("library", "uuid", "a-b");
        SharedPreferences.Set("library", "count", 7);
        var reader = new KTRAndroidSharedPreferencesReader("library");

        // A whole number can also be read as a float, but the text under "uuid" throws when read
        // as a number.
        Assert.Equal(("a-b", 7, 7f, true), (reader.GetString("uuid", null), reader.GetInt("count", 0), reader.GetFloat("count", 0), reader.Contains("uuid")));
        Assert.ThrowsAny<Exception>(() => reader.GetInt("uuid", 0));
        Assert.Null(new KTRAndroidSharedPreferencesReader("another").GetString("uuid", null));
        SharedPreferences.Clear("library");
        // The reader was made before the clearing and still gives the fallback, so it doesn't hold
        // on to earlier values.
        Assert.Equal(3, reader.GetLong("count", 3));
    }

    static void LiveIn(string country)
    {
        // The loop itself is dropped; making it is enough to pass on the country. The designation
        // is worked out from that, so it has to come second.
        _ = new Loop(new OffscreenHost(), new Arguments("--country", country));
        KTRUserDataRightsFlags.SetUserDataRightsDesignationBasedOnLocale();
    }

    static string? PrivacyString() => new KTRAndroidSharedPreferencesReader(SharedPreferences.Default).GetString("IABUSPrivacy_String", null);

    /// <summary>
    /// Runs the three migrations in a fixed order, the native data before the consent logic that
    /// follows.
    /// </summary>
    static void Migrate()
    {
        KTRUserDataRightsFlags.PerformOneTimeNativeDataMigration();
        KTRUserDataRightsFlags.PerformGDPRConsentLogicMigration();
        KTRUserDataRightsFlags.CCPA_ROW_PerformOneTimeConsentLogicMigration();
    }
}
