using static Gildrun.Services.KTRTweenerBase;

namespace Gildrun.Ui.Kit;

/// <summary>The ways in which screens come and go.</summary>
public static class Presentations
{
    /// <summary>Grows a little beyond its size and back; goes faster than it came.</summary>
    public static readonly KTRPresentationParams Popup = new()
    {
        presentParameters = new(new Clip("Popup comes", 0.26f).Scale("", new(new CurveKey(0, 0.92f, 0, 1.1f), new(0.17f, 1.012f), new(0.26f, 1))), TweenEasing.Linear),
        dismissParameters = new(new Clip("Popup goes", 0.14f).Scale("", new(new CurveKey(0, 1), new(0.14f, 0.94f, -0.8f))), TweenEasing.Linear),
    };
}
