using Gildrun.Ui;

namespace Gildrun.Ads;

public sealed class AdCardElements : CardElements
{
    public Label title = null!, text = null!;

    /// <summary>Holds the words and the button.</summary>
    public SceneObject panel = null!;
    public KTRTMPButton actionButton = null!;

    /// <summary>The whole picture, where there are no words.</summary>
    public Button pictureButton = null!;
}
