using System.Numerics;
using Engine.Maths;

namespace Engine.Motion;

/// <summary>One of many small pictures, placed within the object that emitted it.</summary>
struct Particle
{
    public Vector2 Position, Velocity;
    public float Age, Lifetime, Size, Angle, Spin;
    public Color Color;
}
