/*
 * Fills the leaderboard panel with the player's own best games of one type, with a tab for each
 * time scope. PopulateWithLocalLeaderboard sets the type, which BestOf needs, then the badges and
 * the board, and marks the entries as viewed last, because the badges ask for unviewed ones. Tabs
 * keeps the chosen tab for the next time.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Progression.KTRLocalLeaderboard;

namespace Gildrun.Progression;

/// <summary>The player's own best games.</summary>
public sealed class KTRLocalLeaderboardController : PanelUI<KTRLeaderboardElements>
{
    // As the tabs stand.
    static readonly TimeScope[] scopes = [TimeScope.AllTime, TimeScope.Month, TimeScope.Week];

    int localLeaderboardType;

    protected override IReadOnlyList<Template<KTRLeaderboardElements>> layoutPrefabs => [LeaderboardView.Any];

    static KTRLocalLeaderboardsManager Leaderboards => GameManager.instance.localLeaderboards;
    static KTRLeaderboardTabs Tabs => GameManager.instance.leaderboardTabs;

    public void PopulateWithLocalLeaderboard(int leaderboardType)
    {
        localLeaderboardType = leaderboardType;
        ForEachLayout(BadgeNewPlaces);
        ShowLeaderboardWithIndex(Tabs.local);
        Leaderboards.MarkAllEntriesAsViewed();
    }

    protected override void Connect(KTRLeaderboardElements board)
    {
        board.title.Text = KTRLocalization.Get(LocKey.KTR.LOCAL_LEADERBOARD_HEADER);
        board.leaderboardToggle.SetToggleLabels(
        [
            KTRLocalization.Get(LocKey.KTR.LOCAL_LEADERBOARD_ALL_TIME_TAB),
            KTRLocalization.Get(LocKey.KTR.LOCAL_LEADERBOARD_MONTH_TAB),
            KTRLocalization.Get(LocKey.KTR.LOCAL_LEADERBOARD_WEEK_TAB),
        ]);
        board.leaderboardToggle.onSelectionChanged = ShowLeaderboardWithIndex;
        // KTRLeaderboardController uses the same elements; here nothing fills these parts or
        // answers their buttons.
        board.dayRow.Active = board.personalBestParent.Active = board.footerText.Object.Active = board.buttons.Active = false;
    }

    void ShowLeaderboardWithIndex(int index)
    {
        Tabs.local = index;
        var lines = BestOf(scopes[index]).Select(static entry => new LeaderboardLine(
            KTRUtil.GetCultureAppropriateDateTimeString(entry.date), entry.score.ToDelimitedString(), entry.date == Leaderboards.lastWin)).ToList();
        ForEachLayout(board =>
        {
            board.leaderboardToggle.SetToggleActive(index);
            // Asks for all time, not for the chosen scope: a player with older games but none this
            // week keeps the boards and reads the message there.
            if (BestOf(TimeScope.AllTime) is []) board.ShowPodium(LocKey.KTR.LOCAL_LEADERBOARD_EMPTY_MESSAGE);
            else board.ShowBoards();
            board.ShowEntries(lines, LocKey.KTR.LOCAL_LEADERBOARD_EMPTY_MESSAGE);
        });
    }

    /// <summary>Where the last game has thrown out another one.</summary>
    void BadgeNewPlaces(KTRLeaderboardElements board)
    {
        if (!Leaderboards.hasUnviewedEntries) return;

        // All ten ranks have to be filled: with nine games in a scope the last win gets no badge,
        // with ten it does if it is among them.
        foreach (var (i, scope) in scopes.Index())
            if (BestOf(scope) is { Length: NUM_LEADERBOARD_RANKS } best && best.Any(static entry => entry.date == Leaderboards.lastWin))
                KTRBadge.Attach(board.leaderboardToggle.GetToggleAtIndex(i)!.Object);
    }

    KTRLocalLeaderboardEntry[] BestOf(TimeScope scope)
    {
        if (Leaderboards.GetLeaderboard(localLeaderboardType, scope) is not { } leaderboard) return [];

        // Games too old for the scope have to go first, or they would take up ranks. More than ten
        // can still be left, hence the limit below.
        leaderboard.ClearExtraEntries();
        return [.. leaderboard.entries.Take(NUM_LEADERBOARD_RANKS)];
    }
}
