namespace Gildrun.Maps;

/// <summary>A piece of the country with its levels. When it goes out of sight it becomes another piece.</summary>
public sealed class KTREventsHubSagaMapScrollerElement : Component
{
    // How many different ones there are of those between the ends of the map.
    const int Pieces = 4;

    readonly KTREventsHubSagaMapLevelNode[] levelNodes = new KTREventsHubSagaMapLevelNode[MapPlan.LevelsInElement];
    readonly KTREventsHubSagaMapPathSegment[] pathSegments = new KTREventsHubSagaMapPathSegment[MapPlan.LevelsInElement];
    KTREventsHubSagaMapWorldSpaceController map = null!;
    SpriteRenderer ground = null!;

    /// <summary>Counted from the lower end of the map.</summary>
    public int currentIndex { get; private set; } = -1;

    internal void Init(KTREventsHubSagaMapWorldSpaceController owner)
    {
        map = owner;
        ground = Object.AddPicture("Ground", null, MapOrder.Ground);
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
        currentIndex = index;
        Object.Name = $"Element {index}";
        Transform.LocalPosition = new(0, MapPlan.FootOf(index), 0);
        var last = MapPlan.ElementOf(map.sagaMapConfigData.totalNumLevels);
        var picture = map.pictures.Ground(index == 0 ? "bottom" : index > last ? "top" : $"element-{(index - 1) % Pieces + 1}");
        ground.Sprite = picture;
        ground.Transform.LocalPosition = new(0, picture.Size.Y / 2, 0);
        Refresh();
    }

    /// <summary>Shows each level as the map has it now.</summary>
    public void Refresh()
    {
        var first = MapPlan.FirstLevelIn(currentIndex);
        for (var i = 0; i < levelNodes.Length; i++)
        {
            var level = first + i;
            var isThere = level <= map.sagaMapConfigData.totalNumLevels && MapPlan.ElementOf(level) == currentIndex;
            levelNodes[i].Object.Active = isThere;
            pathSegments[i].Object.Active = isThere && level < map.sagaMapConfigData.totalNumLevels;
            if (!isThere) continue;

            levelNodes[i].SetLevelData(level);
            pathSegments[i].SetPath(MapPlan.PathFrom(level));
            pathSegments[i].Transform.LocalPosition = new(0, -MapPlan.FootOf(currentIndex), 0);
            pathSegments[i].SetLockedState(map.GetStateOf(level + 1) == KTREventsHubSagaMapLevelNode.NodeState.Locked);
        }
    }

    public KTREventsHubSagaMapLevelNode? GetNode(int level) => Array.Find(levelNodes, node => node.Object.Active && node.levelNumber == level);

    /// <summary>The way that leaves a level.</summary>
    public KTREventsHubSagaMapPathSegment? GetPathSegment(int level)
    {
        var index = Array.FindIndex(levelNodes, node => node.Object.Active && node.levelNumber == level);
        return index < 0 || !pathSegments[index].Object.Active ? null : pathSegments[index];
    }
}
