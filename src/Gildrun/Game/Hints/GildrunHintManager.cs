using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>Finds the useful moves of the present table, in the order in which they are best made.</summary>
public sealed partial class GildrunHintManager : KTRHintManager
{
    /// <summary>Both waste cards glow: their pair waits for a second tap.</summary>
    public bool highlightingBothWasteCards { get; private set; }

    /// <summary>The player knows that the two waste cards can be paired. Kept by the game logic.</summary>
    public bool matchStockPileHintShown { get; set; }

    public override void DoFirstUpdate() { }

    public override void ClearHints() => ClearHints(forceAutoHints: true, forceTutorialHints: true);
    public void ClearHints(bool forceAutoHints, bool forceTutorialHints) { }
    public void ClearHintsAndGlows() { }

    /// <summary>Says something in the banner of hints, until hints are cleared.</summary>
    public void ShowHintText(string text, float fadeInTime = 0.25f) { }

    public void ToggleHighlightingWasteCards(bool enable) => highlightingBothWasteCards = enable;
}
