/*
 * Follows backgrounds offered by a server from the manifest to the picture on the playfield. Local
 * servers answer with the manifest and the pictures, and parameters.json tells the game which
 * address to ask. A manifest fetched in one run takes effect in the next, so the tests go through
 * several starts: Start saves, closes the stage and opens another on the same data. Dispose closes
 * the stage before it deletes the files, so that no test meets the downloads of another.
 */
using System.Text.Json;
using Engine.Tests.Web;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Tests.Online;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class DownloadTests : IDisposable
{
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    /// <summary>
    /// The same tiny bitmap answers for thumbnails, large pictures and the message box.
    /// </summary>
    readonly LocalServer pictures = new(LocalServer.Answer("200 OK", TinyPicture.Bmp));
    GameStage? stage;

    static KTRCustomizationOptions Options => GameManager.instance.gameLogic.playCustomizationOptions;

    public void Dispose()
    {
        // The tests that never call Start have no stage.
        stage?.Dispose();
        pictures.Dispose();
        File.Delete(parameters);
        if (Directory.Exists(Path.Combine(Folders.Data, "dlc"))) Directory.Delete(Path.Combine(Folders.Data, "dlc"), recursive: true);
    }

    [Fact]
    public void A_background_is_offered_at_the_second_start_and_worn_at_the_third()
    {
        // Only "due" may be announced: "early" begins in 2100, and "unknown" points to 71, which
        // is refused for the spelling of its scale mode. Of the backgrounds, 70 and 5 remain,
        // since 0 is refused too and 4 is switched off.
        var manifest = new KTRDynamicContentJsonManifest
        {
            promotions = [Promotion("early", "2100-01-01", 70), Promotion("unknown", "2001-01-01", 71), Promotion("due", "2001-01-01", 70)],
            backgrounds = [Background(70, "Crop"), Background(71, "crop"), Background(0, "Crop"), Background(5, "ScaleToFit"), Background(4, "Crop", isActive: false)],
        };
        using var server = new LocalServer(LocalServer.Answer("200 OK", JsonSerializer.Serialize(manifest)));
        // The game puts its full version in place of [clientVersion] and adds parameters of its
        // own, as the recorded question shows.
        File.WriteAllText(parameters, $$"""{"DlcEndpointUrl": "{{server.Address}}list?of=[clientVersion]", "DlcEndpointUrlSecret": "hush"}""");
        Start();
        // The first run must keep both the manifest and the small pictures before it is closed, or
        // the second would have nothing to offer.
        stage!.RunUntil(static () => Array.Exists(KTRDynamicContentManager.KeptFiles, File.Exists));
        var isDone = false;
        KTRDynamicContentManager.instance.dlcImageCache.WaitForAllDownloadsToComplete(() => isDone = true);
        stage!.RunUntil(() => isDone);
        Assert.StartsWith($"GET /list?of={KTRUtil.versionFull}?v=1&h=0&i=", server.Questions.Single());
        // The run that fetched the manifest doesn't use it yet.
        Assert.Null(Options.GetBackgroundForId(70));

        Start();
        var box = ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement;
        Assert.Equal("due", box.title.Text);
        box.button1.OnPointerClick(new());
        stage!.RunFor(1);
        // Opened at the card faces so that the backgrounds' tab is not selected yet. Its badge has
        // to be there first and go when the tab is chosen.
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardFace)!;
        var tabs = picker.currentlyDisplayedElement.tabView;
        Assert.True(tabs.GetToggleAtIndex(0)!.Object.GetInChildren<KTRBadge>().Exists());
        tabs.GetToggleAtIndex(0)!.IsOn = true;
        Assert.False(tabs.GetToggleAtIndex(0)!.Object.GetInChildren<KTRBadge>().Exists());
        var newOne = picker.Object.AllInChildren<KTRCustomizeItem>().Find(static item => item.Model.UniqueId == 70)!;
        // The new background must be in view without any scrolling by the player.
        Assert.True(newOne.Object.GetInParents<ScrollView>()!.IsItemVisible(newOne.Rect));

        var offered = Array.FindAll(Options.GetCustomizationBackgrounds(), static look => look is KTRIDownloadableDefinition && look.IsActive);
        Assert.Equal([5, 70], offered.Select(static look => look.UniqueId));
        // Switching off 4 on the server only withholds the downloadable one; the game's own
        // background with that number remains.
        Assert.Contains(Options.GetCustomizationBackgrounds(), static look => look.UniqueId == 4 && look is not KTRIDownloadableDefinition);
        // The former one stays until the new one has its picture.
        Assert.IsNotAssignableFrom<KTRIDownloadableDefinition>(Options.GetBackgroundForId(5));
        // No background of the game's own has the number 70, so there is nothing to show before
        // the download.
        Assert.Null(Options.GetBackgroundForId(70));

        var progress = new List<float>();
        var wanted = (KTRIDownloadableDefinition)offered[1];
        wanted.onDownloadProgress.Subscribe(progress.Add);
        var begin = Clock.RealTime;
        KTRDynamicContentManager.instance.StartDownload(wanted);
        stage!.RunUntil(() => !wanted.isDownloading);
        Assert.True(wanted.shouldShowTapToView);
        Assert.Equal(1, progress[^1]);
        // The local server answers quickly, yet the download must not count as finished before 2
        // on this clock. The upper bound is merely generous.
        Assert.InRange(Clock.RealTime - begin, 2, 1000);
        GameManager.instance.gameLogic.ChangeBackground(Options.GetBackgroundForId(70)!);

        Start();
        // The third start wears the chosen background, doesn't repeat the announcement and asks
        // the server nothing, because the manifest from the first start is still in use.
        Assert.Equal(70, GameManager.instance.gameLogic.currentBackground.UniqueId);
        Assert.IsNotType<KTRMessageBoxController>(UIManager.instance.GetTopmostUI());
        Assert.Single(server.Questions);

        var large = Array.Find(KTRDynamicContentManager.KeptFiles, static file => file.EndsWith("large70.bmp"))!;
        // Without its last four characters the picture is damaged. The resize makes the game read
        // it again, whereupon it has to show something else, fetch the file anew and then change
        // the texture.
        File.WriteAllText(large, TinyPicture.Bmp[..^4]);
        stage!.Host.Resize(300, 200);
        stage.RunFrame();
        var standIn = Picture();
        stage.RunUntil(() => File.Exists(large) && File.ReadAllText(large) == TinyPicture.Bmp);
        stage.RunUntil(() => Picture() != standIn);
        stage.Host.Resize(320, 200);
        stage.RunFor(1);

        // Files may go at any time. The picture of a wide window is cut to an upright one then, not squeezed.
        foreach (var file in KTRDynamicContentManager.KeptFiles) File.Delete(file);
        stage.Host.Resize(200, 320);
        stage.RunFor(1);
        var shown = GameManager.instance.playfield.background.Get<MeshRenderer>()!.Mesh!.Coordinates!;
        // With the files gone, only the picture cut for 320 × 200 is at hand, with an aspect of
        // 1.6. The upright window has one of 0.625, so it may show 0.625 / 1.6 = 0.39 of the
        // width.
        Assert.Equal(200 / 320f * 200 / 320f, shown.Max(static point => point.X) - shown.Min(static point => point.X), 0.001f);

        File.WriteAllText(parameters, """{"DlcEndpointUrl": "DYANMIC_CONTENT_DISABLED"}""");
        Start();
        // By the second start without the service, background 70 has given way to 0 and the kept
        // files are gone.
        Start();
        Assert.Equal(0, GameManager.instance.gameLogic.currentBackground.UniqueId);
        Assert.DoesNotContain(KTRDynamicContentManager.KeptFiles, File.Exists);

        static Texture? Picture() => GameManager.instance.playfield.background.Get<MeshRenderer>()!.OwnMaterial.Texture;
    }

    [Fact]
    public void Another_server_that_was_away_is_asked_again_at_the_next_start()
    {
        using var former = new LocalServer(LocalServer.Answer("200 OK", "{}"));
        File.WriteAllText(parameters, $$"""{"DlcEndpointUrl": "{{former.Address}}"}""");
        Start();
        stage!.RunUntil(static () => Array.Exists(KTRDynamicContentManager.KeptFiles, File.Exists));

        // A manifest is already kept, but it came from another address, so this server must be
        // asked. Its 503 must not count as an answer, or the next start would not ask again.
        using var away = new LocalServer(LocalServer.Answer("503 Away", ""));
        File.WriteAllText(parameters, $$"""{"DlcEndpointUrl": "{{away.Address}}"}""");
        Start();
        stage!.RunUntil(() => away.Questions.Count == 1);
        Start();
        stage!.RunUntil(() => away.Questions.Count == 2);
    }

    /// <summary>
    /// In turn: no JSON, null, a null list, a null entry, an id of the wrong type, and half of a
    /// surrogate pair.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("null")]
    [InlineData("""{"backgrounds": null}""")]
    [InlineData("""{"backgrounds": [null]}""")]
    [InlineData("""{"backgrounds": [{"uniqueId": "seven"}]}""")]
    [InlineData("""{"backgrounds": [{"name": "\ud800"}]}""")]
    public void What_is_no_manifest_is_not_taken_for_one(string text)
    {
        Assert.Null(KTRDynamicContentJsonManifest.Read(text));
        // Length is limited, so even a valid object is refused with 1,048,576 blanks behind it.
        // The 9,999 brackets must give null, not an exception. An unknown member such as "later"
        // does no harm.
        Assert.Null(KTRDynamicContentJsonManifest.Read("{}" + new string(' ', 1 << 20)));
        Assert.Null(KTRDynamicContentJsonManifest.Read(new string('[', 9999)));
        Assert.NotNull(KTRDynamicContentJsonManifest.Read("""{"backgrounds": [{"later": [1]}]}"""));
    }

    /// <summary>
    /// The picture counts as a square of 1 × 1 with y going up. At an aspect of 16/9 the full width
    /// leaves a height of 0.5625, which starts at (1 - 0.5625) / 2 = 0.21875 when centred. A scale
    /// of 2 at an aspect of 2 gives 0.5 × 0.25, moved to the right and top. A scale of 0.1 would
    /// reach beyond the picture and is held to the whole of it.
    /// </summary>
    [Theory]
    [InlineData("Crop", "Center", "Center", 1, 16 / 9f, 0, 0.21875f, 1, 0.5625f)]
    [InlineData("Crop", "Left", "Center", 1, 9 / 16f, 0, 0, 0.5625f, 1)]
    [InlineData("Crop", "Right", "Top", 2, 2, 0.5f, 0.75f, 0.5f, 0.25f)]
    [InlineData("Crop", "Center", "Bottom", 0.1f, 2, 0, 0, 1, 1)]
    [InlineData("ScaleToFit", "Right", "Top", 2, 2, 0, 0, 1, 1)]
    public void A_window_shows_the_part_that_the_server_says(
        string mode, string across, string up, float scale, float aspect, float x, float y, float width, float height)
    {
        // Both orientations share one crop, so the scale holds for wide and upright windows alike.
        var crop = new KTRDynamicContentJsonBgCropData { xScale = scale, yScale = scale };
        var background = KTRDynamicContentBackgroundDefinition.CreateFromJson(new()
        {
            uniqueId = 1, mainAsset = new() { asset1x = "a" }, scaleMode = mode, rotationMode = "DontRotate",
            portraitCropMode = across, landscapeCropMode = up, cropPortrait = crop, cropLandscape = crop,
        }, new(Folders.Data))!;

        var part = background.GetUVRectForBackgroundAspectRatio(aspect);
        Assert.Equal([x, y, width, height], [part.X, part.Y, part.Width, part.Height], static (expected, actual) => MathF.Abs(expected - actual) < 0.0001f);
    }

    /// <summary>
    /// All promotions last until 2200, so only the first date decides whether one is due.
    /// </summary>
    KTRDynamicContentJsonPromo Promotion(string id, string from, int background) => new()
    {
        promoId = id, popupMinDate = from, popupMaxDate = "2200-01-01", popupTitle = id, badgeSettings = true,
        popupImage = pictures.Address + "box.bmp", targetBackgrounds = [background],
    };

    /// <summary>
    /// The number is part of the file names, by which a test finds the kept picture again.
    /// </summary>
    KTRDynamicContentJsonBg Background(int id, string scaleMode, bool isActive = true) => new()
    {
        uniqueId = id, isActive = isActive,
        thumbnailImage = $"{pictures.Address}small{id}.bmp", mainAsset = new() { asset1x = $"{pictures.Address}large{id}.bmp" },
        scaleMode = scaleMode, rotationMode = "DontRotate", portraitCropMode = "Center", landscapeCropMode = "Center",
        cropPortrait = new(), cropLandscape = new(),
    };

    void Start()
    {
        if (stage is null)
        {
            stage = new(320, 200);
            return;
        }
        // Stores what was chosen in this run, even if the last save was only a moment ago; the
        // next stage reads it back.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        // The old stage goes first because the game is reached through static instances, which two
        // stages would share.
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        stage.RunFor(1);
    }
}
