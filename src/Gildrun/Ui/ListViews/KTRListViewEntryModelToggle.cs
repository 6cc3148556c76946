using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row that is on or off.</summary>
public sealed class KTRListViewEntryModelToggle : KTRListViewEntryModelSettingBase
{
    public required Func<bool> getCheckBoxValue { get; init; }
    public required Action<bool> setCheckBoxValue { get; set; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var toggle = list.AddToggleRow(name, icon, description);
        toggle.Changed.Add(value =>
        {
            if (value != getCheckBoxValue()) setCheckBoxValue(value);
            changed();
        });
        return new(this, toggle.Object, () =>
        {
            toggle.SetSilently(getCheckBoxValue());
            toggle.Refresh();
        });
    }
}
