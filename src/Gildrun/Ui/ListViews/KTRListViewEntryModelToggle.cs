using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row that is on or off.</summary>
public class KTRListViewEntryModelToggle : KTRListViewEntryModelSettingBase
{
    public required Func<bool> getCheckBoxValue { get; init; }
    public required Action<bool> setCheckBoxValue { get; set; }

    /// <summary>Whether it is one of several of which one is on: only another one switches it off.</summary>
    public bool displayAsRadioButton { get; init; }

    internal override KTRListViewEntry AddTo(SceneObject list, Action changed)
    {
        var toggle = displayAsRadioButton ? list.AddChoiceRow(name, icon, description) : list.AddToggleRow(name, icon, description);
        return Entry(toggle.Object, toggle.Tie(getCheckBoxValue, Write, changed));
    }

    void Write(bool value)
    {
        if (value || !displayAsRadioButton) setCheckBoxValue(value);
    }
}
