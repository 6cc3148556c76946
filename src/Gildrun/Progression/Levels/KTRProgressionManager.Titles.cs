/*
 * Looks titles up in one of two sets and stores whether the gender neutral set is in use and which
 * earned titles are still unseen. The lookups go through CurrentTitles, so a change of set takes
 * effect at the next call. The worn title is only a number in the profile: SetSelectedTitleID
 * writes it on a choice, AutoLevelTitleIfNeeded on a gained level. GainLevel fills newTitleIDs and
 * calls FollowNewest; LoadTitles and SaveTitles carry the flag and the unseen numbers through
 * storage.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Progression;

// Which titles there are, which of them the player wears, and which they have not seen yet.
public partial class KTRProgressionManager
{
    const string GenderNeutralKey = "ShouldUseGenderNeutralTitles";
    const string NewTitlesKey = "PROGRESSION_NEW_TITLES";
    /// <summary>
    /// LoadTitles splits at commas, so any other character here would break the reading of saved
    /// lists.
    /// </summary>
    const char NEW_TITLE_VALUE_SEPARATOR = ',';

    readonly HashSet<int> newTitleIDs = [];
    bool isUsingGenderNeutralTitles;

    public KTRProgressionTitleData titles = GildrunLevels.Titles;
    public KTRProgressionTitleData? genderNeutralTitles = GildrunLevels.GenderNeutralTitles;

    /// <summary>Gives new players titles that fit everybody, instead of letting them choose.</summary>
    public bool canUseGenderNeutralTitles;

    KTRProgressionTitleData CurrentTitles => ShouldUseGenderNeutralTitles() ? genderNeutralTitles! : titles;

    public bool AreGenderNeutralTitlesSupported() => canUseGenderNeutralTitles && genderNeutralTitles is not null;
    public bool ShouldUseGenderNeutralTitles() => AreGenderNeutralTitlesSupported() && isUsingGenderNeutralTitles;

    /// <summary>Those who have played before keep the titles that they know.</summary>
    public override void DoFirstUpdate()
    {
        // Happens only on a fresh install; later starts get the flag back through LoadTitles.
        if (AreGenderNeutralTitlesSupported() && KTRGameManagerBase.instance.isFreshInstall) isUsingGenderNeutralTitles = true;
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(progressionEvent.TakeParameters);
    }

    public IReadOnlyList<KTRTitleData> GetAllTitles() => CurrentTitles.titles;
    public KTRTitleData? GetTitleForLevel(uint level, bool includeLooping) => CurrentTitles.GetTitleForLevel(level, includeLooping);
    public List<KTRTitleData> GetTitlesAvailableForLevel(uint level) => CurrentTitles.GetTitlesAvailableForLevel(level);
    public KTRTitleData? GetNewestTitleForLevel(uint level) => CurrentTitles.GetNewestTitleForLevel(level);
    /// <summary>
    /// A number that the set in use does not have gives its first title, which also covers a worn
    /// number from the other set.
    /// </summary>
    public KTRTitleData GetTitleWithTitleID(int id) => CurrentTitles.GetTitleForIDOrDefault(id);

    public int GetSelectedTitleID() => Profile.progressionTitleID;

    /// <summary>
    /// Clearing upcomingTitleID drops a title still waiting from a queued level, so the next
    /// GainLevel follows on from the chosen one. The event comes after the change so that it
    /// reports the new title.
    /// </summary>
    public void SetSelectedTitleID(int id)
    {
        (Profile.progressionTitleID, Profile.upcomingTitleID) = (id, null);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.TITLE_SET, new Dictionary<string, string>
        {
            ["progression_currenttitle"] = GetPlayerTitleWithLevel(getEnglish: true),
            ["progression_titlegender"] = Profile.progressionTitleGender.ToString(),
        });
    }

    public KTRGender GetTitleGenderSelected() => Profile.progressionTitleGender;
    public void SetTitleGenderSelected(KTRGender gender) => Profile.progressionTitleGender = gender;

    public bool IsTitleNew(int titleID) => newTitleIDs.Contains(titleID);
    public int GetNumNewTitles() => newTitleIDs.Count;
    public void MarkTitleAsSeen(int titleID) => newTitleIDs.Remove(titleID);
    public void MarkAllTitlesAsSeen() => newTitleIDs.Clear();

    /// <summary>A player who wears the newest title goes on to the next; whoever chose an older one keeps it.</summary>
    public void AutoLevelTitleIfNeeded(uint oldLevel, uint newLevel) =>
        Profile.progressionTitleID = FollowNewest(GetSelectedTitleID(), oldLevel, newLevel);

    /// <summary>
    /// With titles at levels 1, 5 and 10, the step from 4 to 5 moves a wearer of the first title to
    /// the second; whoever still wears the first at the step from 9 to 10 keeps it. Without a title
    /// for the old level nothing matches, and the number stays.
    /// </summary>
    int FollowNewest(int titleID, uint oldLevel, uint newLevel) =>
        GetNewestTitleForLevel(oldLevel)?.titleID == titleID && GetNewestTitleForLevel(newLevel) is { } newest ? newest.titleID : titleID;

    /// <summary>Before the player has chosen their form of the titles, none is pointed out to them.</summary>
    bool IsTitleFormKnown() => GetTitleGenderSelected() != KTRGender.Unknown || AreAllTitlesGenderNeutral();

    void LoadTitles(KTRIStorageReader reader)
    {
        isUsingGenderNeutralTitles = reader.GetBool(GenderNeutralKey, false);
        // Without this, loading again would merge the stored numbers into those in memory.
        newTitleIDs.Clear();
        newTitleIDs.UnionWith(KTRUtil.SplitAtCommas(reader.GetString(NewTitlesKey, "")));
    }

    void SaveTitles(KTRIStorageWriter writer)
    {
        writer.SetBool(GenderNeutralKey, isUsingGenderNeutralTitles);
        // The last number gets its comma too: 3 and 7 are stored as "3,7,".
        writer.SetString(NewTitlesKey, string.Concat(newTitleIDs.Select(static id => $"{id}{NEW_TITLE_VALUE_SEPARATOR}")));
    }
}
