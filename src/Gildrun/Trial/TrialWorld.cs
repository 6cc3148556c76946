using Gildrun.Events;
using Gildrun.Services;

namespace Gildrun.Trial;

/// <summary>
/// Events that this game never begins by itself: "--show" with such a name plays one, beside others or in place of them. It has a data
/// folder of its own, since each save drops what managers that are not there had kept; so has progress that follows the player.
/// </summary>
static class TrialWorld
{
    /// <summary>A new one is a line here, with the managers that its scene has.</summary>
    static readonly Dictionary<string, Action<SceneObject>> worlds = new()
    {
        ["event"] = static events =>
        {
            events.Add<KTREventsHubManager>();
            events.Add<KTRHolidayEventsManager>();
            events.Add<KTRRoyalGardenEventsManager>();
            events.Add<TrialEventManager>();
        },
        ["souvenirs"] = AddJourneys<KTRTravelSouvenirEventsManager>,
        ["memory"] = static events =>
        {
            events.Add<TrialEventsHub>();
            events.Add<KTRHolidayEventsManager>();
            events.Add<TrialMemoryDaysManager>();
            events.Add<KTRMusicManager>(static music => music.musicProvider = new KTRBrainTrainingEventsMusicProviderSO());
        },
        ["travel"] = AddJourneys<KTRTravelEventsManager>,
        ["weekly"] = static events => events.Add<KTRWeeklyEventsManager>(),
        // Both take the same deals, so it has the place of the garden.
        ["jigsaw"] = static events =>
        {
            events.Add<TrialEventsHub>();
            events.Add<KTRHolidayEventsManager>();
            events.Add<KTRJigsawEventsManager>();
        },
    };

    static void AddJourneys<T>(SceneObject events) where T : Component, new()
    {
        events.Add<TrialEventsHub>();
        events.Add<T>();
        events.Add<KTRMusicManager>(static music => music.musicProvider = new TravelMusic());
    }

    /// <summary>Where the data of a trial lies. Windows are tried in the folder that was named for them, but never in the player's own.</summary>
    public static string FolderFor(Arguments given)
    {
        var (shown, named) = (given["show"], given.DataFolder);
        if (shown is not null && (worlds.ContainsKey(shown) || shown == TrialAccounts.Name)) return Path.Combine(named ?? Folders.Data, shown);

        // A win that takes one move would be the player's best for ever.
        return named ?? ((shown ?? given["last-pair"]) is null ? Folders.Data : Path.Combine(Folders.Data, "trial"));
    }

    /// <summary>False where the usual game is played.</summary>
    public static bool TryAddTo(SceneObject events)
    {
        if (!worlds.TryGetValue(App.Arguments["show"] ?? "", out var add)) return false;

        add(events);
        return true;
    }
}
