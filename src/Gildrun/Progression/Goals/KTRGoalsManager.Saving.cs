/*
 * Saves the goals manager and loads it again. Keep lists the plain values once for both
 * directions, while the goals of the day and those of the last day are stored slot by slot, with a
 * name from which LoadGoal makes them anew. Loading needs Keep first, because a goal that can't be
 * made again is replaced by a roll that depends on the swaps and starter goals just read.
 * MergeNewDataFromCloud touches the animation setting and the tutorial marks, not the goals.
 */
using Gildrun.Core;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

public sealed partial class KTRGoalsManager
{
    const string Prefix = "KTRGoalsManager.";
    const string AnimationsKey = Prefix + "GoalAnimationsEnabled";
    const string HasEverShownTutorialKey = "HasEverShownGoalsTutorial";
    const string HasEverShownAchievementsTutorialKey = "HasEverShownGoalsAchievementsTutorial";
    const string RefreshDateKey = Prefix + "RefreshDate";
    const string HasOldGoalsKey = Prefix + "HasOldGoals";
    /// <summary>
    /// The slot number is filled in and the goal's own keys follow: slot 1 keeps its name under
    /// KTRGoalsManager.CurrentGoals.Slot1.TypeID.
    /// </summary>
    const string CurrentGoalFormat = Prefix + "CurrentGoals.Slot{0}.";
    const string OldRefreshDateKey = Prefix + "OldGoals.RefreshDate";
    const string OldGoalFormat = Prefix + "OldGoals.Slot{0}.";
    const string TypeIDKey = "TypeID";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        writer.SetLong(RefreshDateKey, nextGoalRefreshTime.Ticks);
        SaveGoals(writer, currentGoals, CurrentGoalFormat);
        writer.SetBool(HasOldGoalsKey, hasOldGoals);
        SaveGoals(writer, oldGoals, OldGoalFormat);
        // The time has a meaning only together with old goals, and LoadMyData reads it only when
        // the flag above is set.
        if (hasOldGoals) writer.SetDateTime(OldRefreshDateKey, oldGoalsRefreshTime);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        if (reader.GetBool(HasOldGoalsKey, false)) LoadOldGoals(reader);
        // Without a time there were no goals yet, and the first update brings them.
        if (!reader.HasKey(RefreshDateKey)) return;

        // The constructor throws for ticks outside the range of DateTime, so a damaged number is
        // brought back into it.
        nextGoalRefreshTime = new(Math.Clamp(reader.GetLong(RefreshDateKey, 0), 0, DateTime.MaxValue.Ticks));
        // The day began later once.
        nextGoalRefreshTime = nextGoalRefreshTime.AddHours(-nextGoalRefreshTime.Hour);
        for (var i = 0; i < numGoalSlots; i++)
        {
            // A loaded goal is only followed, since TakeGoal would set its state back to
            // InProgress. A slot whose goal can't be made gets a new one, and the roll leaves out
            // the goals of the slots already filled.
            if (LoadGoal(reader, string.Format(CurrentGoalFormat, i)) is { } goal) Follow(i, goal);
            else TakeGoal(i, RollGoalForIndex(i));
        }
    }

    /// <summary>Goals stay where they were given; how they are shown follows the player.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        goalAnimationsEnabled = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud).GetMergedBool(goalAnimationsEnabled, AnimationsKey, true);
        // A tutorial seen on either side stays seen: the mark can become true here, but not false
        // again.
        hasEverShownGoalsTutorial |= newDataFromCloud.GetBool(HasEverShownTutorialKey, false);
        hasEverShownGoalsAchievementsTutorial |= newDataFromCloud.GetBool(HasEverShownAchievementsTutorialKey, false);
    }

    public void ResetPlayerAccountData() => goalAnimationsEnabled = true;

    /// <summary>
    /// Serves saving and loading alike, so a key can't differ between the two. What comes back is
    /// assigned in both cases.
    /// </summary>
    void Keep(KeptValues kept)
    {
        goalNotificationsEnabled = kept.Keep(Prefix + "GoalNotificationsEnabled", goalNotificationsEnabled);
        goalAnimationsEnabled = kept.Keep(AnimationsKey, goalAnimationsEnabled, true);
        hasEverSkippedGoal = kept.Keep(Prefix + "HasEverSkippedGoal", hasEverSkippedGoal);
        hasEverShownGoalsTutorial = kept.Keep(HasEverShownTutorialKey, hasEverShownGoalsTutorial);
        hasEverShownGoalsAchievementsTutorial = kept.Keep(HasEverShownAchievementsTutorialKey, hasEverShownGoalsAchievementsTutorial);
        // One loop serves three arrays. skippedGoals has its own length,
        // MAX_NUM_RECORDED_GOALS_SKIPPED, which is 3 like numGoalSlots; if one of them changes,
        // this loop must be split.
        for (var i = 0; i < numGoalSlots; i++)
        {
            // The name of the difficulty is part of the key, so renaming it would lose the saved
            // count.
            numGoalsSkipped[i] = kept.Keep($"num{(GoalDifficulty)i}GoalsSkipped", numGoalsSkipped[i]);
            numGoalsWon[i] = kept.Keep($"num{(GoalDifficulty)i}GoalsWon", numGoalsWon[i]);
            skippedGoals[i] = kept.Keep($"{Prefix}SkippedGoals.Skip{i}", skippedGoals[i]);
        }
        numTimesBonusEarned = kept.Keep("numTimesBonusEarned", numTimesBonusEarned);
        totalXPEarnedFromGoals = kept.Keep("totalXPEarnedFromGoals", totalXPEarnedFromGoals);
        isCurrDealFromGoals = kept.Keep(Prefix + "IsCurrDealFromGoals", isCurrDealFromGoals);
        kept.Keep(starterGoals, Prefix + "StarterGoals.");
        kept.Keep(notificationPrompt, "KTRDailyGoalsNotificationPrompt");
    }

    static void SaveGoals(KTRIStorageWriter writer, KTRGoal?[] goals, string format)
    {
        for (var i = 0; i < numGoalSlots; i++)
        {
            // An empty slot writes nothing, and on loading its missing name has to lead to null or
            // to a new roll.
            if (goals[i] is not { } goal) continue;

            var prefix = string.Format(format, i);
            writer.SetString(prefix + TypeIDKey, goal.name);
            writer.SaveMyDataWithPrefix(goal, prefix);
        }
    }

    /// <summary>
    /// Fills all three slots or none, because TakeBackOldGoals counts on a goal in each of them
    /// once hasOldGoals is true.
    /// </summary>
    void LoadOldGoals(KTRIStorageReader reader)
    {
        oldGoalsRefreshTime = reader.GetDateTime(OldRefreshDateKey, default);
        for (var i = 0; i < numGoalSlots; i++) oldGoals[i] = LoadGoal(reader, string.Format(OldGoalFormat, i));
        // A goal that is gone has no ending to be shown, and two make no day.
        if (Array.Exists(oldGoals, static goal => goal is null)) ClearOldGoals();
    }

    /// <summary>Null when the game has no such goal any more.</summary>
    KTRGoal? LoadGoal(KTRIStorageReader reader, string prefix)
    {
        // The goal must exist before its values can be read into it, so the name is read first.
        var goal = goalLibrary.CreateGoalInstanceForName(reader.GetString(prefix + TypeIDKey, null));
        if (goal is not null) reader.LoadMyDataWithPrefix(goal, prefix);
        return goal;
    }
}
