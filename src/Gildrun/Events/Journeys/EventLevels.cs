using Gildrun.Core;
using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>How many levels an event has, and what is special about some of them. It is fixed when the event begins. Levels count from 1.</summary>
public partial class EventLevels : KTRISaveable
{
    const string NoLevels = "empty";

    public int numberOfNodes { get; set; } = 50;

    /// <summary>Each brings a further step of the badge.</summary>
    public List<int> badgeLevels { get; set; } = [3, 13, 25, 40, 50];

    /// <summary>Beside each of them something stands from then on.</summary>
    public List<int> decorationLevels { get; set; } = [5, 17, 27, 38, 47];

    /// <summary>Harder than those around them.</summary>
    public List<int> challengeLevels { get; set; } = [11, 21, 33, 44];

    /// <summary>None, unless a remote value says so.</summary>
    public KTRSagaMapBlockerDefinition blockerDefinition { get; init; } = new();

    /// <summary>Badges and decorations have their levels for themselves.</summary>
    public bool IsChallengeLevel(int level) => challengeLevels.Contains(level) && !badgeLevels.Contains(level) && !decorationLevels.Contains(level);

    /// <summary>How many steps the badge has after so many wins.</summary>
    public int GetBadgeStatusForLevel(int levelsWon) => badgeLevels.Count(level => level <= levelsWon);

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt("NumberOfNodes", numberOfNodes);
        writer.SetString("BadgeLevels", KTRUtil.JoinWithCommas(badgeLevels));
        writer.SetString("DecorationLevels", KTRUtil.JoinWithCommas(decorationLevels));
        writer.SetString("ChallengeLevels", challengeLevels.Count > 0 ? KTRUtil.JoinWithCommas(challengeLevels) : NoLevels);
        blockerDefinition.SaveMyData(writer);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        numberOfNodes = Math.Max(1, reader.GetInt("NumberOfNodes", numberOfNodes));
        badgeLevels = Load("BadgeLevels", badgeLevels);
        decorationLevels = Load("DecorationLevels", decorationLevels);
        challengeLevels = Load("ChallengeLevels", challengeLevels);
        blockerDefinition.LoadMyData(reader);

        List<int> Load(string key, List<int> usual) => reader.GetString(key, null) is { Length: > 0 } text ? Parse(text) : usual;
    }

    public static List<int> Parse(string text) => text == NoLevels ? [] : KTRUtil.SplitAtCommas(text, "Failed to parse level number ");
}
