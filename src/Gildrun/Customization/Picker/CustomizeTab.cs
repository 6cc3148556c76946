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
    KTRTweenerBase? scrolling;

    public CustomizationLayoutParams layout = null!;

    /// <summary>Where the cells go.</summary>
    public SceneObject grid = null!;

    /// <summary>Hears the look that the player chooses.</summary>
    public Action<KTRResourceDefinition>? itemSelected { get; set; }

    /// <summary>Fetches the large picture of a look.</summary>
    public Action<KTRIDownloadableDefinition>? startDownload { get; set; }

    /// <summary>The player wants a picture of their own. Without an answer to that, it is not offered.</summary>
    public Action? onCustomImageButtonPressedCB { get; set; }

    public void Show(IEnumerable<KTRResourceDefinition> looks, KTRResourceDefinition? selected, KTRCustomizationOptions options)
    {
        if (grid.Children.Count == 0) Fill(looks, options);
        // The window may have got another size while the tab was hidden.
        Draw();
        SetSelectedItem(selected);
        if (selected is not null) ScrollToId(selected.UniqueId);
    }

    /// <summary>Fits the pictures to the window. The chosen look stays in view.</summary>
    public void FitToWindow()
    {
        Draw();
        Layout.RebuildAll();
        if (cells.Find(static cell => cell.IsSelected) is { } chosen && !IsInView(chosen)) ScrollToId(chosen.Model.UniqueId);
    }

    /// <summary>Shows the look with this number in the middle, as far as the grid reaches.</summary>
    public void ScrollToId(int id)
    {
        if (PlaceToShow(id) is not { } place) return;

        StopScrolling();
        View.Content.AnchoredPosition = View.Content.AnchoredPosition with { Y = place };
    }

    /// <summary>The same at a pace that the player can follow. Whoever moves the grid meanwhile has it.</summary>
    public void AnimateScrollToId(int id)
    {
        if (PlaceToShow(id) is not { } end) return;

        StopScrolling();
        var content = View.Content;
        var start = content.AnchoredPosition.Y;
        var place = start;
        scrolling = new KTRGenericTweener(factor =>
        {
            if (!content.Exists() || content.AnchoredPosition.Y != place) scrolling!.Remove();
            else content.AnchoredPosition = content.AnchoredPosition with { Y = place = float.Lerp(start, end, factor) };
        }, new(ScrollTime, ScrollDelay, Easing.CubeOut));
        scrolling.Start();
    }

    public void SetSelectedItem(KTRResourceDefinition? selected)
    {
        // By number: what was fetched can stand in the place of the one that is worn.
        foreach (var cell in cells) cell.IsSelected = cell.Model.UniqueId == selected?.UniqueId;
    }

    ScrollView View => grid.GetInParents<ScrollView>()!;

    void Draw()
    {
        foreach (var cell in cells)
            foreach (var picture in cell.pictures) picture.Draw();
    }

    // A strip of it at the edge is not enough.
    bool IsInView(KTRCustomizeItem cell) => View.Viewport.GetWorldSpaceRect().Contains(cell.Rect.GetWorldSpaceRect().Center);

    void StopScrolling()
    {
        scrolling?.Remove();
        View.Stop();
    }

    float? PlaceToShow(int id)
    {
        if (cells.Find(cell => cell.Model.UniqueId == id) is not { } cell) return null;

        // Where it lies is known only then.
        Layout.RebuildAll();
        var end = MathF.Max(0, View.Content.Size.Y - View.Viewport.Size.Y);
        // From the beginning of the list the upper edge cuts no row in two.
        var isSeenFromStart = (View.Content.GetWorldSpaceRect().Top - cell.Rect.GetWorldSpaceRect().Bottom) / View.Content.WorldScale.Y < View.Viewport.Size.Y;
        return isSeenFromStart ? 0 : Math.Clamp(View.GetAnchoredPositionToScrollToItem(cell.Rect).Y, 0, end);
    }

    // What is still to be won can be seen, but not taken.
    void HandleItemClicked(KTRCustomizeItem cell)
    {
        if (cell.Model.IsLocked || cell.Model.IsInProgress) cell.Rect.Shake(new Vector2(RefusalReach, 0), RefusalTimes, RefusalTime);
        else itemSelected.InvokeNullCheck(cell.Model);
    }

    void Fill(IEnumerable<KTRResourceDefinition> looks, KTRCustomizationOptions options)
    {
        if (onCustomImageButtonPressedCB is { } pickPhoto) CustomizePickerView.AddPhotoButton(grid, layout).Clicked.Add(pickPhoto);
        foreach (var look in looks.Where(static look => look.IsActive).OrderBy(static look => look.DisplayOrder))
        {
            var isForDarkMode = options.darkModeAvailable && options.IsResourceDefinitionForDarkMode(look);
            foreach (var pictures in PicturesOf(look, options.reverseCardFaceOrder)) AddCell(look, pictures, isForDarkMode);
        }
    }

    void AddCell(KTRResourceDefinition look, string[] pictures, bool isForDarkMode)
    {
        var cell = CustomizePickerView.AddCell(grid, layout);
        cell.LoadViewForData(look, pictures, isForDarkMode);
        (cell.itemClicked, cell.startDownload) = (HandleItemClicked, missing => startDownload.InvokeNullCheck(missing));
        cells.Add(cell);
    }

    /// <summary>What each cell of a look shows: the last of its pictures side by side, or a cell for every one.</summary>
    IEnumerable<string[]> PicturesOf(KTRResourceDefinition look, bool isReversed)
    {
        var names = look.GetCustomizationUIAssetNames();
        var count = layout.PicturesPerLook;
        if (names.Length < count)
        {
            KTRLogger.LogErrorFormat("\"{0}\" can't be offered: {1} pictures are needed, and it has {2}", look.name, count, names.Length);
            return [];
        }
        if (count > 1) names = names[^count..];
        return (isReversed ? Enumerable.Reverse(names) : names).Chunk(count);
    }
}
