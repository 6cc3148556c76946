/*
 * Checks one row of the results table, copied from its template and driven by hand on a stage
 * whose time moves when a test runs it. Each test configures the row, runs the stage and reads the
 * labels or the star.
 */
using Gildrun.Screens;

namespace Gildrun.Tests.Screens;

public sealed class ResultsRowTests : IDisposable
{
    readonly GameStage stage = new();
    readonly KTRResultsElementsRow row = ResultsView.Any.Copy().resultRows[0];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_value_counts_up_and_a_rank_marks_the_row()
    {
        row.Configure(new("Score", new KTRResultsTweenedValue(250, value => $"{value:0} points"), new KTRResultsStaticValue("best"), 3), playScoreAudio: true);
        Assert.Equal(("0 points", "best", "Rank 3"), (row.leftColumnValue.Text, row.rightColumnValue.Text, row.leaderboardRanking.Text));
        Assert.Equal(row.highlightedColor, row.rowTitle.Color);

        // One second in, the number must lie strictly between 0 and 250. After three seconds it
        // must stand at exactly 250, with the label back at its normal scale.
        stage.RunFor(1);
        Assert.InRange(int.Parse(row.leftColumnValue.Text.Split(' ')[0]), 1, 249);
        stage.RunFor(2);
        Assert.Equal("250 points", row.leftColumnValue.Text);
        Assert.Equal(Vector3.One, row.leftColumnValue.Transform.LocalScale);
    }

    [Fact]
    public void The_star_of_a_record_takes_the_place_of_the_rank_and_turns_until_told_to_stop()
    {
        row.Configure(new("Score", null, null), playScoreAudio: false);
        Assert.False(row.leaderboardRanking.Object.Active);

        row.StartStarRotation(2);
        stage.RunFor(2.5f);
        Assert.True(row.personalRecordStar.Object.Active);
        Assert.NotEqual(0, row.personalRecordStar.Transform.LocalAngles.Z);

        row.StopStarRotation();
        // The angles are read after the stop, so half a second more must leave them as they are.
        var angles = row.personalRecordStar.Transform.LocalAngles;
        stage.RunFor(0.5f);
        Assert.Equal(angles, row.personalRecordStar.Transform.LocalAngles);
    }
}
