/*
 * Holds the parts of one results layout and spreads the table data over its rows.
 * InsertTableEntries fills the rows and keeps the data, from which StartNewRecordAnimations later
 * picks the rows that get a star.
 */
using Gildrun.Daily;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>What the results show and change.</summary>
public sealed partial class KTRResultsElements : PanelElements
{
    const float StarTurn = KTRTweenerBase.TimeToRest;

    public Medallion resultIcon = null!;
    public Label subHeaderLabel = null!;
    public Label infoLabel = null!;
    public Label leftColumnTitle = null!;
    public Label rightColumnTitle = null!;
    public KTRResultsElementsRow[] resultRows = [];
    public StreakBadge streak = null!;
    public KTRTMPButton leaderboardButton = null!;
    public KTRTMPButton puzzlePieceButton = null!;
    public Label textCountdownTimer = null!;
    public KTRTMPButton buttonOne = null!;
    public KTRTMPButton buttonTwo = null!;
    public KTRImageFlasher nextDealFlasher = null!;

    KTRResultsData? resultsData;

    public void InsertTableEntries(KTRResultsData data)
    {
        resultsData = data;
        (leftColumnTitle.Text, rightColumnTitle.Text) = (data.leftColumnTitle, data.rightColumnTitle);
        // The layout has a fixed set of rows. With five rows and three entries, rows 0 to 2 are
        // filled and 3 and 4 hidden; entries beyond the last row are not shown.
        foreach (var (i, row) in resultRows.Index())
        {
            row.SetVisible(i < data.resultRows.Length);
            if (i >= data.resultRows.Length) continue;

            // One row is heard, and only where it can be seen.
            row.Configure(data.resultRows[i], playScoreAudio: i == 0 && Object.Active);
            // Either a personal record or a rank is enough to mark the row.
            row.Object.Mark(data.resultRows[i] is { newPersonalRecord: true } or { leaderboardRank: not KTRResultDataRow.NoRank });
        }
    }

    /// <summary>Gives a star to what the player did better than ever before.</summary>
    public void StartNewRecordAnimations()
    {
        // A row with a rank gets no star, because the star would take the place of the rank.
        // Before the table is filled there is nothing to pair, and the loop does not run.
        foreach (var (row, data) in resultRows.Zip(resultsData?.resultRows ?? []))
            if (data is { newPersonalRecord: true, leaderboardRank: KTRResultDataRow.NoRank }) row.StartStarRotation(StarTurn);
    }
}
