using Gildrun.Events;
using Gildrun.Services;

namespace Gildrun.Trial;

/// <summary>
/// Events that this game never begins by itself: "--show" with such a name plays one, beside others or in place of them. It has a data
/// folder of its own, since each save drops what managers that are not there had kept.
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

    /// <summary>Null for the names of single windows, too.</summary>
    public static string? FolderFor(string? shown) => shown is not null && worlds.ContainsKey(shown) ? Path.Combine(Folders.Data, shown) : null;

    /// <summary>False where the usual game is played.</summary>
    public static bool TryAddTo(SceneObject events)
    {
        if (!worlds.TryGetValue(App.Arguments["show"] ?? "", out var add)) return false;

        add(events);
        return true;
    }
}
