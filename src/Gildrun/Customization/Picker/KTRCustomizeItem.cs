using Gildrun.CardGame;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>One look in the grid.</summary>
public sealed class KTRCustomizeItem : Component
{
    public KTRTMPButton targetButton = null!;
    public LookPicture[] pictures = [];

    /// <summary>Around the one that is chosen.</summary>
    public Picture selector = null!;
    public Picture darkModeIcon = null!;

    public KTRResourceDefinition Model { get; private set; } = null!;

    public void LoadViewForData(KTRResourceDefinition model, bool isForDarkMode)
    {
        Model = model;
        darkModeIcon.Object.Active = isForDarkMode;
        var names = model.GetCustomizationUIAssetNames();
        for (var i = 0; i < pictures.Length; i++) pictures[i].Show(model, names[i]);
    }

    public void SetSelected(bool isSelected) => selector.Enabled = isSelected;
}
