using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

/// <summary>All goals that there are, as templates.</summary>
/// <param name="starters">The texts of those that a new player gets before anything is left to chance, in this order for each difficulty.</param>
public sealed class KTRGoalLibrary(IReadOnlyList<KTRGoal> allGoals, IReadOnlyList<LocKey.Game> starters)
{
    public IReadOnlyList<KTRGoal> allGoals { get; } = allGoals;
    public IReadOnlyList<KTRGoal> starterGoals { get; } = [.. starters.Select(text => allGoals.First(goal => goal.name == text.ToString()))];

    /// <summary>A goal for a player with so many wins and so much experience.</summary>
    public KTRGoal RollGoal(GoalDifficulty difficulty, int gamesWon, uint exp, IReadOnlyCollection<int> excludedIDs)
    {
        var possible = allGoals.Where(goal => gamesWon >= goal.gamesUntilAvailable && HasRequiredXP(goal, exp) && goal.AreAllAdditionalRequirementsMet()).ToList();
        var ofDifficulty = possible.FindAll(goal => goal.difficulty == difficulty);
        var candidates = ofDifficulty.FindAll(goal => !excludedIDs.Contains(goal.goalID));
        // A goal that comes again, or of another difficulty, is better than none.
        if (candidates.Count == 0) candidates = ofDifficulty.Count > 0 ? ofDifficulty : possible;
        return CreateRuntimeGoalFromTemplate(new KTRWeightedList<KTRGoal>(candidates).GetRandomItem(Random.Shared)!);
    }

    /// <summary>Without a real upper limit the lower one is not looked at either.</summary>
    public static bool HasRequiredXP(KTRGoal goal, uint exp) =>
        goal.minExpRequired < 0 || goal.maxExpRequired < 1 || exp >= goal.minExpRequired && exp < goal.maxExpRequired;

    /// <summary>For a save; null when there is no such goal any more.</summary>
    public KTRGoal? CreateGoalInstanceForName(string? name) =>
        allGoals.FirstOrDefault(goal => goal.name == name) is { } template ? CreateRuntimeGoalFromTemplate(template) : null;

    public static KTRGoal CreateRuntimeGoalFromTemplate(KTRGoal template) => (KTRGoal)template.CreateRuntimeInstance();
}
