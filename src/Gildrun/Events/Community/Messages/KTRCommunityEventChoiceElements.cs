/*
 * Holds what the choice controller needs to reach after the window is built.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>A row for each theme.</summary>
public sealed class KTRCommunityEventChoiceElements : PanelElements
{
    public SceneObject list = null!;
    public KTRTMPButton buttonDone = null!;
    /// <summary>
    /// In the order of the definition's variants, so an index fits both.
    /// </summary>
    public readonly List<KTRToggle> choices = [];
}
