/*
 * Shows one strip of the map: ground, side pictures, props, level nodes and the paths between
 * levels. The scroller calls Init once on a new element, then UpdateCurrentIndex whenever it takes
 * one from its pool; that places the strip, picks its pictures and ends in Refresh, which asks the
 * controller for the state of the levels. ShowSides and Refresh also run alone, when the window or
 * the levels have changed.
 */
namespace Gildrun.Maps;

/// <summary>A piece of the country with its levels. When it goes out of sight it becomes another piece.</summary>
public sealed class KTREventsHubSagaMapScrollerElement : Component
{
    // How many different ones there are of those between the ends of the map.
    const int Pieces = 4;

    /// <summary>
    /// Slot i here and in pathSegments serve the same level, so GetPathSegment can find a path by
    /// its node's index.
    /// </summary>
    readonly KTREventsHubSagaMapLevelNode[] levelNodes = new KTREventsHubSagaMapLevelNode[MapPlan.LevelsInElement];
    readonly KTREventsHubSagaMapPathSegment[] pathSegments = new KTREventsHubSagaMapPathSegment[MapPlan.LevelsInElement];
    KTREventsHubSagaMapWorldSpaceController map = null!;
    SpriteRenderer ground = null!;
    KTRSagaMapPropsGroup propsGroup = null!;

    // Those on the left and those on the right in turn, from the middle outwards.
    readonly List<SpriteRenderer> sides = [];

    /// <summary>Counted from the lower end of the map.</summary>
    public int currentIndex { get; private set; } = -1;

    internal void Init(KTREventsHubSagaMapWorldSpaceController owner)
    {
        map = owner;
        ground = Object.AddPicture("Ground", null, MapOrder.Ground);
        propsGroup = new SceneObject("Props", Object).Add<KTRSagaMapPropsGroup>();
        for (var i = 0; i < levelNodes.Length; i++)
        {
            pathSegments[i] = new SceneObject("Path", Object).Add<KTREventsHubSagaMapPathSegment>(static path => path.Order = MapOrder.Path);
            pathSegments[i].Init(map.pictures);
            levelNodes[i] = new SceneObject("Level", Object).Add<KTREventsHubSagaMapLevelNode>();
            levelNodes[i].Init(map);
        }
    }

    public void UpdateCurrentIndex(int index)
    {
        // Must come first, as the place, pictures and levels below all derive from it.
        currentIndex = index;
        Object.Name = $"Element {index}";
        // The top piece stands on the head above the last level, because the element under it may
        // be a short one.
        Transform.LocalPosition = new(0, IsHighest ? MapPlan.HeadAbove(LastLevel) : MapPlan.FootOf(index), 0);
        Show(ground, IsLowest ? "bottom" : IsHighest ? "top" : IsShort ? $"last-{NumLevels}" : $"element-{Piece}", 0);
        ShowSides();
        propsGroup.OnSegmentIndexChanged(map.sagaMapConfigData, map.pictures, index);
        Refresh();
    }

    /// <summary>Fills what a wide window shows beside the map.</summary>
    public void ShowSides()
    {
        while (sides.Count < 2 * map.columnsBeside) sides.Add(Object.AddPicture("Side", null, MapOrder.Ground));
        for (var i = 0; i < sides.Count; i++)
        {
            // The list doesn't shrink: in a narrower window the surplus pictures are disabled, and
            // a wider one takes them up again.
            sides[i].Enabled = i < 2 * map.columnsBeside;
            if (!sides[i].Enabled) continue;

            var isLeft = i % 2 == 0;
            // The integer division puts pictures 0 and 1 next to the map, 2 and 3 one SideWidth
            // further out.
            var place = (MapPlan.Width + MapPlan.SideWidth) / 2 + i / 2 * MapPlan.SideWidth;
            Show(sides[i], SidePiece(isLeft, number: i), isLeft ? -place : place);
        }
    }

    /// <summary>Shows each level as the map has it now.</summary>
    public void Refresh()
    {
        var first = MapPlan.FirstLevelIn(currentIndex);
        for (var i = 0; i < levelNodes.Length; i++)
        {
            var level = first + i;
            var isThere = level <= LastLevel && MapPlan.ElementOf(level) == currentIndex;
            levelNodes[i].Object.Active = isThere;
            // No path leaves the last level.
            pathSegments[i].Object.Active = isThere && level < LastLevel;
            if (!isThere) continue;

            levelNodes[i].SetLevelData(level);
            pathSegments[i].SetPath(MapPlan.PathFrom(level));
            // The path is laid in the map's coordinates, while this element is raised by FootOf;
            // the shift cancels that.
            pathSegments[i].Transform.LocalPosition = new(0, -MapPlan.FootOf(currentIndex), 0);
            // During a transition the current level counts as locked, so the path to it stays
            // unfilled until its tween runs.
            pathSegments[i].SetLockedState(map.GetStateOf(level + 1) == KTREventsHubSagaMapLevelNode.NodeState.Locked);
        }
    }

    /// <summary>
    /// Refresh leaves an unused node its former number, hence the test for Active.
    /// </summary>
    public KTREventsHubSagaMapLevelNode? GetNode(int level) => Array.Find(levelNodes, node => node.Object.Active && node.levelNumber == level);

    /// <summary>The way that leaves a level.</summary>
    public KTREventsHubSagaMapPathSegment? GetPathSegment(int level)
    {
        var index = Array.FindIndex(levelNodes, node => node.Object.Active && node.levelNumber == level);
        return index < 0 || !pathSegments[index].Object.Active ? null : pathSegments[index];
    }

    int LastLevel => map.sagaMapConfigData.totalNumLevels;
    int NumLevels => LastLevel - MapPlan.FirstLevelIn(currentIndex) + 1;

    /// <summary>
    /// Indices 1 to 4 give 1 to 4, and 5 gives 1 again. Index 0 would give 0, so callers test
    /// IsLowest first.
    /// </summary>
    int Piece => (currentIndex - 1) % Pieces + 1;

    bool IsLowest => currentIndex == 0;
    bool IsHighest => currentIndex > MapPlan.ElementOf(LastLevel);

    // The map ends soon above its last level.
    bool IsShort => NumLevels is > 0 and < MapPlan.LevelsInElement;

    /// <summary>
    /// In element 1, pictures 2, 0, 1 and 3, from left to right, get 1, 2, 1 and 2; element 2 swaps
    /// them.
    /// </summary>
    string SidePiece(bool isLeft, int number) =>
        IsLowest ? "side-bottom"
        : IsHighest ? isLeft ? "side-top-left" : "side-top-right"
        : IsShort ? $"side-last-{NumLevels}"
        : map.sagaMapConfigData.scenery.IsOpenCountry ? $"side-{Piece}"
        // Neighbours are different ones.
        : $"side-{(currentIndex + (number + 1) / 2) % 2 + 1}";

    /// <summary>
    /// Raised by half its height, the picture has its lower edge at the element's foot.
    /// </summary>
    void Show(SpriteRenderer part, string picture, float x)
    {
        part.Sprite = map.pictures.Ground(picture);
        part.Color = map.sagaMapConfigData.scenery.Light;
        part.Transform.LocalPosition = new(x, part.Sprite.Size.Y / 2, 0);
    }
}
