/*
 * Connects the player with the games service of the platform and keeps achievement progress
 * between runs. LoadMyData just stores the saved text; DoFirstUpdate turns it into achievements,
 * for which currentPlatform must be set by then. AuthenticateUser signs in, and the first success
 * with a callback loads the platform's achievements and merges them with those kept here. Scores,
 * progress and the platform's windows wait for AreSocialFeaturesAvailable, and progress goes out
 * through Report.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>
/// Signs the player in to the games service of the platform, and tells it what they have reached. It rests in this game, whose
/// scene has none; a game that adds one drives it like the other managers.
/// </summary>
public class KTRSocialManager : KTRSingletonManagerBehaviour<KTRSocialManager>
{
    const string SOCIAL_ENABLED_KEY = "SOCIAL_MANAGER_ENABLED";
    const string ACTIVE_ACHIEVEMENTS_KEY = "SOCIAL_MANAGER_ACTIVE_ACHIEVEMENTS";
    const string ENABLED_ADPARAM_KEY = "GPGLoginEnabled";

    /// <summary>
    /// Saved achievements are one text: id, unit separator, percentage, record separator. One with
    /// the id "a" at 50 percent gives "a", '\x1f', "50", '\x1e'. An id must hold neither character.
    /// </summary>
    const char RecordSeparator = '\x1e';
    const char UnitSeparator = '\x1f';

    readonly Dictionary<string, PlatformAchievement> achievements = [];

    // Read again once there is a platform.
    string pendingActiveAchievementsString = "";
    /// <summary>
    /// Stays set after the first success, so later sign-ins do not load the achievements again.
    /// </summary>
    bool achievementsRequested;

    public KTRSocialPlatform currentPlatform { get; set; } = new KTRDummySocialPlatform();

    public bool socialEnabled { get; private set; }

    /// <summary>Somebody has signed in.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Raised after every attempt, with what went wrong.</summary>
    public KTREvent<bool, string?> onAuthenticationPerformed { get; } = new();

    /// <summary>
    /// Asks the platform anew, so it turns false when the player signs out there, while
    /// IsInitialized stays true.
    /// </summary>
    public bool isAuthenticated => socialEnabled && currentPlatform.localUser is not null;
    public bool isMultiplayerRestricted => socialEnabled && currentPlatform.IsCurrentUserRestrictedForMultiplayer();
    public bool AreSocialFeaturesAvailable() => IsInitialized && isAuthenticated;

    public override void DoFirstUpdate()
    {
        foreach (var entry in pendingActiveAchievementsString.Split(RecordSeparator))
        {
            // Drops the empty piece after the last separator, and the one that Split makes of an
            // empty text.
            if (entry.Split(UnitSeparator) is not [{ Length: > 0 } id, { Length: > 0 } percent, ..]) continue;
            if (currentPlatform.CreateAchievement(id) is not { } achievement) continue;

            achievement.percentCompleted = double.TryParse(percent, CultureInfo.InvariantCulture, out var share) ? share : 0;
            achievements[id] = achievement;
        }
        // SaveMyData writes this text before the achievements, so what has been read must go, or
        // it would be saved twice.
        pendingActiveAchievementsString = "";
        TakeSwitch();
    }

    /// <summary>
    /// Without a callback this is a mere test: a success updates the nickname and raises the event,
    /// but neither sets IsInitialized nor loads achievements.
    /// </summary>
    public void AuthenticateUser(Action<bool, string?>? callback, bool silent)
    {
        TakeSwitch();
        // No attempt is made here, so onAuthenticationPerformed is not raised.
        if (!socialEnabled)
        {
            callback?.Invoke(false, null);
            return;
        }
        if (isAuthenticated) Finish(true, null);
        else currentPlatform.Authenticate(Finish, silent);

        void Finish(bool success, string? error)
        {
            // Runs before OnInitialAuthentication, so at the first sign-in
            // AreSocialFeaturesAvailable is still false inside the callback.
            callback?.Invoke(success, error);
            // Whoever doesn't wait for the answer only looks whether it would work.
            if (success && callback is not null) OnInitialAuthentication();
            // Must follow OnInitialAuthentication: the nickname is taken over once IsInitialized
            // is set.
            if (success) UpdateNicknameWithSocialAlias();
            onAuthenticationPerformed.Trigger(success, error);
        }
    }

    /// <summary>
    /// 3 of 12 gives 25. The 100d keeps the division from cutting off fractions; limit must be
    /// above zero.
    /// </summary>
    public void SetAchievementProgress(string id, int value, int limit) => SetAchievementProgress(id, 100d * value / limit);

    /// <summary>Progress never goes back.</summary>
    public void SetAchievementProgress(string id, double percent)
    {
        if (GetAchievement(id) is { } achievement) Report(achievement, percent);
    }

    /// <summary>
    /// The percentage is added to what is known: 40 and 25 make 65.
    /// </summary>
    public void IncrementAchievementProgress(string id, double percent)
    {
        if (GetAchievement(id) is { } achievement) Report(achievement, achievement.percentCompleted + percent);
    }

    public bool IsAchievementCompleted(string id) => GetAchievement(id) is { completed: true };

    public void ReportLeaderboardScore(string boardID, long score)
    {
        if (AreSocialFeaturesAvailable()) currentPlatform.ReportScore(score, boardID);
    }

    /// <summary>The player's best on a board; null when there is none.</summary>
    public void LoadPlayersLeaderboardScore(string boardID, Action<long?> callback)
    {
        if (AreSocialFeaturesAvailable()) currentPlatform.LoadScore(boardID, callback);
    }

    public void ShowAchievementsUI()
    {
        if (AreSocialFeaturesAvailable()) currentPlatform.ShowAchievementsUI();
    }

    public void ShowLeaderboardsUI()
    {
        if (AreSocialFeaturesAvailable()) currentPlatform.ShowLeaderboardUI();
    }

    /// <summary>
    /// The progress kept here goes once the platform has confirmed. The base platform answers
    /// false, so there it stays.
    /// </summary>
    public void ResetAllAchievements() => currentPlatform.ResetAllAchievements(success =>
    {
        if (!success) return;

        pendingActiveAchievementsString = "";
        achievements.Clear();
    });

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(SOCIAL_ENABLED_KEY, socialEnabled);
        // The unread text comes first, so a save before DoFirstUpdate loses nothing. The invariant
        // culture writes 12.5 with a point, as DoFirstUpdate reads it. Achievements at zero are
        // left out.
        writer.SetString(ACTIVE_ACHIEVEMENTS_KEY, pendingActiveAchievementsString + string.Concat(
            from achievement in achievements.Values where achievement.percentCompleted > 0
            select string.Create(CultureInfo.InvariantCulture, $"{achievement.id}{UnitSeparator}{achievement.percentCompleted}{RecordSeparator}")));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        socialEnabled = reader.GetBool(SOCIAL_ENABLED_KEY, socialEnabled);
        // Not split here, since an achievement needs a platform to create it.
        pendingActiveAchievementsString = reader.GetString(ACTIVE_ACHIEVEMENTS_KEY, null) ?? "";
    }

    /// <summary>
    /// The parameter wins over the saved switch; without it, social features are off.
    /// </summary>
    void TakeSwitch() => socialEnabled = KTRAdManager.instance.GetAdParamBool(ENABLED_ADPARAM_KEY, false);

    void OnInitialAuthentication()
    {
        IsInitialized = true;
        if (achievementsRequested) return;

        achievementsRequested = true;
        currentPlatform.LoadAchievements(OnInProgressAchievementsLoaded);
    }

    /// <summary>What was reached without a connection is told now.</summary>
    void OnInProgressAchievementsLoaded(IReadOnlyList<PlatformAchievement> loaded)
    {
        foreach (var achievement in loaded)
        {
            // With 60 percent here and 40 on the platform, 60 is reported. With 40 here and 60
            // there, the platform's entry simply takes the place of ours. The comparison must come
            // before that exchange.
            if (achievements.TryGetValue(achievement.id, out var known) && known.percentCompleted > achievement.percentCompleted)
                Report(achievement, known.percentCompleted);
            achievements[achievement.id] = achievement;
        }
        // Catches progress that was never reported, such as that of achievements the platform did
        // not list. Report changes the entries but not the dictionary, so the loop can go on.
        foreach (var achievement in achievements.Values)
            if (achievement is { lastReportedDate: null, percentCompleted: > 0 }) Report(achievement, achievement.percentCompleted);
    }

    void UpdateNicknameWithSocialAlias()
    {
        var names = GameManager.instance.nicknameManager;
        if (AreSocialFeaturesAvailable() && currentPlatform.localUser is { Length: > 0 } alias && alias != names.nickname) names.SetUpdatedNickname(alias);
    }

    /// <summary>Null before the player has signed in.</summary>
    PlatformAchievement? GetAchievement(string id)
    {
        if (!AreSocialFeaturesAvailable()) return null;
        // An unknown id gets an achievement on first use, which is kept for later calls. The
        // result stays null if the platform creates none.
        if (!achievements.TryGetValue(id, out var achievement) && currentPlatform.CreateAchievement(id) is { } made) achievements[id] = achievement = made;
        return achievement;
    }

    void Report(PlatformAchievement achievement, double percent)
    {
        // Without an earlier report any value is news. After one at 40 percent, another 40 is
        // dropped and 55 goes out, unless the achievement is completed.
        var isNews = achievement.lastReportedDate is null || percent > achievement.percentCompleted && !achievement.completed;
        // Leaves before percentCompleted is touched, so a value that could not go out still counts
        // as news the next time.
        if (!isNews || !AreSocialFeaturesAvailable() || Device.Reachability == Reachability.None) return;

        // Set first, because ReportProgress takes no value and has to find it in the achievement.
        achievement.percentCompleted = percent;
        achievement.ReportProgress();
        if (achievement.completed) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "Achievement earned", "achievement_ID", achievement.id);
    }
}
