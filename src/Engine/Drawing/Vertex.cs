using System.Numerics;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>A corner of a triangle: its place, its texture coordinate from the lower left, and its colour.</summary>
public readonly record struct Vertex(Vector3 Position, Vector2 Coordinate, Color Color);
