/*
 * Holds the two photo frames and the buttons that KTRCustomImagePreviewController wires; the
 * frames' crops decide what is saved as background.
 */
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRCustomImagePreviewElements : PanelElements
{
    public CroppedPhoto portraitImage = null!;
    public KTRTMPButton portraitImageButton = null!;
    public CroppedPhoto landscapeImage = null!;
    public KTRTMPButton landscapeImageButton = null!;
    public KTRTMPButton cancelButton = null!;
    public KTRTMPButton acceptButton = null!;
}
