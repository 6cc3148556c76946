
namespace Gildrun.Ui.Kit;

/// <summary>The ways in which screens come and go.</summary>
public static class Presentations
{
    /// <summary>Grows a little beyond its size and back while it fades in; goes faster than it came.</summary>
    public static readonly KTRPresentationParams Popup = new()
    {
        presentParameters = new(0.26f, Easing.BackOut, new(0.92f, 0), ViewPose.Usual),
        dismissParameters = new(0.14f, Easing.QuadIn, ViewPose.Usual, new(0.94f, 0)),
    };

    /// <summary>Fades, as what fills the window does.</summary>
    public static readonly KTRPresentationParams Cover = new()
    {
        presentParameters = new(0.26f, Easing.Linear, new(1, 0), ViewPose.Usual),
        dismissParameters = new(0.2f, Easing.Linear, ViewPose.Usual, new(1, 0)),
    };
}
