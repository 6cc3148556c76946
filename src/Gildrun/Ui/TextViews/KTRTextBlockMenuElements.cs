/*
 * Holds the label and button that the panel template assigns.
 */
namespace Gildrun.Ui;

public sealed class KTRTextBlockMenuElements : PanelElements
{
    public Label descriptionLabel = null!;
    public KTRTMPButton doneButton = null!;
}
