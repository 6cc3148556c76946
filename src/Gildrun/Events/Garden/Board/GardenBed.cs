namespace Gildrun.Events;

/// <summary>Things of one kind on the board. What one garden no longer needs, the next one uses again.</summary>
sealed class GardenBed<T>(SceneObject board, string name) where T : Component, new()
{
    readonly List<T> things = [];
    int used;

    public void Clear()
    {
        foreach (var thing in things) thing.Object.Active = false;
        used = 0;
    }

    public T Put(Vector3 place)
    {
        if (used == things.Count) things.Add(new SceneObject(name, board).Add<T>());
        var thing = things[used++];
        thing.Transform.LocalPosition = place;
        thing.Object.Active = true;
        return thing;
    }
}
