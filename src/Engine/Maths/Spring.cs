namespace Engine.Maths;

/// <summary>Movement that comes to rest at a target without swinging past it, and keeps its speed when the target changes.</summary>
public static class Spring
{
    /// <summary>Where a value is after this time; it is nearly there after twice the settling time.</summary>
    public static float Approach(float from, float to, ref float speed, float settlingTime, float delta)
    {
        var stiffness = 2 / MathF.Max(settlingTime, 1e-4f);
        var left = MathF.Exp(-stiffness * delta);
        var away = from - to;
        var pull = (speed + away * stiffness) * delta;
        speed = (speed - pull * stiffness) * left;
        return to + (away + pull) * left;
    }
}
