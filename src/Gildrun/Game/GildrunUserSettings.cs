using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>The options of this game, beside those that all games have.</summary>
public sealed class GildrunUserSettings : KTRUserSettings
{
    const string HOUSE_RULES_COVERED_CARDS = "HouseRulesCoveredCards";
    const string HIGHLIGHT_CARDS_KEY = "shouldHighlightMoveableCardsKey";

    /// <summary>Whether cards under others are darkened.</summary>
    public bool shouldHighlightUncoveredCards = true;

    /// <summary>Whether a card can leave together with the one that lies on it.</summary>
    public bool houseRulesCoveredCards;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool(HOUSE_RULES_COVERED_CARDS, houseRulesCoveredCards);
        writer.SetBool(HIGHLIGHT_CARDS_KEY, shouldHighlightUncoveredCards);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        houseRulesCoveredCards = reader.GetBool(HOUSE_RULES_COVERED_CARDS, false);
        shouldHighlightUncoveredCards = reader.GetBool(HIGHLIGHT_CARDS_KEY, true);
    }
}
