using Gildrun.Ui;

namespace Gildrun.Celebrations;

public sealed class KTRAnimationCollectionMenuElements : PanelElements
{
    /// <summary>Fades all of it.</summary>
    public Group packCollectionCanvasGroup = null!;

    /// <summary>Holds the packs, one below the other.</summary>
    public SceneObject packCollectionContainer = null!;
}
