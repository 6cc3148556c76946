/*
 * Shows one definition: its path goes to the image loader, its text is looked up once for each
 * call.
 */
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>A picture with its text.</summary>
public sealed class KTRTextGraphicPair : Component
{
    public KTRRawImageResourceLoader image = null!;
    public Label label = null!;

    public void SetImageAndText(KTRTextGraphicDefinition definition)
    {
        image.ChangeTexture(definition.resourceTexture);
        label.Text = definition.text.Get();
    }
}
