using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>What every screen on a panel has: a title and a cross.</summary>
public abstract class PanelElements : KTRMultiLayoutElementBase
{
    public Label title = null!;
    public KTRTMPButton closeButton = null!;

    /// <summary>Makes the panel, once. What is added to it stands below the title.</summary>
    public SceneObject AddPanel(Wording title, float width = Style.MessageWidth, Sprite? medallion = null)
    {
        var (panel, heading, close) = Object.AddPopup(title, width, medallion);
        (this.title, closeButton) = (heading, close);
        (presentationTarget, presentationParams) = (panel.Transform, Presentations.Popup);
        return panel;
    }
}
