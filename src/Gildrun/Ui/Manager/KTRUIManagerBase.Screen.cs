using Gildrun.Core;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Ui;

public abstract partial class KTRUIManagerBase<ManagerType>
{
    /// <summary>The reference size of the canvas; its short side always has this many units.</summary>
    public const int TARGET_WIDTH = 2732;
    public const int TARGET_HEIGHT = 2048;
    public const float DEFAULT_DIM_ALPHA = 0.5f;
    public const float FOUR_THREE_ASPECT_RATIO = 4 / 3f;
    public const float SIXTEEN_NINE_ASPECT_RATIO = 16 / 9f;
    public const int STANDARD_DPI = 160;

    // The density for which the scene's drag threshold is meant.
    const float DragThresholdDensity = 240;
    const float AspectTolerance = 0.001f;

    /// <summary>Raised when everything else is fitted to a new size, before the next picture.</summary>
    public readonly KTREvent DelHandleScreenSizeChanged = new();

    /// <summary>Draws all canvases but the overlay.</summary>
    public Camera uiCamera = null!;
    public UIRect uiRoot = null!;
    public Canvas uiRootCanvas = null!;
    public Canvas UIBackgroundCanvas = null!;
    public Canvas overlayCanvas = null!;
    public Canvas[] secondaryCanvases = [];
    public EventSystem eventSystem = null!;
    public int defaultDragThreshold = 10;

    static bool? _isTablet;

    int lastScreenWidth;
    int lastScreenHeight;
    Vector2 lastSafeAreaSize;

    /// <summary>What the program runs on now. Shared by all views and updated in place.</summary>
    public static KTRLayout currentLayout { get; } = new();

    /// <summary>Distances of the safe area from the edges, in canvas units.</summary>
    public static float safeAreaLeftOffset => safeAreaInsets.Left;
    public static float safeAreaRightOffset => safeAreaInsets.Right;
    public static float safeAreaTopOffset => safeAreaInsets.Top;
    public static float safeAreaBottomOffset => safeAreaInsets.Bottom;

    public static Border safeAreaInsets
    {
        get
        {
            var canvas = instance.GetCanvasSize();
            var free = KTRUtil.GetSafeAreaInUISpace(canvas);
            return new(free.Left, free.Bottom, canvas.X - free.Right, canvas.Y - free.Top);
        }
    }

    public static bool isPortrait => Screen.Width < Screen.Height;
    public static bool isLandscape => !isPortrait;

    public static bool isTablet => _isTablet ??= KTRUtil.IsDeviceTablet();

    /// <summary>All layouts that this device may need.</summary>
    public KTRLayout supportedLayouts { get; private set; } = new();

    /// <summary>A new size was handled and its listeners are still to be told.</summary>
    public bool needsToTriggerSizeChange { get; set; }

    public static void ResetTabletCheck() => _isTablet = null;

    public static KTRLayout GetCurrentLayout(bool tablet)
    {
        var layout = new KTRLayout();
        Describe(layout, tablet);
        return layout;
    }

    public static float GetTargetScreenSizeFactor() => KTRUtil.GetScreenAspectRatio();

    public static Vector2 GetScreenDimensionsInInches() => new Vector2(Screen.Width, Screen.Height) / KTRUtil.GetScreenDPI();

    public void CheckCurrentLayout() => Describe(currentLayout, isTablet);

    public virtual Vector2 GetCanvasSizeForOrientation(bool portrait)
    {
        var longSide = TARGET_HEIGHT * GetTargetScreenSizeFactor();
        return portrait ? new(TARGET_HEIGHT, longSide) : new(longSide, TARGET_HEIGHT);
    }

    public Vector2 GetCanvasSize() => GetCanvasSizeForOrientation(isPortrait);

    /// <summary>Pixels in a canvas unit.</summary>
    public Vector2 GetCanvasScaleFactor() => new Vector2(Screen.Width, Screen.Height) / GetCanvasSize();

    /// <summary>The point of the canvas that an anchor names, moved outwards.</summary>
    public Vector2 GetCanvasPosition(KTRAnchor anchor, Vector2 offset = default)
    {
        var reach = GetCanvasSize() / 2 + offset;
        var x = anchor.HasFlag(KTRAnchor.Left) ? -reach.X : anchor.HasFlag(KTRAnchor.Right) ? reach.X : 0;
        var y = anchor.HasFlag(KTRAnchor.Bottom) ? -reach.Y : anchor.HasFlag(KTRAnchor.Top) ? reach.Y : 0;
        return new(x, y);
    }

    public Bounds CalculateViewBounds(Transform view, Transform? relativeTo = null) => ((UIRect)view).BoundsIn(relativeTo ?? uiRoot);

    public Vector2 CalculateViewSize(Transform view, Transform? relativeTo = null)
    {
        var size = CalculateViewBounds(view, relativeTo).Size;
        return new(size.X, size.Y);
    }

    public IReadOnlyList<Canvas> GetAllCanvases() => [uiRootCanvas, .. secondaryCanvases];

    public void MoveUIToOverlayCanvas(Transform view) => view.Object.SetParent(overlayCanvas.Object, keepWorld: false);

    /// <summary>"pad" or "phone", followed by the orientation.</summary>
    public virtual string GetCurrentDeviceAndOrientationString() =>
        (currentLayout.device == LayoutDevices.Tablet ? "pad" : "phone") +
        (currentLayout.orientation == LayoutOrientations.Landscape ? "Landscape" : "Portrait");

    /// <summary>A new screen below the main canvas, not shown yet.</summary>
    public T InstantiateMultiLayoutUI<T>(SceneObject? parent = null) where T : Component, KTRIMultiLayoutUI, new()
    {
        var made = SceneObject.MakeForInterface(typeof(T).Name, parent ?? uiRoot.Object, static screen =>
        {
            screen.Rect.Fill();
            screen.Add<T>();
        });
        var controller = made.Get<T>()!;
        controller.Init(currentLayout, supportedLayouts);
        return controller;
    }

    public override void DoFirstUpdate()
    {
        (lastScreenWidth, lastScreenHeight, lastSafeAreaSize) = (Screen.Width, Screen.Height, Screen.SafeArea.Size);
        supportedLayouts = new(isTablet ? LayoutDevices.Tablet : LayoutDevices.Phone);
        UpdateUICanvasScaler();
        FitDragThreshold();
        CheckCurrentLayout();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // First the new size, then those who wait for it: else a picture would show the table as it was.
        if (WasResized()) HandleScreenResize();
        if (needsToTriggerSizeChange)
        {
            DelHandleScreenSizeChanged.Trigger();
            UpdateUIForPlayfieldChange();
            needsToTriggerSizeChange = false;
        }
        CompleteLostArrivals();
        ForgetDestroyedViews();

        // The count is read anew: a view that was shown meanwhile is advanced in the same frame.
        for (var i = 0; i < displayedViews.Count; i++) displayedViews[i].DoUpdate(timeVals);
    }

    public virtual void HandleScreenResize()
    {
        // Like that of the table, so that what flies from one to the other finds its place.
        uiCamera.HalfHeight = Screen.Height / 2f;
        UpdateUICanvasScaler();
        HandleUIChange();
        CheckCurrentLayout();
        UpdateDisplayedUILayout();
        FitDragThreshold();
        needsToTriggerSizeChange = true;
    }

    public virtual void HandleHandednessChanged(KTRHandedness handedness)
    {
        HandleScreenResize();
        foreach (var view in displayedViews.ToArray())
            if (view is KTRIHandednessChangedHandler handler) handler.HandleHandednessChanged(handedness);
    }

    /// <summary>Ends all movements of views, with their completions.</summary>
    protected virtual void HandleUIChange()
    {
        if (viewTweenerIn is { } entering) Services.KTRTweenManager.instance.RemoveTweener(entering, tweenValueToEnd: true, callOnComplete: true);
        FinishCurrOutTweener();
    }

    protected virtual void UpdateUICanvasScaler()
    {
        foreach (var canvas in GetAllCanvases()) canvas.Get<CanvasScaler>()!.FitToWindow();
    }

    protected virtual void UpdateUIForPlayfieldChange() { }

    // A screen of fine pixels needs more of them.
    void FitDragThreshold() =>
        eventSystem.DragThreshold = Math.Max(1, (int)MathF.Round(KTRUtil.GetScreenDPI() / DragThresholdDensity * defaultDragThreshold));

    bool WasResized()
    {
        var safeAreaSize = Screen.SafeArea.Size;
        if (Screen.Width == lastScreenWidth && Screen.Height == lastScreenHeight && safeAreaSize.IsNear(lastSafeAreaSize)) return false;

        (lastScreenWidth, lastScreenHeight, lastSafeAreaSize) = (Screen.Width, Screen.Height, safeAreaSize);
        return true;
    }

    void UpdateDisplayedUILayout()
    {
        foreach (var view in displayedViews.ToArray())
            if (view is KTRIMultiLayoutUI screen) screen.HandleScreenSizeChanged(currentLayout);
        CheckForUIVisibility();
    }

    static void Describe(KTRLayout layout, bool tablet)
    {
        var ratio = GetTargetScreenSizeFactor();
        layout.device = tablet ? LayoutDevices.Tablet : LayoutDevices.Phone;
        layout.orientation = isPortrait ? LayoutOrientations.Portrait : LayoutOrientations.Landscape;
        layout.aspectRatio = ratio < SIXTEEN_NINE_ASPECT_RATIO - AspectTolerance ? LayoutAspectRatios.FourThree : LayoutAspectRatios.SixteenNine;
        layout.platform = LayoutPlatforms.Android;
    }
}
