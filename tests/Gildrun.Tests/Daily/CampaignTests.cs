/*
 * Checks when a daily challenge campaign counts as upcoming, active or ending, and how many months
 * it opens. Begin writes the campaign into the parameters file and only then starts the stage,
 * because the game has to find the file there. Dispose deletes it so that later tests start
 * without a campaign.
 */
using Gildrun.Daily;
using static Gildrun.Daily.KTRDailyChallengeCampaignStatus;

namespace Gildrun.Tests.Daily;

public sealed class CampaignTests : IDisposable
{
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");

    static KTRDailyChallengesManager Manager => KTRDailyChallengesManager.instance;

    public void Dispose() => File.Delete(parameters);

    [Fact]
    public void A_campaign_is_told_before_it_begins_and_on_its_last_day()
    {
        // Three prior days put the notice at 29 May, so 28 May is still inactive. The end date
        // belongs to the campaign and counts as ending.
        using var stage = Begin("6/1/2025", "6/30/2025", months: 4);
        foreach (var (date, expected) in new[] { ("05-28", Inactive), ("05-29", Upcoming), ("06-01", Active), ("06-30", Ending), ("07-01", Inactive) })
            Assert.Equal(expected, Manager.dailyChallengeCampaign.GetStatus(DateTime.Parse($"2025-{date}")));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(12, 12)]
    public void A_running_campaign_opens_more_months_and_is_told_once(int months, int expected)
    {
        using var stage = Begin("1/1/2026", "1/1/2027", months);
        // A campaign of one month still leaves two months open, while twelve opens twelve.
        stage.RunUntil(() => Manager.numViewableMonths == expected);

        Assert.True(Manager.dailyChallengeCampaign.AttemptToShowCampaignMessage());
        Assert.False(Manager.dailyChallengeCampaign.AttemptToShowCampaignMessage());
    }

    GameStage Begin(string start, string end, int months)
    {
        File.WriteAllText(parameters,
            $$"""{"DCC_EventID": "try", "DCC_PriorDays": 3, "DCC_StartDate": "{{start}}", "DCC_EndDate": "{{end}}", "DCC_NumberOfMonthsAvailable": {{months}}}""");
        var stage = new GameStage();
        stage.RunFrame();
        return stage;
    }
}
