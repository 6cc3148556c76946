/*
 * Holds the parts of one row in the list of titles and sets their looks from the state given to
 * Show, which writes each part anew, so that a row can be shown again with another title.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A row in the list of titles.</summary>
public sealed class KTRTitleScrollListCell : Component
{
    public enum TitleState { Unlocked, Selected, Locked }

    /// <summary>
    /// The same frame for all three, so that the chosen row does not change under the pointer.
    /// </summary>
    static readonly Skin marked = Skin.Row with { Normal = Frames.MarkedRow, Hover = Frames.MarkedRow, Pressed = Frames.MarkedRow };

    public KTRTMPButton buttonCell = null!;
    public Label titleLvl = null!;
    public Picture selectedCheck = null!;
    public Picture newBadge = null!;

    public KTRTitleData source { get; private set; } = null!;

    /// <summary>A locked title also tells when it comes.</summary>
    public void Show(KTRTitleData title, TitleState state, string name, string level, bool isNew)
    {
        source = title;
        buttonCell.label.Text = name;
        // A selected title can still be pressed.
        buttonCell.Interactable = state != TitleState.Locked;
        buttonCell.Get<ButtonFace>()!.Skin = state == TitleState.Selected ? marked : Skin.Row;
        titleLvl.Text = level;
        newBadge.Object.Active = isNew;
        selectedCheck.Object.Active = state == TitleState.Selected;
    }
}
