using Engine.Maths;

namespace Engine.Interface;

/// <summary>A colour on its way to another one, in engine time.</summary>
readonly record struct Fade(Color From, Color To, double Start, float Seconds)
{
    public bool IsOver(double time) => time >= Start + Seconds;

    public Color At(double time) => IsOver(time) ? To : Color.Lerp(From, To, (float)((time - Start) / Seconds));
}
