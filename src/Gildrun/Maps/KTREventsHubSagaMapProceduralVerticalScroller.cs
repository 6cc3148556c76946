namespace Gildrun.Maps;

/// <summary>Moves the map up and down, and makes only those pieces of it that are seen.</summary>
public sealed partial class KTREventsHubSagaMapProceduralVerticalScroller : Component, IEachFrame
{
    readonly List<KTREventsHubSagaMapScrollerElement> spawnedElements = [];
    readonly List<KTREventsHubSagaMapScrollerElement> elementPool = [];
    KTREventsHubSagaMapWorldSpaceController map = null!;
    HitBox touched = null!;
    Vector2 window;
    float coveredBelow, coveredAbove, pixel = 1;
    int lastVisibleLevel;

    /// <summary>Holds all that lies on the map.</summary>
    internal SceneObject scrollElementsContainer { get; private set; } = null!;

    internal void Init(KTREventsHubSagaMapWorldSpaceController owner)
    {
        map = owner;
        lastVisibleLevel = LastLevel;
        scrollElementsContainer = new("Pieces", Object);
        // Behind the levels.
        touched = Object.Add<HitBox>(static box => (box.Center, box.TakesPointer) = (Vector3.UnitZ, true));
    }

    /// <summary>Fits the map to a window.</summary>
    /// <param name="pixelSize">Of the screen, in units of the map.</param>
    /// <param name="below">How much of the window something covers, as <paramref name="above"/>.</param>
    public void UpdateScrollRectSize(Vector2 size, float pixelSize, float below, float above)
    {
        (window, pixel, coveredBelow, coveredAbove) = (size, pixelSize, below, above);
        touched.Size = new(size, 0);
        if (targetLevel is { } level) target = Limit(GetRestingHeight(level));
        height = Limit(wantedHeight);
        foreach (var element in spawnedElements) element.ShowSides();
        ShowElements();
    }

    /// <summary>Shows a level at once.</summary>
    public void SetScrollerAtLevel(int level)
    {
        StopMoving();
        wantedHeight = GetRestingHeight(level);
        height = Limit(wantedHeight);
        ShowElements();
    }

    /// <summary>The player can't look beyond it.</summary>
    public void SetLastVisibleLevel(int level) => lastVisibleLevel = Math.Min(level, LastLevel);

    public void RefreshLayout()
    {
        foreach (var element in spawnedElements) element.Refresh();
    }

    /// <summary>Null for a level that is out of sight.</summary>
    public KTREventsHubSagaMapLevelNode? GetNodeForLevel(int level) => GetElementOf(level)?.GetNode(level);

    /// <inheritdoc cref="GetNodeForLevel"/>
    public KTREventsHubSagaMapPathSegment? GetPathSegmentStartingAtLevel(int level) => GetElementOf(level)?.GetPathSegment(level);

    KTREventsHubSagaMapScrollerElement? GetElementOf(int level) => spawnedElements.Find(element => element.currentIndex == MapPlan.ElementOf(level));

    /// <summary>Puts a level into the middle of what is free.</summary>
    float GetRestingHeight(int level) => MapPlan.PlaceOf(level).Y + (coveredAbove - coveredBelow) / 2;

    int LastLevel => map.sagaMapConfigData.totalNumLevels;

    /// <summary>The pictures never leave an edge free, and the last level can be moved down to where it rests.</summary>
    float Limit(float wanted)
    {
        var lowest = -MapPlan.Below + window.Y / 2;
        var end = MapPlan.HeadAbove(LastLevel) + MapPlan.EndHeight - window.Y / 2;
        return MathF.Max(lowest, MathF.Min(wanted, MathF.Min(end, GetRestingHeight(lastVisibleLevel))));
    }

    void ShowElements()
    {
        scrollElementsContainer.Transform.LocalPosition = new(0, -MathF.Round(height / pixel) * pixel, 0);
        var (first, last) = (ElementAt(height - window.Y / 2), ElementAt(height + window.Y / 2));
        for (var i = spawnedElements.Count - 1; i >= 0; i--)
            if (spawnedElements[i].currentIndex < first || spawnedElements[i].currentIndex > last) PutAway(i);
        for (var index = first; index <= last; index++)
            if (!spawnedElements.Exists(element => element.currentIndex == index)) spawnedElements.Add(GetPooledElement(index));
    }

    void PutAway(int place)
    {
        spawnedElements[place].Object.Active = false;
        elementPool.Add(spawnedElements[place]);
        spawnedElements.RemoveAt(place);
    }

    KTREventsHubSagaMapScrollerElement GetPooledElement(int index)
    {
        if (elementPool.Count == 0)
        {
            var made = new SceneObject("Element", scrollElementsContainer).Add<KTREventsHubSagaMapScrollerElement>();
            made.Init(map);
            elementPool.Add(made);
        }
        // One that was this piece before has everything in its place.
        var place = Math.Max(0, elementPool.FindIndex(element => element.currentIndex == index));
        var element = elementPool[place];
        elementPool.RemoveAt(place);
        element.Object.Active = true;
        element.UpdateCurrentIndex(index);
        return element;
    }

    int ElementAt(float point)
    {
        if (point >= MapPlan.HeadAbove(LastLevel)) return MapPlan.ElementOf(LastLevel) + 1;

        var overFirst = point - MapPlan.FootOf(1);
        return overFirst < 0 ? 0 : 1 + (int)(overFirst / MapPlan.ElementHeight);
    }
}
