/*
 * Deals out the library's starter goals in their order, with a separate position for each
 * difficulty. GetNextGoal moves a position on, ResetNextGoalIndexes begins again, and Keep carries
 * the positions through saving and loading.
 */
using Gildrun.Core;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

/// <summary>Hands out the first goals of a new player, each once.</summary>
public sealed class KTRStarterGoalsController(KTRGoalLibrary library) : KTRISaveable
{
    static readonly GoalDifficulty[] difficulties = Enum.GetValues<GoalDifficulty>();

    readonly int[] nextGoals = new int[difficulties.Length];

    /// <summary>Null when all of the difficulty have been had.</summary>
    public KTRGoal? GetNextGoal(GoalDifficulty difficulty)
    {
        // Past the end there is no template, and the position stays: with two easy goals, the
        // third call gives null, as do later ones.
        if (library.starterGoals.Where(goal => goal.difficulty == difficulty).ElementAtOrDefault(nextGoals[(int)difficulty]) is not { } template) return null;

        nextGoals[(int)difficulty]++;
        return KTRGoalLibrary.CreateRuntimeGoalFromTemplate(template);
    }

    public void ResetNextGoalIndexes() => Array.Clear(nextGoals);

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        // A negative position would find no goal at all, so a saved -1 counts as 0.
        foreach (var difficulty in difficulties)
            nextGoals[(int)difficulty] = Math.Max(0, kept.Keep($"Next{difficulty}GoalIndex", nextGoals[(int)difficulty]));
    }
}
