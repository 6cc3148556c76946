using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Some words, pictures of rewards, and a button.</summary>
public sealed class CommunityMessageElements : PanelElements
{
    public Label bodyText = null!;

    /// <summary>Takes no room while it is empty.</summary>
    public Label noteText = null!;
    public SceneObject rewards = null!;
    public KTRTMPButton actionButton = null!;
}
