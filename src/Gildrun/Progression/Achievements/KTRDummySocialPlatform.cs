namespace Gildrun.Progression;

/// <summary>A platform without a games service: nobody can sign in.</summary>
public sealed class KTRDummySocialPlatform : KTRSocialPlatform
{
    public override string? localUser => null;

    public override void Authenticate(Action<bool, string?> callback, bool silent) => callback(false, null);
    public override void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> callback) => callback([]);
    public override PlatformAchievement? CreateAchievement(string id) => null;
}
