/*
 * Holds the dialog's controls, null until its template has assigned them.
 */
namespace Gildrun.Ui;

public sealed class KTRDebugInputElements : PanelElements
{
    public Label descText = null!;
    public TextField inputField = null!;
    public KTRTMPButton leftButton = null!, rightButton = null!;
}
