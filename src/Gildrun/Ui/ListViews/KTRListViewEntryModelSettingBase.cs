using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A row with a name, perhaps an icon, and a line that says more.</summary>
public abstract class KTRListViewEntryModelSettingBase : KTRListViewEntryModelBase
{
    public Wording name { get; init; }
    public Wording description { get; init; }
    public Sprite? icon { get; init; }
}
