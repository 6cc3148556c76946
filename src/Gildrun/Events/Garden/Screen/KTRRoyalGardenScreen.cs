using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The garden while it is open: a board in the world, and the interface around it. The player waters here and looks at finished gardens.</summary>
public sealed partial class KTRRoyalGardenScreen : Component
{
    const string LayerName = "Garden", ForegroundLayerName = "Garden in front";

    // Before the cameras of the views, and behind them.
    const float CameraDepth = -2.5f, ForegroundDepth = 0;
    const float CameraDistance = 100;

    bool isClosing;

    /// <summary>Stays readable when the week ends while the garden is open.</summary>
    public KTRRoyalGardenEventInstance week { get; private set; } = null!;

    public Camera screenCamera { get; private set; } = null!;
    public Camera foregroundCamera { get; private set; } = null!;
    public KTRRoyalGardenScreenBackground background { get; private set; } = null!;
    public KTRRoyalGardenBoardView gardenBoardView { get; private set; } = null!;
    public KTRRoyalGardenMoveCounter moveCounter { get; private set; } = null!;
    public KTRRoyalGardenUIController uiController { get; private set; } = null!;

    /// <summary>Objects on it can be seen through the dark.</summary>
    public static int ForegroundLayer => Layers.Add(ForegroundLayerName);

    /// <summary>A screen for this week, not shown yet.</summary>
    public static KTRRoyalGardenScreen Make(KTRRoyalGardenEventInstance week) =>
        new SceneObject("Garden", GameManager.instance.Object) { Layer = Layers.Add(LayerName) }.Add<KTRRoyalGardenScreen>(screen => screen.week = week);

    public void ShowRoyalGardenScreen()
    {
        lastShownGardenIndex = week.currentTierIndex;
        background.Show(lastShownGardenIndex, fadeTime: 0);
        uiController = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRRoyalGardenUIController>();
        uiController.Configure(this);
        ShowOnBoard(week.gardenGameData);
        SyncMoveCounter();
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(OnScreenSizeChanged);
        KTRUIManager.instance.ShowView(uiController, onComplete: BeginHelp, playDefaultSound: false);
        gardenBoardView.ScheduleHint();
    }

    /// <summary>Its view fades away. Nothing that still moves leads to anything.</summary>
    public void Close()
    {
        isClosing = isInputBlocked = true;
        KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(OnScreenSizeChanged);
        gardenBoardView.CancelAllAnimations();
        KTRUIManager.instance.DismissToViewImmediately(uiController);
        KTRUIManager.instance.DismissView(uiController, playDefaultSound: false);
        Object.Destroy();
    }

    protected override void OnCreated()
    {
        screenCamera = AddCamera("Garden camera", LayerName, CameraDepth);
        foregroundCamera = AddCamera("Foreground camera", ForegroundLayerName, ForegroundDepth);
        background = new SceneObject("Ground", screenCamera.Object).Add<KTRRoyalGardenScreenBackground>();
        gardenBoardView = new SceneObject("Board", Object).Add<KTRRoyalGardenBoardView>(board => board.screen = this);
        moveCounter = new SceneObject("Cans", Object).Add<KTRRoyalGardenMoveCounter>();
        moveCounter.clicked = () => TryShowTooltipForTouchInput(LocKey.KTR.ROYAL_GARDEN_TOOLTIP_MOVE_COUNTER_TAPPED);
    }

    Camera AddCamera(string name, string layer, float depth) => new SceneObject(name, Object) { Layer = Layers.Add(layer) }.Add<Camera>(camera =>
    {
        camera.Transform.LocalPosition = new(0, 0, -CameraDistance);
        (camera.Depth, camera.Clear, camera.Layers) = (depth, CameraClear.Depth, Layers.Mask(layer));
    });
}
