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

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(name + "_ShowDate", scheduledShowDateTime);
        writer.SetBool(name + "_Seen", hasSeenPrompt);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        scheduledShowDateTime = reader.GetDateTime(name + "_ShowDate", default);
        hasSeenPrompt = reader.GetBool(name + "_Seen", false);
        if (!hasSeenPrompt && scheduledShowDateTime == default && RunningVersion >= versionAdded) Schedule();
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
