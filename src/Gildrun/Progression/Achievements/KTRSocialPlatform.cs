namespace Gildrun.Progression;

/// <summary>The games service of a platform. Every request is answered, if only with a no.</summary>
public abstract class KTRSocialPlatform
{
    /// <summary>The name under which the player has signed in; null when nobody has.</summary>
    public abstract string? localUser { get; }

    /// <param name="silent">Without a window of the platform's own.</param>
    public abstract void Authenticate(Action<bool, string?> callback, bool silent);

    /// <summary>What the platform knows of the player's achievements.</summary>
    public abstract void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> callback);

    /// <summary>Null when the platform has no achievements.</summary>
    public abstract PlatformAchievement? CreateAchievement(string id);

    public virtual void ShowAchievementsUI() { }
    public virtual void ShowLeaderboardUI() { }
    public virtual void ReportScore(long score, string boardID) { }

    /// <summary>The player's best of all time; null when there is none.</summary>
    public virtual void LoadScore(string boardID, Action<long?> callback) => callback(null);

    public virtual void ResetAllAchievements(Action<bool> callback) => callback(false);
    public virtual bool IsCurrentUserRestrictedForMultiplayer() => false;
}
