using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class PictureListElements : PanelElements
{
    /// <summary>Leads to the folder in which this one lies.</summary>
    public KTRTMPButton up = null!;

    /// <summary>Names the folder.</summary>
    public Label folder = null!;
    public SceneObject emptyMessage = null!;
    internal PictureGrid grid = null!;
}
