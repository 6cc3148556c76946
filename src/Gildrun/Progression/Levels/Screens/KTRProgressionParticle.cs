using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>A coin on its way.</summary>
public sealed class KTRProgressionParticle : Component
{
    public float ageSeconds { get; set; }
    public KTRBezierCurve positionCurve { get; set; } = null!;
}
