using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>All looks of one type. The tab is filled when the player first opens it.</summary>
public sealed class CustomizeTab : Component
{
    const float ScrollTime = 1.5f, ScrollDelay = 0.25f;
    const float RefusalReach = 10, RefusalTime = 0.24f;
    const int RefusalTimes = 3;

    readonly List<KTRCustomizeItem> cells = [];

    public CustomizationLayoutParams layout = null!;

    /// <summary>Where the cells go.</summary>
    public SceneObject grid = null!;

    /// <summary>Hears the look that the player chooses.</summary>
    public Action<KTRResourceDefinition>? itemSelected { get; set; }

    /// <summary>Fetches the large picture of a look.</summary>
    public Action<KTRIDownloadableDefinition>? startDownload { get; set; }

    /// <summary>The player wants a picture of their own. Without an answer to that, it is not offered.</summary>
    public Action? onCustomImageButtonPressedCB { get; set; }

    public void Show(IEnumerable<KTRResourceDefinition> looks, KTRResourceDefinition selected, Predicate<KTRResourceDefinition> isForDarkMode)
    {
        if (cells.Count == 0) Fill(looks, isForDarkMode);
        SetSelectedItem(selected);
        ScrollToId(selected.UniqueId);
    }

    /// <summary>Shows the look with this number in the middle, as far as the grid reaches.</summary>
    public void ScrollToId(int id) => ScrollToId(id, seconds: 0, delay: 0);

    /// <summary>The same at a pace that the player can follow.</summary>
    public void AnimateScrollToId(int id) => ScrollToId(id, ScrollTime, ScrollDelay);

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

    void ScrollToId(int id, float seconds, float delay)
    {
        if (cells.Find(cell => cell.Model.UniqueId == id) is not { } cell) return;

        // Where it lies is known only then.
        Layout.RebuildAll();
        var view = grid.GetInParents<ScrollView>()!;
        var place = view.GetAnchoredPositionToScrollToItem(cell.Rect).Y;
        var end = MathF.Max(0, view.Content.Size.Y - view.Viewport.Size.Y);
        view.Stop();
        view.Content.MoveTo(new Vector2(view.Content.AnchoredPosition.X, Math.Clamp(place, 0, end)), seconds, Easing.CubeOut, delay);
    }

    // What is still to be won can be seen, but not taken.
    void HandleItemClicked(KTRCustomizeItem cell)
    {
        if (cell.Model.IsLocked || cell.Model.IsInProgress) cell.Rect.Shake(new Vector2(RefusalReach, 0), RefusalTimes, RefusalTime);
        else itemSelected.InvokeNullCheck(cell.Model);
    }

    void Fill(IEnumerable<KTRResourceDefinition> looks, Predicate<KTRResourceDefinition> isForDarkMode)
    {
        if (onCustomImageButtonPressedCB is { } pickPhoto) CustomizePickerView.AddPhotoButton(grid, layout).Clicked.Add(pickPhoto);
        foreach (var look in looks.Where(static look => look.IsActive).OrderBy(static look => look.DisplayOrder))
        {
            var cell = CustomizePickerView.AddCell(grid, layout);
            cell.LoadViewForData(look, isForDarkMode(look));
            (cell.itemClicked, cell.startDownload) = (HandleItemClicked, missing => startDownload.InvokeNullCheck(missing));
            cells.Add(cell);
        }
    }
}
