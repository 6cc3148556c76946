using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Cards of one suit, which is left to chance. A pair can bring two of them.</summary>
public class GildrunGoalStatMatchSuit : GildrunGoalStatMatchRecord
{
    const string SUIT_TO_MATCH = "SUIT";

    protected Suit suitToMatch { get; private set; }

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.Add(KTRCard.FormatSuitToTMPLabel(suitToMatch));
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(SUIT_TO_MATCH, (int)suitToMatch);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        suitToMatch = (Suit)reader.GetInt(SUIT_TO_MATCH, (int)suitToMatch);
    }

    protected override int Count(GildrunMatchData match) => match.Cards.Count(card => card.Suit == suitToMatch);

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        suitToMatch = KTRCard.GetRandomSuit();
    }
}
