using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>A selector of several pieces, of which one is chosen: two ends and as many middle pieces as there are options between.</summary>
public sealed class KTRToggleGroup : Component
{
    /// <summary>Selections of no piece: all can be tapped, or none.</summary>
    public const int Deselected = -1;
    public const int Disabled = -2;

    public KTRToggle leftEndToggle = null!;
    public KTRToggle rightEndToggle = null!;

    /// <summary>The first middle piece, of which the others are copies.</summary>
    public KTRToggle? middleToggle;

    /// <summary>Shows whether the selector as a whole can be used.</summary>
    public IControlFace? Face { get; set; }

    readonly List<KTRToggle> activeToggles = [];

    /// <summary>Hears the index of the piece that was chosen.</summary>
    public Action<int>? onSelectionChanged { get; set; }

    public bool IsInitialized() => activeToggles.Count > 0;
    public int GetActiveToggleSize() => activeToggles.Count;

    /// <summary>Builds the selector, once.</summary>
    public void Populate(IReadOnlyList<string> options, int startingIndex)
    {
        if (IsInitialized())
        {
            KTRLogger.LogError("Trying to populate a KTRToggleGroup that has already been populated!");
            return;
        }
        if (options.Count < 2)
        {
            KTRLogger.LogError("Trying to populate a KTRToggleGroup with less than two options!");
            return;
        }
        activeToggles.Add(leftEndToggle);
        activeToggles.Add(rightEndToggle);
        SetPieceCount(options.Count);
        SetToggleActive(startingIndex);
        SetToggleLabels(options);
        // Listening begins here, so that the first selection is not reported.
        foreach (var toggle in activeToggles) toggle.onToggleValueChanged = HandleToggleChanged;
    }

    /// <summary>For tabs whose labels the caller sets afterwards.</summary>
    public void PopulateDynamicTabs(int count, int startingIndex) =>
        Populate([.. Enumerable.Range(0, count).Select(i => $"TempName{i}")], startingIndex);

    public void RepopulateWithOptions(IReadOnlyList<string> options, int selectedIndex)
    {
        if (options.Count < 2)
        {
            KTRLogger.LogError("Trying to repopulate a KTRToggleGroup with less than two options!");
            return;
        }
        SetPieceCount(options.Count);
        foreach (var toggle in activeToggles) toggle.onToggleValueChanged = HandleToggleChanged;
        SetToggleLabels(options);
        SetToggleActive(selectedIndex);
    }

    public void SetToggleActive(int index)
    {
        if (index >= 0 || index < Disabled) index = Math.Clamp(index, 0, activeToggles.Count - 1);
        for (var i = 0; i < activeToggles.Count; i++)
        {
            activeToggles[i].Interactable = index != Disabled && i != index;
            activeToggles[i].SetIsOn(i == index);
        }
        ShowWhetherUsable(index != Disabled);
    }

    public KTRToggle? GetToggleAtIndex(int index)
    {
        if (index >= 0 && index < activeToggles.Count) return activeToggles[index];

        KTRLogger.LogErrorFormat("KTRToggleGroup - Unable to access toggle at index {0}", index);
        return null;
    }

    public void SetToggleLabels(IReadOnlyList<string> options)
    {
        for (var i = 0; i < options.Count; i++)
            if (GetToggleAtIndex(i)?.label is { } label) label.Text = options[i];
    }

    /// <summary>The chosen piece can't be tapped in any case.</summary>
    public void SetIsInteractable(bool interactable)
    {
        foreach (var toggle in activeToggles) toggle.Interactable = interactable && !toggle.IsOn;
        ShowWhetherUsable(interactable);
    }

    void ShowWhetherUsable(bool isUsable) => Face?.Show(isUsable ? ControlState.Normal : ControlState.Disabled, instant: true);

    void HandleToggleChanged(KTRToggle changed, bool isOn)
    {
        if (!isOn) return;

        foreach (var toggle in activeToggles)
        {
            if (toggle != changed) toggle.SetIsOn(false);
            toggle.Interactable = toggle != changed;
        }
        onSelectionChanged.InvokeNullCheck(activeToggles.IndexOf(changed));
    }

    void SetPieceCount(int count)
    {
        if (!middleToggle.Exists()) return;

        middleToggle.Object.Active = count > 2;
        while (activeToggles.Count < count) activeToggles.Insert(activeToggles.Count - 1, AddMiddlePiece(middleToggle));
        while (activeToggles.Count > count)
        {
            var last = activeToggles[^2];
            activeToggles.Remove(last);
            if (last != middleToggle) last.Object.Destroy();
        }
    }

    KTRToggle AddMiddlePiece(KTRToggle template)
    {
        if (!activeToggles.Contains(template)) return template;

        var copy = template.Object.Copy(template.Object.Parent);
        copy.ChildIndex = template.Object.ChildIndex + activeToggles.Count - 2;
        return copy.Get<KTRToggle>()!;
    }
}
