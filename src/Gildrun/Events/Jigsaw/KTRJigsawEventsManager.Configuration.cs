/*
 * Reads the remote settings for the jigsaw weeks into fields and makes a week's empty puzzles from
 * them. UpdateDataWithFirebaseRemoteConfigValues fills the fields, with the constants as defaults;
 * the overridden properties and MakePuzzles then work from the fields alone. The values must
 * therefore be read before a week is prepared.
 */
using Gildrun.Core;

namespace Gildrun.Events;

// How large the pictures are and how fast they come, unless the remote configuration says otherwise.
public sealed partial class KTRJigsawEventsManager
{
    const DayOfWeek defaultEventRefreshDayOfWeek = DayOfWeek.Sunday;
    const int defaultEventDurationInDays = 7;
    const int defaultPiecesAwarded = 2, MostPiecesAwarded = 6;

    // Pieces along each side, picture by picture.
    static readonly int[] defaultPuzzleSize = [3, 4, 5];

    DayOfWeek firebaseEventRefreshDayOfWeek;
    int firebaseEventDurationInDays, firebaseNumPuzzles, firebasePiecesAwarded;
    /// <summary>
    /// Empty until the configuration is read; MakePuzzles would return no puzzles before that.
    /// </summary>
    int[] firebasePuzzleSize = [];
    bool firebaseAutoPlacementFeatureAvailable;

    protected override DayOfWeek eventRefreshDayOfWeek => firebaseEventRefreshDayOfWeek;
    protected override TimeSpan eventDuration => TimeSpan.FromDays(firebaseEventDurationInDays);

    protected override void UpdateDataWithFirebaseRemoteConfigValues()
    {
        var configuration = Game.firebaseRemoteConfig;
        firebaseEventRefreshDayOfWeek = (DayOfWeek)Read("jigsaw_event_start_day", (int)defaultEventRefreshDayOfWeek, 0, 6);
        // Unlike the values that go through Read, this one moves to the nearest limit: 10 days
        // become 7.
        firebaseEventDurationInDays = Math.Clamp(configuration.GetRemoteConfigValueInt("duration_of_jigsaw_event", defaultEventDurationInDays), 1, 7);
        firebaseNumPuzzles = configuration.GetRemoteConfigValueIntClamped("jigsaw_event_num_puzzles", defaultPuzzleSize.Length, 1, int.MaxValue);
        // One size for each default, so there are three however large firebaseNumPuzzles is. Keys
        // count from 1, the array from 0.
        firebasePuzzleSize = [.. defaultPuzzleSize.Select((size, i) =>
            Read($"jigsaw_event_puzzle_{i + 1}_size", size, KTRJigsawPuzzleData.MIN_PUZZLE_SIZE, KTRJigsawPuzzleData.MAX_PUZZLE_SIZE))];
        firebaseAutoPlacementFeatureAvailable = configuration.GetRemoteConfigValueBool("jigsaw_auto_placement_setting_enabled", true);
        firebasePiecesAwarded = Read("amount_of_jigsaw_pieces_awarded_per_game", defaultPiecesAwarded, 1, MostPiecesAwarded);

        // A value outside the range is dropped for the usual one, not moved to the limit: 9 pieces
        // per game give 2, not 6.
        int Read(string key, int usual, int least, int most) =>
            configuration.GetRemoteConfigValueInt(key, usual) is var value && value >= least && value <= most ? value : usual;
    }

    KTRJigsawPuzzleData[] MakePuzzles(KTRJigsawEventDefinition definition)
    {
        var pictures = definition.jigsawPuzzleAssets.Count;
        // Too few pictures are logged, but the week still goes ahead with those there are.
        if (firebaseNumPuzzles > pictures)
            KTRLogger.LogErrorFormat("Unable to populate puzzle {0} for id: {1} - not enough puzzle assets!", pictures, definition.definitionId);
        // The shortest of three counts wins: 5 puzzles asked for, 4 pictures and 3 sizes make 3
        // puzzles.
        return [.. firebasePuzzleSize.Take(Math.Min(firebaseNumPuzzles, pictures)).Select(static size => new KTRJigsawPuzzleData(new(size, size)))];
    }
}
