using Gildrun.Ads;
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
        managers.Add<GameManager>(game => game.gameCamera = Cameras.Add(root, "Game camera", Cameras.Table));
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
