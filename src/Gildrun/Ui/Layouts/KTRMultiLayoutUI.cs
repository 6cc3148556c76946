using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>
/// The controller of a screen. It makes the element sets that this device may need, shows the one that fits, and
/// applies every change to all of them, so that they stay in step when the window turns.
/// </summary>
public abstract partial class KTRMultiLayoutUI<LayoutType> : Component, KTRIMultiLayoutUI where LayoutType : KTRMultiLayoutElementBase, new()
{
    readonly List<LayoutType> instancedLayouts = [];

    /// <summary>The templates of the element sets. Where several fit, the last one is shown.</summary>
    protected abstract IReadOnlyList<Template<LayoutType>> layoutPrefabs { get; }

    /// <summary>The element set that is shown now.</summary>
    public LayoutType currentlyDisplayedElement { get; private set; } = null!;

    public IReadOnlyList<LayoutType> GetInstancedLayouts() => instancedLayouts;

    public virtual void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }

    /// <summary>Makes the element sets once for the controller's life and shows the one for this layout.</summary>
    public virtual void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        if (instancedLayouts.Count == 0)
        {
            CreateElementsForLayout(currentLayout, supportedLayouts);
            ForEachLayout(Connect);
        }
        ShowLayout(currentLayout);
    }

    public virtual void HandleScreenSizeChanged(KTRLayout currentLayout) => ShowLayout(currentLayout);

    public virtual bool ShouldDoSpecialFullscreenDim()
    {
        var free = Screen.SafeArea;
        if (free.Width >= Screen.Width && free.Height >= Screen.Height) return false;

        return this is KTRIDimmableView && currentlyDisplayedElement is { isCovering: true, constrainToSafeArea: true };
    }

    /// <summary>Does the same to every element set.</summary>
    public void ForEachLayout(Action<LayoutType> action)
    {
        foreach (var elements in instancedLayouts) action(elements);
    }

    /// <summary>Does the same to every element set of a derived type.</summary>
    public void ForEachLayout<T>(Action<T> action) where T : LayoutType
    {
        foreach (var elements in instancedLayouts)
        {
            if (elements is T wanted) action(wanted);
            else KTRLogger.LogErrorFormat("'{0}' is not '{1}'", elements, typeof(T));
        }
    }

    /// <summary>The element set to show for a layout; the others are switched off on demand.</summary>
    public LayoutType GetMatchingLayout(KTRLayout layout, bool hideMismatches = false)
    {
        var match = instancedLayouts.Find(elements => KTRLayout.IsMatch(elements.layoutType, layout));
        if (hideMismatches)
            foreach (var elements in instancedLayouts)
                if (elements != match) elements.Object.Active = false;
        return match ?? instancedLayouts[^1];
    }

    /// <summary>Tells the controls of one element set what they do. Called once for each.</summary>
    protected virtual void Connect(LayoutType elements) { }

    protected virtual void CreateLayoutInstance(Template<LayoutType> template)
    {
        var elements = template.Copy(Object);
        elements.Rect.Fill();
        Use(elements);
    }

    /// <summary>Adds an element set. Where several fit a layout, the first one is shown.</summary>
    protected void Use(LayoutType elements) => instancedLayouts.Add(elements);

    protected virtual void UpdateRectTransformSize(LayoutType elements)
    {
        if (elements.constrainToSafeArea) KTRUtil.UpdateFullscreenRectTransformToSafeAreaSize(Rect);
        else (Rect.AnchoredPosition, Rect.SizeOffset) = (Vector2.Zero, Vector2.Zero);
    }

    protected virtual void CreateElementsForLayout(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        // From last to first, so that the last of several fitting ones is found first later on.
        for (var i = layoutPrefabs.Count - 1; i >= 0; i--)
        {
            var layout = layoutPrefabs[i].Prototype.layoutType;
            if (layout.IsDeviceMatch(supportedLayouts.device) && layout.IsPlatformMatch(currentLayout.platform)) CreateLayoutInstance(layoutPrefabs[i]);
        }
        if (instancedLayouts.Count == 0) CreateLayoutInstance(layoutPrefabs[0]);
    }

    void ShowLayout(KTRLayout layout)
    {
        currentlyDisplayedElement = GetMatchingLayout(layout, hideMismatches: true);
        UpdateRectTransformSize(currentlyDisplayedElement);
        currentlyDisplayedElement.Object.Active = true;
    }
}
