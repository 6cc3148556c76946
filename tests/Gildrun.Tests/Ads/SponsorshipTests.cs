/*
 * Checks who gets to see a sponsor's advert and that it comes only once. The parameters are
 * written before any stage starts, a manager with a single campaign "a" is made by hand, and games
 * are won until the player has the wanted number of them. The first attempt must agree with the
 * card on the screen, and a second one must fail.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Screens;

namespace Gildrun.Tests.Ads;

public sealed class SponsorshipTests : IDisposable
{
    readonly string file = Path.Combine(Folders.Data, "parameters.json");

    public void Dispose() => File.Delete(file);

    // The tests begin at noon on 22 December 2026.
    [Theory]
    [InlineData("US", 5, "12/22/2026", "12/23/2026", 100, true)]
    [InlineData("US", 4, "12/22/2026", "12/23/2026", 100, false)]
    [InlineData("DE", 5, "12/22/2026", "12/23/2026", 100, false)]
    [InlineData("US", 5, "12/23/2026", "12/24/2026", 100, false)]
    [InlineData("US", 5, "12/01/2026", "12/22/2026", 100, false)]
    [InlineData("US", 5, "2026-12-01", "12/23/2026", 100, false)]
    [InlineData("US", 5, "12/22/2026", "12/23/2026", -5, false)]
    public void A_sponsor_comes_once_to_players_who_know_the_game(string country, int wins, string start, string end, int chance, bool comes)
    {
        // The first row fits and each other row spoils one thing. An end of 12/22 is already over
        // at noon on that day, and a start written as 2026-12-01 is not accepted.
        File.WriteAllText(file, Json.Write(new
        {
            SponsorshipPromptEnabled_a = true, SponsorshipPromptStartDate_a = start, SponsorshipPromptEndDate_a = end, SponsorshipPromptChance_a = chance,
        }));
        // A first visit is begun, paused and closed, so that the stage under test starts for a
        // player who has been here before.
        using (new GameStage()) GameManager.instance.OnPause(true);
        using var stage = new GameStage(isNewPlayer: false, arguments: ["--country", country]);
        var sponsors = new SceneObject("Sponsors").Add<KTRSponsorshipManager>(static made => made.sponsorshipPromptConfigs = [new("a", "A", new(static () => null, "A"))]);
        var logic = GameManager.instance.gameLogic;
        for (var i = 0; i < wins; i++) logic.stats.UpdateGameWonStatistics(logic.logicState, score: 500);

        Assert.Equal(comes, sponsors.AttemptToShowSponsorshipPrompt(logic.stats));
        Assert.Equal(comes, UIManager.instance.IsShowingUI<AdCardController>());
        // The refusal has to survive saving and loading, not just last as long as the manager
        // does.
        using var store = new KTRDictionaryStorage();
        sponsors.SaveMyData(store);
        sponsors.LoadMyData(store);
        Assert.False(sponsors.AttemptToShowSponsorshipPrompt(logic.stats));
    }
}
