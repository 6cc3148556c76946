using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>Everything that is there for as long as the game runs: its managers, its cameras and the canvases of its views.</summary>
static class MainScene
{
    public const string Name = "Main";

    public static void Build(SceneObject root)
    {
        var managers = new SceneObject("Managers", root);
        managers.Add<KTRThreadManager>();
        managers.Add<KTRStorageManager>();
        managers.Add<KTRTimerManager>();
        managers.Add<KTRTweenManager>();
        managers.Add<KTRAdManager>();
        managers.Add<KTRAnalyticsManager>();
        managers.Add<KTRABTestManager>();
        new SceneObject("Audio", managers).Add<AudioManager>();
        AddInterface(root, managers);
        var camera = Cameras.Add(root, "Game camera", Cameras.Table);
        var playfield = AddPlayfield(root, camera);
        managers.Add<GameManager>(game => (game.gameCamera, game.playfield) = (camera, playfield));
    }

    static GildrunPlayfield AddPlayfield(SceneObject root, Camera camera)
    {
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
            playfield.extraCardsDeck = new SceneObject("Extra cards", table).Add<KTRDeck>();
            playfield.wildcardsFolder = new("Wildcards", table);
        });
    }

    static void AddInterface(SceneObject root, SceneObject managers)
    {
        var camera = Cameras.Add(root, "UI camera", Cameras.Views);
        var back = Cameras.Add(root, "UI background camera", Cameras.BehindViews);
        managers.Add<KTRUIManager>(ui =>
        {
            ui.uiCamera = camera;
            ui.UIBackgroundCanvas = AddCanvas("Background canvas", back);
            ui.uiRootCanvas = AddCanvas("Views", camera);
            ui.uiRoot = ui.uiRootCanvas.Rect;
            ui.overlayCanvas = AddCanvas("Overlay", camera, order: 1);
            ui.secondaryCanvases = [ui.UIBackgroundCanvas, ui.overlayCanvas];
            ui.eventSystem = new SceneObject("Event system", root).Add<EventSystem>();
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
