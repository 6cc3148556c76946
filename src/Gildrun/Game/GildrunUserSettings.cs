using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>The options of this game, beside those that all games have.</summary>
public sealed class GildrunUserSettings : KTRUserSettings
{
    /// <summary>Whether the stock and the wastes must be cleared, too, from the next deal on.</summary>
    public bool hardModeOption;

    /// <summary>Whether a card can leave together with the one that lies on it.</summary>
    public bool houseRulesCoveredCards;

    /// <summary>Whether cards under others are darkened.</summary>
    public bool shouldHighlightUncoveredCards = true;

    public bool houseRulesHeaderCollapsed;
    public bool goalsHeaderCollapsed;
    public bool statisticsHolidayEventsHeaderCollapsed;
    public bool statisticsRoyalGardenEventsHeaderCollapsed;

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        // Earlier versions had other names for these, one of them misspelt.
        isAutoHintsEnabled = reader.GetBool("auotHintsEnabled", isAutoHintsEnabled);
        isReducedAnimationsEnabled = reader.GetBool("reduceAnimation", isReducedAnimationsEnabled);
    }

    protected override void KeepGameOptions(KeptValues kept)
    {
        houseRulesCoveredCards = kept.Keep("HouseRulesCoveredCards", houseRulesCoveredCards);
        hardModeOption = kept.Keep("HardModeOption", hardModeOption);
        goalsHeaderCollapsed = kept.Keep("goalsHeaderCollapsed", goalsHeaderCollapsed);
        houseRulesHeaderCollapsed = kept.Keep("houseRulesHeaderCollapsed", houseRulesHeaderCollapsed);
        statisticsHolidayEventsHeaderCollapsed = kept.Keep("holidayEventsHeaderCollapsed", statisticsHolidayEventsHeaderCollapsed);
        statisticsRoyalGardenEventsHeaderCollapsed = kept.Keep("royalGardenHeaderCollaped", statisticsRoyalGardenEventsHeaderCollapsed);
        shouldHighlightUncoveredCards = kept.Keep("shouldHighlightMoveableCardsKey", shouldHighlightUncoveredCards, true);
    }
}
