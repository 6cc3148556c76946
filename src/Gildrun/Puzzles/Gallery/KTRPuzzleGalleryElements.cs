using Gildrun.Customization;
using Gildrun.Ui;

namespace Gildrun.Puzzles;

public sealed class KTRPuzzleGalleryElements : PanelElements
{
    public SceneObject panel = null!;

    /// <summary>How many pictures are finished.</summary>
    public Label inProgressText = null!;

    /// <summary>Where the pictures go.</summary>
    public SceneObject optionsLayout = null!;

    public List<KTRCustomizeItem> activeViews { get; } = [];
}
