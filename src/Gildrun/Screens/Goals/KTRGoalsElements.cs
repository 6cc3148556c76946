using Gildrun.Ui;

namespace Gildrun.Screens;

public sealed class KTRGoalsElements : PanelElements
{
    /// <summary>Holds a row for each goal.</summary>
    public SceneObject rows = null!;
    public KTRTMPButton doneButton = null!;
}
