/*
 * Builds the rows of the statistics menu: first both modes, then daily challenges, holiday events,
 * gardens and levels, as far as they are available. The rows are made at once, but their numbers
 * are handed over as functions, to be read when a row asks for them. The modes get theirs from the
 * records of GildrunStatistics, the other groups from the managers of their features.
 */
using Gildrun.Daily;
using Gildrun.Events;
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

public sealed partial class GildrunStatistics
{
    const string WIN_STATISTICS_FORMAT = "{0} ({1})";

    /// <summary>The rows of the statistics menu.</summary>
    public List<KTRListViewEntryModelBase> GetEntriesForStatisticsMenu() =>
    [
        .. EntriesForMode(LocKey.Game.STANDARD_MODE, StandardMode),
        .. EntriesForMode(LocKey.Game.HARD_MODE, HardMode),
        .. KTRDailyChallengesManager.instance.Exists() ? EntriesForDays() : [],
        .. KTRHolidayEventsManager.IsFeatureAvailable() ? EntriesForWeeks() : [],
        .. KTRRoyalGardenEventsManager.IsFeatureAvailable() ? EntriesForGardens() : [],
        .. KTRProgressionManager.IsProgressionEnabled() ? EntriesForLevels() : [],
    ];

    /// <summary>
    /// The rows are the same for both modes; mode is the ending of the record keys and so picks the
    /// numbers.
    /// </summary>
    IEnumerable<KTRListViewEntryModelBase> EntriesForMode(LocKey.Game header, string mode)
    {
        return
        [
            new KTRListViewEntryModelHeader { ID = header.ToString(), header = header, isCollapsible = false },
            new KTRListViewEntryModelStat { ID = "GAMES_WON", name = LocKey.KTR.GAMES_WON, isHeadline = true, stat = () => GamesWon(mode) },
            Entry("GAMES_LOST", LocKey.KTR.GAMES_LOST, Losses, Icons.SadCard),
            Headline("BEST_SCORE", LocKey.KTR.BEST_SCORE, BestScore),
            Entry("AVERAGE_SCORE", LocKey.KTR.AVERAGE_SCORE, AverageScore, Icons.Score),
            Headline("BEST_TIME", LocKey.Game.BEST_WINNING_TIME, BestTime),
            Entry("AVERAGE_TIME", LocKey.KTR.AVERAGE_TIME, AverageTime, Icons.Clock),
            Entry("BEST_MOVES", LocKey.KTR.BEST_MOVES, BestMoves, Icons.Moves),
            Entry("AVERAGE_MOVES", LocKey.KTR.AVERAGE_MOVES, AverageMoves, Icons.Moves),
            Entry("WINS_NO_UNDO", LocKey.KTR.WINS_NO_UNDO, WinsNoUndo, Icons.Undo),
            Entry("CURRENT_WINNING_STREAK", LocKey.KTR.CURRENT_WINNING_STREAK, CurrentStreak, Icons.Streak),
            Entry("BEST_WINNING_STREAK", LocKey.KTR.BEST_WINNING_STREAK, BestStreak, Icons.Streak),
        ];

        // The record is looked up here, while the list is built, and must exist for the name and
        // mode together; without it the whole menu fails, not just one row.
        KTRListViewEntryModelStat Entry(string id, Wording name, string record, Sprite icon) =>
            new() { ID = id, name = name, icon = icon, stat = GetRecord<Record>(record + mode)!.ValueString };

        KTRListViewEntryModelStat Headline(string id, Wording name, string record) =>
            new() { ID = id, name = name, isHeadline = true, stat = GetRecord<Record>(record + mode)!.ValueString };
    }

    /// <summary>
    /// The manager must exist, which the menu checks before it calls, since its archives are read
    /// at once.
    /// </summary>
    static IEnumerable<KTRListViewEntryModelBase> EntriesForDays()
    {
        var days = KTRDailyChallengesManager.instance.archives;
        return
        [
            new KTRListViewEntryModelHeader { ID = "DailyChallenge", header = LocKey.KTR.DAILY_CHALLENGE, isCollapsible = false },
            Number("Crowns", LocKey.KTR.CROWNS, Icons.Crown, () => days.totalChallengesCompleted.ToDelimitedString()),
            Number("Trophies", LocKey.KTR.TROPHIES, Icons.Trophy, () => days.GetTotalNumberOfTrophiesEarned().ToDelimitedString()),
        ];
    }

    /// <summary>
    /// The feature must be available. Whether the header is folded is read once from the settings,
    /// and a change is written back to the same settings, so the next list starts out as the player
    /// left it.
    /// </summary>
    static IEnumerable<KTRListViewEntryModelBase> EntriesForWeeks()
    {
        var (weeks, settings) = (KTRHolidayEventsManager.instance, GameManager.instance.gameSettings);
        return
        [
            FoldingHeader("HolidayEvents", LocKey.KTR.HOLIDAY_EVENTS_STATS_HEADER,
                settings.statisticsHolidayEventsHeaderCollapsed, isCollapsed => settings.statisticsHolidayEventsHeaderCollapsed = isCollapsed),
            Number("HolidayEventsDealsCompleted", LocKey.KTR.HOLIDAY_EVENTS_DEALS_COMPLETED, Icons.Map, () => weeks.GetNumDealsCompleted().ToDelimitedString()),
            Number("HolidayEventsBadgesEarned", LocKey.KTR.HOLIDAY_EVENTS_BADGES_EARNED, Icons.Badge, () => weeks.GetNumRewardsEarned().ToDelimitedString()),
        ];
    }

    /// <summary>
    /// Folds like the holiday events, but with a setting of its own.
    /// </summary>
    static IEnumerable<KTRListViewEntryModelBase> EntriesForGardens()
    {
        var (gardens, settings) = (KTRRoyalGardenEventsManager.instance, GameManager.instance.gameSettings);
        return
        [
            FoldingHeader("RoyalGardenEvents", LocKey.KTR.ROYAL_GARDEN_EVENT_STATS_HEADER,
                settings.statisticsRoyalGardenEventsHeaderCollapsed, isCollapsed => settings.statisticsRoyalGardenEventsHeaderCollapsed = isCollapsed),
            Number("RoyalGardenEventsGardensCompleted", LocKey.KTR.ROYAL_GARDEN_EVENT_GARDENS_COMPLETED, Icons.Flower, () => gardens.GetNumGardensCompleted().ToDelimitedString()),
            Number("RoyalGardenEventsBadgesEarned", LocKey.KTR.ROYAL_GARDEN_EVENT_BADGES_EARNED, Icons.Badge, () => gardens.GetNumRewardsEarned().ToDelimitedString()),
        ];
    }

    /// <summary>
    /// These rows need progression to be enabled, which the menu asks first.
    /// </summary>
    static IEnumerable<KTRListViewEntryModelBase> EntriesForLevels()
    {
        var levels = KTRProgressionManager.instance;
        return
        [
            new KTRListViewEntryModelHeader { ID = "LEVELING", header = LocKey.KTR.LEVELING, isCollapsible = false },
            Number("LEVEL", LocKey.KTR.LEVEL, Icons.Star, () => levels.GetPlayerLevel().ToDelimitedString()),
            Number("TOTAL_XP", LocKey.KTR.TOTAL_XP, Icons.Experience, () => levels.GetTotalPlayerExp().ToDelimitedString()),
            Number("XP_TO_NEXT_LEVEL", LocKey.KTR.XP_TO_NEXT_LEVEL, Icons.Experience, () => levels.GetRemainingExpThresholdForNextPlayerLevel().ToDelimitedString()),
        ];
    }

    /// <summary>
    /// Leaves isCollapsible at its default, where the plain headers set it to false. The action
    /// gets the new state and has to store it, since nothing here does.
    /// </summary>
    static KTRListViewEntryModelHeader FoldingHeader(string id, LocKey.KTR header, bool isCollapsed, Action<bool> changed) =>
        new() { ID = id, header = header, isCollapsed = isCollapsed, collapsibleStatusChanged = changed };

    /// <summary>
    /// For numbers that no record holds: the function runs anew at each reading, so the row shows
    /// the present state.
    /// </summary>
    static KTRListViewEntryModelStat Number(string id, Wording name, Sprite icon, Func<string> number) =>
        new() { ID = id, name = name, icon = icon, stat = number };

    string GamesWon(string mode)
    {
        var won = ValueOf(Wins, mode);
        var played = won + ValueOf(Losses, mode);
        var number = won.ToDelimitedString();
        // Without a game there is no share to show, and 0 / 0 would not give a number. With 3 wins
        // and 1 loss the share is 3 / 4 = 0.75; without the cast to float, whole-number division
        // would make it 0.
        return played == 0 ? number : string.Format(WIN_STATISTICS_FORMAT, number, KTRLocalization.ToPercent((float)won / played, 2));
    }
}
