using Engine.Maths;

namespace Engine.Interface;

/// <summary>A colour on its way to another one, in engine time: quick at first, then slower.</summary>
readonly record struct Fade(Color From, Color To, double Start, float Seconds)
{
    public bool IsOver(double time) => time >= Start + Seconds;

    public Color At(double time)
    {
        if (IsOver(time)) return To;

        var left = 1 - (float)((time - Start) / Seconds);
        return Color.Lerp(From, To, 1 - left * left);
    }
}
