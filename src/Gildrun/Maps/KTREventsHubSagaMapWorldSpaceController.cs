using Gildrun.Core;

namespace Gildrun.Maps;

/// <summary>A map of levels that stands in the world, with a camera of its own. Its owner says what it shows, and when the player moves on.</summary>
public sealed partial class KTREventsHubSagaMapWorldSpaceController : Component
{
    const string LayerName = "Level map";
    const float CameraPlace = -100;

    /// <summary>The least height that a window shows, in units of the map; it always shows the whole width.</summary>
    const float LeastHeight = 2390;

    KTREventsHubSagaMapProceduralVerticalScroller scroller = null!;
    KTREventsHubSagaMapLevelMarker marker = null!;
    Action<int>? onNodeClicked;

    public KTREventsHubSagaMapConfigData sagaMapConfigData { get; private set; } = null!;

    /// <summary>The one that is played next. Beyond the last one, all are won.</summary>
    public int currentDisplayedLevel { get; private set; }

    public Camera sagaMapCamera { get; private set; } = null!;

    /// <summary>Whether the player can move the map and choose levels.</summary>
    public bool isInteractable => scroller.IsInteractable;

    internal MapPictures pictures { get; private set; } = null!;

    /// <summary>How many pieces lie on either side of the map.</summary>
    internal int columnsBeside { get; private set; }

    /// <summary>Once, before anything else.</summary>
    /// <param name="nodeClicked">Told the level.</param>
    public void Configure(KTREventsHubSagaMapConfigData config, int currentLevel, Action<int> nodeClicked)
    {
        (sagaMapConfigData, currentDisplayedLevel, onNodeClicked) = (config, currentLevel, nodeClicked);
        pictures = new(config.scenery);
        Object.Layer = Layers.Add(LayerName);
        sagaMapCamera = AddCamera();
        scroller = new SceneObject("Levels", Object).Add<KTREventsHubSagaMapProceduralVerticalScroller>();
        scroller.Init(this);
        AddBlocker();
        marker = new SceneObject("Marker", scroller.scrollElementsContainer).Add<KTREventsHubSagaMapLevelMarker>();
        marker.Init(pictures, config.markerSprite);
        marker.Object.Active = config.hasMarker;
        UpdateLayout(0, 0);
        UpdateBlockedLevel(animate: false);
        scroller.SetScrollerAtLevel(Math.Min(currentLevel, config.totalNumLevels));
        marker.AppearAtLevel(MarkedLevel);
    }

    /// <summary>Fits the map to the window. Bars may cover its lower and upper edge, in parts of its height.</summary>
    public void UpdateLayout(float below, float above)
    {
        var pixelsPerUnit = MathF.Min(Screen.Width / MapPlan.Width, Screen.Height / LeastHeight);
        // From level to level it is an even number of pixels, so that all pieces have whole ones.
        var pixel = MapPlan.LevelDistance / (2 * MathF.Max(1, MathF.Round(pixelsPerUnit * MapPlan.LevelDistance / 2)));
        var window = new Vector2(Screen.Width, Screen.Height) * pixel;
        sagaMapCamera.HalfHeight = window.Y / 2;
        columnsBeside = (int)MathF.Ceiling(MathF.Max(0, window.X - MapPlan.Width) / 2 / MapPlan.SideWidth);
        // In a window with an odd number of pixels the middle lies within one.
        sagaMapCamera.Transform.LocalPosition = new(Screen.Width % 2 * pixel / 2, Screen.Height % 2 * pixel / 2, CameraPlace);
        scroller.UpdateScrollRectSize(window, pixel, below * window.Y, above * window.Y);
    }

    /// <summary>What is shown follows with the next refresh.</summary>
    public void UpdateSagaMapCurrentLevel(int level) => currentDisplayedLevel = level;

    public KTREventsHubSagaMapLevelNode.NodeState GetStateOf(int level) =>
        level < currentDisplayedLevel ? KTREventsHubSagaMapLevelNode.NodeState.Achieved
        : level > currentDisplayedLevel || isUnlockNextLevelTransitionInProgress || IsLevelBlocked(level) ? KTREventsHubSagaMapLevelNode.NodeState.Locked
        : KTREventsHubSagaMapLevelNode.NodeState.Unlocked;

    /// <summary>Where a level is seen now, in pixels from the middle of the window.</summary>
    public Vector3 GetPlaceOnScreen(int level)
    {
        var place = scroller.scrollElementsContainer.Transform.ToWorld(new(MapPlan.PlaceOf(level), 0)) - sagaMapCamera.Transform.Position;
        return place with { Z = 0 } * (Screen.Height / 2f / sagaMapCamera.HalfHeight);
    }

    /// <summary>Opens the gift on the player's level, if there is one.</summary>
    /// <param name="opened">Its content can be seen.</param>
    /// <returns>Null when there is none.</returns>
    public FrameTask? OpenGift(Action opened) => sagaMapConfigData.gift?.Level == currentDisplayedLevel
        ? scroller.GetNodeForLevel(currentDisplayedLevel)?.OpenGift(opened) : null;

    /// <summary>Shows every level as it is now.</summary>
    public void Refresh() => scroller.RefreshLayout();

    // Before a barrier the player waits on the level before it.
    int MarkedLevel => Math.Min(IsLevelBlocked(currentDisplayedLevel) ? currentDisplayedLevel - 1 : currentDisplayedLevel, sagaMapConfigData.totalNumLevels);

    internal void OnNodeClicked(int level)
    {
        if (isInteractable) onNodeClicked?.Invoke(level);
        else FinishTransition();
    }

    protected override void OnDestroyed() => pictures.Free();

    Camera AddCamera() => new SceneObject("Map camera", Object).Add<Camera>(camera =>
    {
        camera.Layers = Layers.Mask(LayerName);
        camera.ClearColor = sagaMapConfigData.scenery.Ground;
        camera.Near = 0;
        // Over the table, below all views.
        camera.Depth = KTRGameManagerBase.instance.gameCamera.Depth + 0.5f;
    });
}
