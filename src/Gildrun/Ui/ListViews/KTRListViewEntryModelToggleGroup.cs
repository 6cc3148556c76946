/*
 * Builds a row whose selector reads and writes the choice through the two delegates, so the model
 * keeps no selection itself.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row with a choice of several.</summary>
public sealed class KTRListViewEntryModelToggleGroup : KTRListViewEntryModelSettingBase
{
    const float OptionWidth = 170;

    public required IReadOnlyList<Wording> multiSelectionOptions { get; init; }
    public required Func<int> getSelection { get; init; }
    public required Action<int> setSelection { get; set; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var row = list.AddRow(name, icon, description);
        var selector = row.AddSelector(multiSelectionOptions, getSelection(), OptionWidth * multiSelectionOptions.Count);
        // The lambda looks up setSelection at each choice, so a handler added after the row was
        // built is called too.
        return Entry(row, selector.Tie(getSelection, index => setSelection(index), changed));
    }
}
