using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>The last words to a player whose data has gone.</summary>
public sealed class KTRUserDataRightsRevokedElements : PanelElements
{
    public Label mainText = null!;
}
