/*
 * Builds the object tree of the main scene in code and runs frames until the game in it is ready.
 * Start registers Build under the scene's name, loads the scene by that name and then drives the
 * caller's frame action. Build adds the services first, then the events, the interface, the table
 * camera and the playfield, and joins them in GameLogic and GameManager. The order matters where a
 * later object is handed an earlier one: camera to playfield, playfield to logic, and these with
 * the events to the game manager. Trial switches replace or add some managers on the way.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.MiniGames;
using Gildrun.Online;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Trial;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>Everything that is there for as long as the game runs: its managers, its cameras and the canvases of its views.</summary>
static class MainScene
{
    public const string Name = "Main";

    /// <summary>Begins the game by hand, without a window or a loading screen.</summary>
    public static void Start(Action runFrame)
    {
        Assets.Provide();
        Scenes.Register(Name, Build);
        Scenes.Load(Name);
        // Existence is asked first, because there may be no manager yet whose isInitialized could
        // be read.
        for (var frame = 0; !(KTRGameManagerBase.instance.Exists() && KTRGameManagerBase.instance.isInitialized); frame++)
        {
            // The condition is checked before this limit, so a game that is ready after the
            // hundredth frame still passes. Frames 0 to 99 run, and then a game that can't start
            // ends in an exception instead of an endless loop.
            if (frame == 100) throw new InvalidOperationException("The game does not begin; the log says why.");
            runFrame();
        }
    }

    public static void Build(SceneObject root)
    {
        Assets.ProvideSuits();
        var managers = new SceneObject("Managers", root);
        managers.Add<KTRThreadManager>();
        managers.Add<KTRStorageManager>();
        managers.Add<KTRTimerManager>();
        managers.Add<KTRTweenManager>();
        // One of the two advert managers is added, never both. The rest of the advert trial has to
        // wait until the logic and its customization options exist.
        if (TrialAdverts.IsWanted) managers.Add<TrialAdManager>();
        else managers.Add<AdManager>();
        managers.Add<KTRNetworkingManager>();
        managers.Add<GildrunAnalyticsManager>();
        managers.Add<KTRLinkManager>();
        AddDealServer(managers);
        PrivacyServer.AddTo(managers);
        managers.Add<KTRABTestManager>();
        managers.Add<KTRProgressionManager>();
        managers.Add<KTRPuzzleManager>();
        managers.Add<KTRGoalsManager>();
        managers.Add<KTRDailyStreakManager>();
        managers.Add<KTRNotificationManager>();
        managers.Add<KTRDynamicContentManager>();
        managers.Add<KTRCrossPromoManager>();
        if (TrialGames.IsWanted) managers.Add<KTRTamskCrossPromoManager>(static own => own.tamskCrossPromoConfig = TrialGames.Config);
        if (TrialMatchManager.IsWanted) TrialMatchManager.AddTo(managers);
        managers.Add<KTRMiniGameManager>();
        managers.Add<ExpeditionManager>();
        var events = AddEvents(managers);
        new SceneObject("Audio", managers).Add<AudioManager>();
        managers.Add<InputManager>();
        var ui = AddInterface(root, managers);
        var camera = Cameras.Add(root, "Game camera", Cameras.Table);
        var playfield = AddPlayfield(root, camera);
        var effects = new SceneObject("Row clear effects", playfield.Object).Add<RowClearEffects>();
        // Both fields are declared with null!, so the compiler won't report a missing assignment.
        // The first update of the logic already clears the stacks of this playfield.
        var logic = new SceneObject("Game logic", managers).Add<GameLogic>(logic =>
        {
            (logic.playfield, logic.rowClearEffects) = (playfield, effects);
            // The playfield reads these options through the game manager to choose how dark
            // covered cards become, and the advert trial below is given the same object.
            logic.playCustomizationOptions = new GildrunCustomizationOptions();
        });
        if (TrialAdverts.IsWanted) TrialAdverts.AddTo(managers, logic.playCustomizationOptions);
        if (TrialAccounts.IsWanted) TrialAccounts.AddTo(managers);
        // Comes last because it takes the camera, playfield, logic and events made above. The
        // logic and the playfield find each other's settings through GameManager.instance.
        managers.Add<GameManager>(game => (game.gameCamera, game.playfield, game.gameLogic, game.events) = (camera, playfield, logic, events));
    }

    /// <summary>An event that takes part in the game is one more line here.</summary>
    static IPlayedEvent[] AddEvents(SceneObject managers)
    {
        var events = new SceneObject("Events", managers);
        // A trial world that adds its own events takes the place of these four managers; the two
        // after the block are added in both cases.
        if (!TrialWorld.TryAddTo(events))
        {
            events.Add<KTREventsHubManager>();
            events.Add<KTRHolidayEventsManager>();
            // For its old weeks.
            events.Add<KTRWeeklyEventsManager>();
            events.Add<KTRRoyalGardenEventsManager>();
        }
        events.Add<KTRTimedEventLibraryManager>();
        events.Add<KTRCommunityEventManager>();
        // Picks by interface, not by name: a manager on this object that doesn't implement
        // IPlayedEvent stays in the scene but isn't handed to the game manager. Events from a
        // trial world are found the same way.
        return [.. events.Components.OfType<IPlayedEvent>()];
    }

    static void AddDealServer(SceneObject managers)
    {
        // Opened before the managers that are pointed at its address are added.
        new DealServer(Folders.Data).Open();
        managers.Add<KTRServerTimeManager>(time => (time.baseURL, time.getTimeURL) = (DealServer.Address, DealServer.TimePath));
        managers.Add<KTRPlayerIDManager>(player => (player.baseURL, player.playerIDRequestURL) = (DealServer.Address, DealServer.PlayerPath));
        managers.Add<KTRDailyChallengesManager>(days =>
        {
            (days.baseURL, days.winningDealsRequestURL) = (DealServer.Address, DealServer.DealPath);
            (days.winningDealsReportURL, days.createAliasURL) = (DealServer.ReportPath, DealServer.NamePath);
        });
        // Uses the same deal and report paths as the daily challenges, but exists only when the
        // trial settings allow solvable deals.
        if (TrialDeal.IsSolvable)
            managers.Add<KTRPlayableWinningDealsManager>(deals =>
                (deals.baseURL, deals.winningDealsRequestURL, deals.winningDealsReportURL) = (DealServer.Address, DealServer.DealPath, DealServer.ReportPath));
    }

    static GildrunPlayfield AddPlayfield(SceneObject root, Camera camera)
    {
        // The table takes the layer of the camera that is to show it, as the canvases do with
        // theirs.
        var table = new SceneObject("Playfield", root) { Layer = camera.Object.Layer };
        var background = SceneObject.Make("Background", table, static background => background.Add<KTRBackground>());
        background.Transform.LocalPosition = new(0, 0, GildrunPlayfieldPositioner.BACKGROUND_Z);
        return table.Add<GildrunPlayfield>(playfield =>
        {
            playfield.gameCamera = camera;
            playfield.background = background.Get<KTRBackground>()!;
            playfield.spacingValues = new();
            playfield.tableausFolder = new("Tableaus", table);
            playfield.gameplayFolder = new("Gameplay", table);
            playfield.deck = new SceneObject("Deck", table).Add<KTRDeck>();
            // A second deck with its own cards. Dealing shuffles it apart from the first, and an
            // expedition puts some of its cards under the stock.
            playfield.extraCardsDeck = new SceneObject("Extra cards", table).Add<KTRDeck>();
            playfield.wildcardsFolder = new("Wildcards", table);
            playfield.wasteStacksArrow = AddArrow(table);
        });
    }

    static Transform AddArrow(SceneObject table)
    {
        var arrow = new SceneObject("Arrow between wastes", table);
        arrow.Add<MeshRenderer>(renderer =>
        {
            renderer.Mesh = KTRUtil.CreateSimpleQuadMesh(1, 1, new(0, 0, 1, 1));
            // The half transparency sits in the material because the playfield fades this mark
            // through the vertex colors of its mesh. Fading back to white there leaves the 0.5 as
            // it is.
            renderer.Material = new(ShaderProgram.Particle) { Texture = Resources.Load<Texture>("Images/Cards/suits/arrow"), Color = Color.White.WithAlpha(0.5f) };
        });
        return arrow.Transform;
    }

    static UIManager AddInterface(SceneObject root, SceneObject managers)
    {
        var camera = Cameras.Add(root, "UI camera", Cameras.Views);
        var back = Cameras.Add(root, "UI background camera", Cameras.BehindViews);
        return managers.Add<UIManager>(ui =>
        {
            ui.uiCamera = camera;
            ui.UIBackgroundCanvas = AddCanvas("Background canvas", back);
            ui.uiRootCanvas = AddCanvas("Views", camera);
            // Must follow the root canvas and precede the dimmer and the loading indicator, which
            // are both added to this object.
            ui.uiRoot = ui.uiRootCanvas.Rect;
            // Shares the camera of the views, so its order of 1 against their 0 is what ranks the
            // two.
            ui.overlayCanvas = AddCanvas("Overlay", camera, order: 1);
            ui.secondaryCanvases = [ui.UIBackgroundCanvas, ui.overlayCanvas];
            ui.eventSystem = new SceneObject("Event system", root).Add<EventSystem>();
            ui.sharedBackgroundDimmer = ui.uiRoot.Object.AddDimmer<KTRBackgroundDimmerShared>();
            ui.loadingIndicator = LoadingIndicatorView.Add(ui.uiRoot.Object);
        });

        Canvas AddCanvas(string name, Camera seenBy, int order = 0)
        {
            var canvas = SceneObject.ForInterface(name, root);
            canvas.Layer = seenBy.Object.Layer;
            canvas.Add<CanvasScaler>();
            return canvas.Add<Canvas>(c => (c.Camera, c.Order) = (seenBy, order));
        }
    }
}
