using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Customization;

/// <summary>All looks of one type. The tab is filled when the player first opens it.</summary>
public sealed class CustomizeTab : Component
{
    readonly List<KTRCustomizeItem> cells = [];

    public CustomizationLayoutParams layout = null!;

    /// <summary>Where the cells go.</summary>
    public SceneObject grid = null!;

    /// <summary>Hears the look that the player chooses.</summary>
    public Action<KTRResourceDefinition>? itemSelected { get; set; }

    /// <summary>The player wants a picture of their own. Without an answer to that, it is not offered.</summary>
    public Action? onCustomImageButtonPressedCB { get; set; }

    public void Show(IEnumerable<KTRResourceDefinition> looks, KTRResourceDefinition selected, Predicate<KTRResourceDefinition> isForDarkMode)
    {
        if (cells.Count == 0) Fill(looks, isForDarkMode);
        SetSelectedItem(selected);
        // Where it lies is known only then.
        Layout.RebuildAll();
        if (cells.Find(cell => cell.Model == selected) is { } chosen) grid.GetInParents<ScrollView>()!.AutoPositionToItem(chosen.Rect);
    }

    public void SetSelectedItem(KTRResourceDefinition selected)
    {
        foreach (var cell in cells) cell.SetSelected(cell.Model == selected);
    }

    /// <summary>Draws the pictures in the size that they have now.</summary>
    public void Redraw()
    {
        foreach (var cell in cells)
            foreach (var picture in cell.pictures) picture.Draw();
    }

    void Fill(IEnumerable<KTRResourceDefinition> looks, Predicate<KTRResourceDefinition> isForDarkMode)
    {
        if (onCustomImageButtonPressedCB is { } pickPhoto) CustomizePickerView.AddPhotoButton(grid, layout).Clicked.Add(pickPhoto);
        foreach (var look in looks.Where(static look => look.IsActive).OrderBy(static look => look.DisplayOrder))
        {
            var cell = CustomizePickerView.AddCell(grid, layout);
            cell.LoadViewForData(look, isForDarkMode(look));
            cell.targetButton.Clicked.Add(() => itemSelected?.Invoke(look));
            cells.Add(cell);
        }
    }
}
