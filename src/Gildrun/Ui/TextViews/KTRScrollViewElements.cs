namespace Gildrun.Ui;

public sealed class KTRScrollViewElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton doneButton = null!;

    /// <summary>Holds a text for each line.</summary>
    public SceneObject scrollViewLayout = null!;
}
