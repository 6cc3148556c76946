using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>What says that the progress is on its way.</summary>
public sealed class KTRQVCloudSaveLoadingElements : PanelElements
{
    public Label animatedText = null!;
}
