/*
 * Fills a panel with the first-play, score and moves boards of one deal. PopulateWithWinningDeal
 * stores the deal, shows its day, marks new places and draws a board; a chosen tab and a changed
 * name lead back to ShowLeaderboardWithIndex. WonResult ties the deal to the game just won, and
 * the badges, the own result and the times depend on it. The tab is kept here for redrawing and in
 * the shared Tabs for the next deal.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>The results of all who have played a deal, on three boards. Those of a day's deal lead to the days before and after.</summary>
public sealed partial class KTRLeaderboardController : PanelUI<KTRLeaderboardElements>
{
    /// <summary>
    /// These numbers are also the places of the toggles and what Tabs.winningDeal keeps, so a new
    /// order has to change in all of them.
    /// </summary>
    const int FirstPlayTab = 0;
    const int ScoreTab = 1;
    const int MovesTab = 2;

    int selectedLeaderboardIndex;

    protected override IReadOnlyList<Template<KTRLeaderboardElements>> layoutPrefabs => [LeaderboardView.Any];

    /// <summary>The one whose boards are shown; null while it is awaited, and when it can't be had.</summary>
    public Deal? currentDeal { get; private set; }

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRLeaderboardTabs Tabs => GameManager.instance.leaderboardTabs;

    /// <summary>Of the deal that is shown, if the player has just won it.</summary>
    KTRGameWonResult? WonResult => currentDeal == Logic.currDeal ? Logic.gameWonResult : null;

    /// <summary>
    /// A win just made is a result even while the three lists are empty. Without one, a null deal
    /// fails the pattern and counts as having none.
    /// </summary>
    bool HasResults => WonResult is not null
        || currentDeal is { scoreLeaderboard.entries: var scores, movesLeaderboard.entries: var moves, firstPlayLeaderboard.entries: var first }
        && scores.Count + moves.Count + first.Count > 0;

    public void PopulateWithWinningDeal(Deal deal)
    {
        // Comes before the badges and the board, because both read WonResult, which compares
        // currentDeal with the deal in play.
        currentDeal = deal;
        ShowDay(deal);
        BadgeNewPlaces();
        ShowLeaderboardWithIndex(Tabs.winningDeal);
    }

    /// <summary>Offers to show how the deal is won.</summary>
    public void ShowSMHTWButton(bool show) => ForEachLayout(board => board.smhtwButton.Object.Active = show);

    public override void ViewWasDismissed()
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.LEADERBOARD_CLOSED,
            KTRAnalyticsKeys.LEADERBOARD_DAYS, leaderboardsChangeCount.ToString(CultureInfo.InvariantCulture));
        base.ViewWasDismissed();
    }

    protected override void Connect(KTRLeaderboardElements board)
    {
        board.leaderboardToggle.onSelectionChanged = ShowLeaderboardWithIndex;
        board.previousLeaderboardButton.targetButton.Clicked.Add(() => GoToDay(-1));
        board.nextLeaderboardButton.targetButton.Clicked.Add(() => GoToDay(1));
        board.nicknameButton.Clicked.Add(ChangeName);
        board.smhtwButton.Clicked.Add(() => UIManager.instance.OnSMHTWButtonPressed(this, currentDeal!));
    }

    void ChangeName()
    {
        var player = GameManager.instance.nicknameManager;
        // Read before the player can change it: the callback needs the old name to find the
        // entries that still carry it. If no deal is there by then, only the redrawing is done.
        var former = player.nickname;
        UIManager.instance.ShowNicknameUpdate(() =>
        {
            currentDeal?.RenameOnLeaderboards(former, player.nickname);
            ShowLeaderboardWithIndex(selectedLeaderboardIndex);
        });
    }

    void ShowLeaderboardWithIndex(int index)
    {
        selectedLeaderboardIndex = Tabs.winningDeal = index;
        var leaderboard = index switch
        {
            FirstPlayTab => currentDeal?.firstPlayLeaderboard,
            MovesTab => currentDeal?.movesLeaderboard,
            _ => currentDeal?.scoreLeaderboard,
        };
        var entries = leaderboard?.entries ?? [];
        var aliases = GameManager.instance.nicknameManager.GetPlayerAliases();
        // Looks through the whole list, not just the rows that fit, so the player's result can
        // stand below the board without being on it. It is null when no entry has one of their
        // names.
        var own = entries.Find(entry => aliases.Contains(entry.name));
        var lines = entries.Take(leaderboard?.numSlots ?? 0)
            .Select(entry => new LeaderboardLine(NameOf(entry, aliases), ValueOf(entry.score, entry.moves), entry == own)).ToList();
        ForEachLayout(board =>
        {
            board.leaderboardToggle.SetToggleActive(index);
            // HasResults asks about all three boards, so one empty tab beside a filled one keeps
            // the boards and shows its message there. The podium has no sentence while the deal is
            // awaited, and the message once a deal without results has come.
            if (HasResults) board.ShowBoards();
            else board.ShowPodium(leaderboard is null ? "" : LocKey.KTR.EMPTY_LEADERBOARD_MESSAGE);
            board.ShowEntries(lines, LocKey.KTR.EMPTY_LEADERBOARD_MESSAGE);
            board.footerText.Text = index == MovesTab ? "" : GetTimes(entries);
        });
        ShowPersonalBest(own);
    }

    void ShowPersonalBest(KTRWinDealLeaderboardEntry? own)
    {
        // A repeated win has no place among first plays, so that tab says so and gives no value,
        // even if an earlier first play is on the board.
        var isMissedFirstPlay = selectedLeaderboardIndex == FirstPlayTab && WonResult is { wasReplay: true };
        var header = isMissedFirstPlay ? LocKey.KTR.NOT_FIRST_PLAY : selectedLeaderboardIndex == MovesTab ? LocKey.KTR.YOUR_MOVES : LocKey.KTR.YOUR_SCORE;
        // The first case that fits decides. The win just made goes before the entry on the board:
        // with 1200 now and 1500 on the board, 1200 is shown.
        var value = isMissedFirstPlay ? ""
            : WonResult is { } won ? ValueOf(won.score, won.moves)
            : own is not null ? ValueOf(own.score, own.moves)
            : KTRLocalization.Get(LocKey.KTR.EMPTY_VALUE);
        ForEachLayout(board => (board.personalBestHeader.Text, board.personalBestValueLabel.Text) = (KTRLocalization.Get(header), value));
    }

    /// <summary>
    /// Depends on the chosen tab, so selectedLeaderboardIndex has to be set before any line is
    /// made.
    /// </summary>
    string ValueOf(int score, int moves) => (selectedLeaderboardIndex == MovesTab ? moves : score).ToDelimitedString();

    /// <summary>That of this game, and the best of all.</summary>
    string GetTimes(List<KTRWinDealLeaderboardEntry> entries)
    {
        // Min needs at least one entry, so an empty list gets a text of its own. The best time
        // counts entries beyond the shown rows, too.
        var best = KTRLocalization.Get(LocKey.KTR.BEST_TIME, entries is []
            ? KTRLocalization.Get(LocKey.KTR.EMPTY_TIME) : KTRUtil.GetUserFriendlyTimeString(entries.Min(static entry => entry.time)));
        // The player's time is left out without a win, and on the first-play tab also when the win
        // was a repeated one.
        return WonResult is not { } won || selectedLeaderboardIndex == FirstPlayTab && won.wasReplay ? best
            : $"{KTRLocalization.Get(LocKey.KTR.YOUR_TIME, KTRUtil.GetUserFriendlyTimeString(won.time))}  ·  {best}";
    }

    // Results from before the player had a name are theirs, too.
    static string NameOf(KTRWinDealLeaderboardEntry entry, IReadOnlyList<string> aliases) => entry.name switch
    {
        "" => KTRLocalization.Get(LocKey.KTR.ANONYMOUS),
        KTRNickname.ANONYMOUS_NICKNAME => aliases.Count > 1 ? aliases[0] : KTRLocalization.Get(LocKey.KTR.ANONYMOUS),
        var name => name,
    };

    /// <summary>On the boards that the last win has changed, until they have been seen.</summary>
    void BadgeNewPlaces()
    {
        var places = WonResult is { hasViewedLeaderboards: false } won ? won.winningDealLeaderboardResults : null;
        ForEachLayout(board =>
        {
            Badge(FirstPlayTab, places?.newBestFirstPlay);
            Badge(ScoreTab, places?.newBestScore);
            Badge(MovesTab, places?.newBestMoves);

            void Badge(int tab, bool? isNew)
            {
                // Null and false both hide the badge, so a deal without a new win also clears
                // those of the deal before.
                KTRBadge.SetShown(board.leaderboardToggle.GetToggleAtIndex(tab)!.Object, isNew == true);
            }
        });
        // Set only after the results were read above; the next call for the same win finds it set
        // and shows no badges.
        if (WonResult is { } seen) seen.hasViewedLeaderboards = true;
    }
}
