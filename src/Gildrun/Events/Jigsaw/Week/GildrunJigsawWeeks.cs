using Gildrun.Core;
using Gildrun.Puzzles;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The pictures of each week. Eight of them give it their names, by turns; of the others, two follow.</summary>
static class GildrunJigsawWeeks
{
    // A further picture must not change those of the weeks that players have finished.
    const int WeeksInYear = 53, Names = 8, Followers = 12;

    /// <summary>The Sunday with which the first week begins.</summary>
    public static readonly DateTime FirstWeek = new(2026, 1, 4);

    static readonly KTRJigsawPuzzleAssets[] pictures = [.. GildrunPuzzles.All.Select(static picture => new KTRJigsawPuzzleAssets(picture))];

    // Their numbers are their Sundays. In later years the same weeks come again.
    public static readonly KTREventDefinitionCollectionSO<KTRJigsawEventDefinition> Definitions = new()
    {
        eventDefinitions = [.. Enumerable.Range(0, WeeksInYear).Select(static week => new KTRJigsawEventDefinition(
            pictures[week % Names], pictures[Names + 2 * week % Followers], pictures[Names + (2 * week + 1) % Followers])
        {
            definitionId = KTRUtil.ConvertDateToInt(FirstWeek.AddDays(7 * week)),
            eventName = (LocKey.KTR)LocKey.Find($"KTR.PUZZLE_EVENTS_NAME_{week % Names + 1}"),
        })],
    };
}
