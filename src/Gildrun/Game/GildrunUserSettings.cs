using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>The options of this game, beside those that all games have.</summary>
public sealed class GildrunUserSettings : KTRUserSettings
{
    const string HIGHLIGHT_CARDS_KEY = "shouldHighlightMoveableCardsKey";

    /// <summary>Whether cards under others are darkened.</summary>
    public bool shouldHighlightUncoveredCards = true;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(HIGHLIGHT_CARDS_KEY, shouldHighlightUncoveredCards);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        shouldHighlightUncoveredCards = reader.GetBool(HIGHLIGHT_CARDS_KEY, true);
    }
}
