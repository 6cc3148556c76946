/*
 * Adds an icon whose looping clip starts with its player.
 */
namespace Gildrun.Ui.Kit;

/// <summary>A sign that turns while the player has to wait.</summary>
public static class Spinner
{
    const float Size = 180;
    const float TurnDuration = 1.4f;

    public static void AddSpinner(this SceneObject parent)
    {
        var spinner = parent.AddIcon(Icons.Draw, Size, Style.LightGold);
        // Both slopes equal the steady speed, about -257 degrees a second, and 0 looks like 360,
        // so the loop has no jolt.
        var turn = new Clip("Turn", TurnDuration, loops: true).Turn("", new(new CurveKey(0, 360, 0, -360 / TurnDuration), new(TurnDuration, 0, -360 / TurnDuration)));
        spinner.Object.Add<ClipPlayer>(player => player.DefaultClip = turn);
    }
}
