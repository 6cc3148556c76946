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
        using (var server = Serve(new() { getx = [promotion with { getXId = "0", endDate = "never" }, null, promotion] })) FetchList();
        Assert.False(Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));

        using (var server = new LocalServer(LocalServer.Answer("200 OK", "<html>")))
        {
            StartAgainWith(server);
            Assert.False(Manager.DisplayGetXPromotionForDate(new(2027, 1, 1)));
            // Its picture may still be on its way.
            stage.RunUntil(static () => Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));
            Assert.Equal("Do you like Gildrun?", ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).GetInstancedLayouts()[0].mainText.Text);
            stage.RunUntil(() => server.Questions.Count > 0);
        }
        StartAgainWith(server: null);
        Assert.False(Manager.DisplayGetXPromotionForDate(new(2026, 12, 24)));
        stage.RunFor(1);
        StartAgainWith(server: null);
        Assert.Empty(KTRCrossPromoManager.KeptFiles);
    }

    [Fact]
    public void Games_that_the_program_names_show_in_the_results_of_five_wins_a_day()
    {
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

        foreach (var order in (int[][])[[3, 1], [1], [3, 1]])
        {
            Manager.OnTrayWillOpen(Manager.toolbarGames);
            Assert.Equal(order, Places());
        }
    }

    static int[] Places() => [.. Manager.toolbarGames.Tags.Select(static tag => Manager.toolbarGames.At(tag)?.Game.id).OfType<int>()];

    KTRCrossPromoSpotData Game(int id) => new()
    {
        id = id, titleText = $"Game {id}", imageUrl = $"{pictures.Address}{id}.bmp", androidStoreUrl = "https://games.example/", iOsStoreId = "1", kochavaAttribution = pictures.Address,
    };

    LocalServer Serve(KTRCrossPromoJsonConfigObject list)
    {
        var server = new LocalServer(LocalServer.Answer("200 OK", JsonSerializer.Serialize(list)));
        StartAgainWith(server);
        return server;
    }

    void FetchList()
    {
        stage.RunUntil(static () => KTRCrossPromoManager.KeptFiles.Length > 1);
        stage.RunFor(2);
    }

    void StartAgainWith(LocalServer? server)
    {
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        File.WriteAllText(parameters, $$"""{"CpxEndpointUrl": "{{(server is null ? "" : server.Address + "promotionordering")}}", "CpxTrayResults": true}""");
        stage = new(isNewPlayer: false);
    }
}
