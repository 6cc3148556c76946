/*
 * Tests the promotion of other games: the box at the start, the tray, the results screen and the
 * mark on the settings button. A local server gives out the list and another the pictures, and the
 * game learns the list's address from a parameters file read at its start. Each change of server
 * therefore goes through StartAgainWith, which saves, ends the stage and begins a new one. Kept
 * lists and pictures lie in the data folder and survive this, so Dispose removes them.
 */
using System.Text.Json;
using Engine.Tests.Web;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Tests.Online;
using Gildrun.Ui;

namespace Gildrun.Tests.Engagement;

public sealed class PromotionTests : IDisposable
{
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    readonly LocalServer pictures = new(LocalServer.Answer("200 OK", TinyPicture.Bmp));
    /// <summary>
    /// The first nine bytes of a picture come with a status of success, so the download works but
    /// yields no usable picture.
    /// </summary>
    readonly LocalServer damaged = new(LocalServer.Answer("200 OK", TinyPicture.Bmp[..9]));
    GameStage stage = new();

    static KTRCrossPromoManager Manager => KTRCrossPromoManager.instance;

    public void Dispose()
    {
        stage.Dispose();
        pictures.Dispose();
        damaged.Dispose();
        File.Delete(parameters);
        if (Directory.Exists(Path.Combine(Folders.Data, "xpromo"))) Directory.Delete(Path.Combine(Folders.Data, "xpromo"), recursive: true);
    }

    [Fact]
    public void A_game_gets_its_box_at_the_next_start_once_and_nonsense_changes_nothing()
    {
        // On the first day no box comes by itself.
        GameManager.instance.freshInstallDateTime = KTRDateTime.Now;
        var promotion = new KTRCrossPromoGetXData
        {
            getXId = "1", titleText = "Lanterns", descriptionText = "Do you like <!GameName!>?", startDate = "2026-12-20", endDate = "2026-12-31",
            imageUrl = pictures.Address + "lanterns.bmp", androidStoreUrl = "https://games.example/", kochavaAttribution = pictures.Address, analyticsAppName = "Lanterns",
        };
        // An entry with an unreadable date and an empty one come before the good one, and neither
        // may spoil it. The box does not show in this run, since a fetched list serves from the
        // next start.
        using (var server = Serve(new() { getx = [promotion with { getXId = "0", endDate = "never" }, null, promotion] })) FetchList();
        Assert.False(Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));

        using (var server = new LocalServer(LocalServer.Answer("200 OK", "<html>")))
        {
            StartAgainWith(server);
            // The promotion ends on 31 December, so the first day of January is out of its range.
            Assert.False(Manager.DisplayGetXPromotionForDate(new(2027, 1, 1)));
            // Its picture may still be on its way.
            stage.RunUntil(static () => Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));
            Assert.Equal("Do you like Gildrun?", ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).GetInstancedLayouts()[0].mainText.Text);
            // The next start must not come before the nonsense has been asked for, or the test
            // would not show that it leaves the kept list alone.
            stage.RunUntil(() => server.Questions.Count > 0);
        }
        StartAgainWith(server: null);
        // The box has been shown once, and the new start still knows it. With an empty address the
        // kept files are gone by the start after this one.
        Assert.False(Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));
        stage.RunFor(1);
        StartAgainWith(server: null);
        Assert.DoesNotContain(KTRCrossPromoManager.KeptFiles, File.Exists);
    }

    [Fact]
    public void Games_that_the_program_names_show_in_the_results_of_five_wins_a_day()
    {
        // Without the component that holds the program's own games there is nothing to show. Once
        // it is there, each win uses up one of five showings.
        Assert.False(KTRTamskCrossPromoManager.ShouldShowTamskCrossPromoTray());
        var own = new SceneObject("Own games", GameManager.instance.Object).Add<KTRTamskCrossPromoManager>();
        own.tamskCrossPromoConfig = new() { crossPromoTrayAppDataList = [new("Lanterns", Resources.Load<Sprite>("Images/Interface/logo")!, "", "https://games.example/")] };
        for (var win = 0; win < 5; win++)
        {
            Assert.True(KTRTamskCrossPromoManager.ShouldShowTamskCrossPromoTray());
            own.UpdateTamskCrossPromoParamsAfterWinning();
        }
        Assert.False(KTRTamskCrossPromoManager.ShouldShowTamskCrossPromoTray());
    }

    [Fact]
    public void A_tray_has_the_games_whose_pictures_came_in_the_order_that_is_next()
    {
        using var server = Serve(new()
        {
            tray = new()
            {
                promotions = [Game(1), Game(2) with { imageUrl = damaged.Address + "2.bmp" }, Game(3), Game(4) with { titleText = "" }],
                promotionOrderings = [new([3, 1]), new([1])],
            },
        });
        FetchList();
        stage.RunUntil(static () => Manager.toolbarGames.HasAny);
        Assert.Equal([1, 3], Places());

        // Each opening takes the next ordering, and after the last the first comes again. An
        // ordering also chooses: with [1], game 3 is not shown.
        foreach (var order in (int[][])[[3, 1], [1], [3, 1]])
        {
            Manager.OnTrayWillOpen(Manager.toolbarGames);
            Assert.Equal(order, Places());
        }
    }

    [Fact]
    public void New_games_are_marked_in_the_settings_until_the_player_has_looked()
    {
        using var server = Serve(new() { tray = new() { badgeId = "spring", promotions = [Game(1)] } });
        FetchList();
        stage.RunUntil(static () => Manager.toolbarGames.HasAny);
        Assert.True(IsMarked());
        UIManager.instance.ShowMoreGames();
        Assert.False(IsMarked());

        // Even for a player of two days the mark stays away, and it does not return after a new
        // start with the same badgeId.
        GameManager.instance.freshInstallDateTime = KTRDateTime.Now.AddDays(-2);
        Assert.False(Manager.ShouldBadgeCrossPromoTray());
        StartAgainWith(server);
        stage.RunUntil(static () => Manager.toolbarGames.HasAny);
        Assert.False(IsMarked());

        static bool IsMarked() => UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(KTRToolbarButtons.Settings)!.Object.GetInChildren<KTRBadge>().Exists();
    }

    [Fact]
    public void Results_with_a_single_game_show_another_one_each_time()
    {
        using var server = Serve(new() { resultscreen = new() { promotions = [Game(1), Game(2)] } });
        FetchList();
        stage.RunUntil(static () => Manager.resultsGames.HasAny);
        // With the tray off, the results have a single place. The impression has to be noted
        // before AssignAll, which then gives the place to the other game, and after both to the
        // first again.
        Manager.resultsScreenTrayEnabled = false;
        List<int> shown = [];
        for (var i = 0; i < 3; i++)
        {
            shown.Add(Manager.resultsGames.At("results-1")!.Value.Game.id);
            Manager.CrossPromoSpotImpression("results-1");
            Manager.resultsGames.AssignAll();
        }
        Assert.Equal([1, 2, 1], shown);
    }

    [Theory]
    [InlineData("JP", "Try Number Place")]
    [InlineData("DE", "Try Nines")]
    public void A_game_may_have_another_name_in_Japan(string country, string expected)
    {
        // The country is an argument of the start, so the stage made with the fields has to give
        // way to a new one.
        stage.Dispose();
        stage = new(1280, 800, "--country", country);
        // The name is exchanged for the game with this bundle id and in Japan; Game(1) has no such
        // id and keeps its text. The field is static, so it is emptied again at the end.
        KTRCrossPromoGameList.numberPuzzle = ("games.nines", "Nines", "Number Place");
        Assert.Equal(expected, Manager.Localized(Game(1) with { androidBundleId = "games.nines" }, "Try Nines"));
        Assert.Equal("Try Nines", Manager.Localized(Game(1), "Try Nines"));
        KTRCrossPromoGameList.numberPuzzle = null;
    }

    /// <summary>
    /// A tag without a game gives null, which OfType leaves out: places with 1, nothing and 3 read
    /// as [1, 3].
    /// </summary>
    static int[] Places() => [.. Manager.toolbarGames.Tags.Select(static tag => Manager.toolbarGames.At(tag)?.Game.id).OfType<int>()];

    KTRCrossPromoSpotData Game(int id) => new()
    {
        id = id, titleText = $"Game {id}", imageUrl = $"{pictures.Address}{id}.bmp", androidStoreUrl = "https://games.example/", iOsStoreId = "1", kochavaAttribution = pictures.Address,
    };

    /// <summary>
    /// Starts the game again with the list as the server's answer. The caller disposes the server,
    /// which has to live as long as the game may ask it.
    /// </summary>
    LocalServer Serve(KTRCrossPromoJsonConfigObject list)
    {
        var server = new LocalServer(LocalServer.Answer("200 OK", JsonSerializer.Serialize(list)));
        StartAgainWith(server);
        return server;
    }

    /// <summary>
    /// More than one kept file shows that the list has arrived; the two seconds leave time for the
    /// rest to be fetched and written.
    /// </summary>
    void FetchList()
    {
        stage.RunUntil(static () => KTRCrossPromoManager.KeptFiles.Length > 1);
        stage.RunFor(2);
    }

    /// <summary>
    /// The order matters: preferences are saved while the old game still runs, and the parameters
    /// are written before the new one reads them. Without a server the address is empty, so no list
    /// is asked for.
    /// </summary>
    void StartAgainWith(LocalServer? server)
    {
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        File.WriteAllText(parameters, $$"""{"CpxEndpointUrl": "{{(server is null ? "" : server.Address + "promotionordering")}}", "CpxTrayResults": true}""");
        stage = new(isNewPlayer: false);
    }
}
