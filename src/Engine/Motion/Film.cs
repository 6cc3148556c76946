using System.Numerics;
using Engine.Objects;

namespace Engine.Motion;

/// <summary>Something to watch: interface elements of some size, and the clip that moves them.</summary>
public sealed record Film(Vector2 Size, Clip Clip, Action<SceneObject> Build);
