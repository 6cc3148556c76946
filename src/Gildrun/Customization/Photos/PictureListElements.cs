using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class PictureListElements : PanelElements
{
    /// <summary>Names the folder.</summary>
    public Label folder = null!;
    public SceneObject list = null!;
}
