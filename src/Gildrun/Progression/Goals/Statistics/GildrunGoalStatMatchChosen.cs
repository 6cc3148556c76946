using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>Counts what has left the table of one suit or rank, which is left to chance.</summary>
public abstract class GildrunGoalStatMatchChosen(string storageKey) : GildrunGoalStatMatchRecord
{
    /// <summary>Its number.</summary>
    protected int chosen { get; private set; }

    protected abstract string ChosenText { get; }

    public override void GetDescriptionFormatParams(List<string> arguments)
    {
        base.GetDescriptionFormatParams(arguments);
        arguments.Add(ChosenText);
    }

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        chosen = kept.Keep(storageKey, chosen, usual: chosen);
    }

    protected abstract int Choose();

    protected override void DetermineDynamicGoalInfo()
    {
        saveGoalStatData = true;
        chosen = Choose();
    }
}
