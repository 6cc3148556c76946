using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRCustomizePickerElements : PanelElements
{
    public KTRToggleGroup tabView = null!;
    public KTRToggle darkModeCheckBox = null!;

    /// <summary>How many looks the player has. Hidden until somebody can tell.</summary>
    public Label unlockedItemsTracker = null!;

    /// <summary>In the order of the tabs.</summary>
    public CustomizeTab[] tabs = [];
}
