using System.Collections;

namespace Engine.Objects;

/// <summary>The children of an object, in order. A walk over them bears children that come and go meanwhile.</summary>
public readonly struct ChildList : IReadOnlyList<SceneObject>
{
    readonly List<SceneObject> children;

    internal ChildList(List<SceneObject> children) => this.children = children;

    public int Count => children.Count;
    public SceneObject this[int index] => children[index];

    public Walk GetEnumerator() => new(children);
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Walk : IEnumerator<SceneObject>
    {
        readonly List<SceneObject> children;
        int index;

        internal Walk(List<SceneObject> children)
        {
            this.children = children;
            Current = null!;
        }

        public SceneObject Current { get; private set; }
        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (index >= children.Count) return false;
            // The last one may have left its place: then its follower stands there now.
            if (index > 0 && children[index - 1] != Current && !children.Contains(Current)) index--;
            if (index >= children.Count) return false;
            Current = children[index++];
            return true;
        }

        public void Reset() => index = 0;
        public readonly void Dispose() { }
    }
}
