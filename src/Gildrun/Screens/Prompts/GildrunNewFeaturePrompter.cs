using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Screens;

/// <summary>Tells players once of something that a version has brought: those who knew the game before it, and new ones, each after so many days.</summary>
/// <param name="name">Under which it is saved.</param>
/// <param name="delayDaysMigratedUser">Null: they never hear of it.</param>
/// <param name="delayDaysNewUser">Null: they never hear of it.</param>
public sealed class GildrunNewFeaturePrompter(string name, Version versionAdded, int? delayDaysMigratedUser, int? delayDaysNewUser, Action show) : Prompt
{
    DateTime scheduledShowDateTime;
    bool hasSeenPrompt;

    static Version RunningVersion => Parse(KTRUtil.versionFull) ?? new(0, 0);

    public override bool ShouldShow() => !hasSeenPrompt && scheduledShowDateTime != default && scheduledShowDateTime <= KTRDateTime.UtcNow;

    public override void Show()
    {
        hasSeenPrompt = true;
        show();
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        if (!hasSeenPrompt && scheduledShowDateTime == default && RunningVersion >= versionAdded) Schedule();
    }

    protected override void KeepMyData(KeptValues kept)
    {
        scheduledShowDateTime = kept.Keep(name + "_ShowDate", scheduledShowDateTime);
        hasSeenPrompt = kept.Keep(name + "_Seen", hasSeenPrompt);
    }

    void Schedule()
    {
        var game = GameManager.instance;
        var isMigrated = game.isExistingUser && (Parse(game.oldestAppVersionRan) ?? RunningVersion) < versionAdded;
        if ((isMigrated ? delayDaysMigratedUser : delayDaysNewUser) is { } days) scheduledShowDateTime = KTRDateTime.UtcNow.AddDays(days);
        else hasSeenPrompt = true;
    }

    static Version? Parse(string text) => Version.TryParse(text, out var version) ? version : null;
}
