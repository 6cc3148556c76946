using Gildrun.Core;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Progression;

public sealed partial class KTRGoalsManager
{
    const string Prefix = "KTRGoalsManager.";
    const string NotificationsKey = Prefix + "GoalNotificationsEnabled";
    const string AnimationsKey = Prefix + "GoalAnimationsEnabled";
    const string HasEverSkippedKey = Prefix + "HasEverSkippedGoal";
    const string HasEverShownTutorialKey = "HasEverShownGoalsTutorial";
    const string HasEverShownAchievementsTutorialKey = "HasEverShownGoalsAchievementsTutorial";
    const string RefreshDateKey = Prefix + "RefreshDate";
    const string IsCurrDealFromGoalsKey = Prefix + "IsCurrDealFromGoals";
    const string StarterGoalsPrefix = Prefix + "StarterGoals.";
    const string PromptPrefix = "KTRDailyGoalsNotificationPrompt";
    const string HasOldGoalsKey = Prefix + "HasOldGoals";
    const string CurrentGoalFormat = Prefix + "CurrentGoals.Slot{0}.";
    const string OldGoalFormat = Prefix + "OldGoals.Slot{0}.";
    const string SkipFormat = Prefix + "SkippedGoals.Skip{0}";
    const string TypeIDKey = "TypeID";
    const string NumSkippedFormat = "num{0}GoalsSkipped";
    const string NumWonFormat = "num{0}GoalsWon";
    const string NumBonusKey = "numTimesBonusEarned";
    const string TotalXPKey = "totalXPEarnedFromGoals";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetBool(NotificationsKey, goalNotificationsEnabled);
        writer.SetBool(AnimationsKey, goalAnimationsEnabled);
        writer.SetBool(HasEverSkippedKey, hasEverSkippedGoal);
        writer.SetBool(HasEverShownTutorialKey, hasEverShownGoalsTutorial);
        writer.SetBool(HasEverShownAchievementsTutorialKey, hasEverShownGoalsAchievementsTutorial);
        for (var i = 0; i < numGoalSlots; i++)
        {
            writer.SetInt(string.Format(NumSkippedFormat, (GoalDifficulty)i), numGoalsSkipped[i]);
            writer.SetInt(string.Format(NumWonFormat, (GoalDifficulty)i), numGoalsWon[i]);
            writer.SetInt(string.Format(SkipFormat, i), skippedGoals[i]);
        }
        writer.SetInt(NumBonusKey, numTimesBonusEarned);
        writer.SetInt(TotalXPKey, totalXPEarnedFromGoals);
        writer.SetBool(IsCurrDealFromGoalsKey, isCurrDealFromGoals);
        writer.SetLong(RefreshDateKey, nextGoalRefreshTime.Ticks);
        writer.SaveMyDataWithPrefix(starterGoals, StarterGoalsPrefix);
        writer.SaveMyDataWithPrefix(notificationPrompt, PromptPrefix);
        SaveGoals(writer, currentGoals, CurrentGoalFormat);
        writer.SetBool(HasOldGoalsKey, hasOldGoals);
        SaveGoals(writer, oldGoals, OldGoalFormat);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        goalNotificationsEnabled = reader.GetBool(NotificationsKey, false);
        goalAnimationsEnabled = reader.GetBool(AnimationsKey, true);
        hasEverSkippedGoal = reader.GetBool(HasEverSkippedKey, false);
        hasEverShownGoalsTutorial = reader.GetBool(HasEverShownTutorialKey, false);
        hasEverShownGoalsAchievementsTutorial = reader.GetBool(HasEverShownAchievementsTutorialKey, false);
        for (var i = 0; i < numGoalSlots; i++)
        {
            numGoalsSkipped[i] = reader.GetInt(string.Format(NumSkippedFormat, (GoalDifficulty)i), 0);
            numGoalsWon[i] = reader.GetInt(string.Format(NumWonFormat, (GoalDifficulty)i), 0);
            skippedGoals[i] = reader.GetInt(string.Format(SkipFormat, i), 0);
        }
        numTimesBonusEarned = reader.GetInt(NumBonusKey, 0);
        totalXPEarnedFromGoals = reader.GetInt(TotalXPKey, 0);
        isCurrDealFromGoals = reader.GetBool(IsCurrDealFromGoalsKey, false);
        reader.LoadMyDataWithPrefix(starterGoals, StarterGoalsPrefix);
        reader.LoadMyDataWithPrefix(notificationPrompt, PromptPrefix);
        if (reader.GetBool(HasOldGoalsKey, false)) LoadOldGoals(reader);
        // Without a time there were no goals yet, and the first update brings them.
        if (!reader.HasKey(RefreshDateKey)) return;

        nextGoalRefreshTime = new(Math.Clamp(reader.GetLong(RefreshDateKey, 0), 0, DateTime.MaxValue.Ticks));
        // The day began later once.
        nextGoalRefreshTime = nextGoalRefreshTime.AddHours(-nextGoalRefreshTime.Hour);
        for (var i = 0; i < numGoalSlots; i++)
        {
            if (LoadGoal(reader, string.Format(CurrentGoalFormat, i)) is { } goal) Follow(i, goal);
            else TakeGoal(i, RollGoalForIndex(i));
        }
    }

    /// <summary>Goals stay where they were given; how they are shown follows the player.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        goalAnimationsEnabled = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud).GetMergedBool(goalAnimationsEnabled, AnimationsKey, true);
        hasEverShownGoalsTutorial |= newDataFromCloud.GetBool(HasEverShownTutorialKey, false);
        hasEverShownGoalsAchievementsTutorial |= newDataFromCloud.GetBool(HasEverShownAchievementsTutorialKey, false);
    }

    public void ResetPlayerAccountData() => goalAnimationsEnabled = true;

    static void SaveGoals(KTRIStorageWriter writer, KTRGoal?[] goals, string format)
    {
        for (var i = 0; i < numGoalSlots; i++)
        {
            if (goals[i] is not { } goal) continue;

            var prefix = string.Format(format, i);
            writer.SetString(prefix + TypeIDKey, goal.name);
            writer.SaveMyDataWithPrefix(goal, prefix);
        }
    }

    void LoadOldGoals(KTRIStorageReader reader)
    {
        for (var i = 0; i < numGoalSlots; i++) oldGoals[i] = LoadGoal(reader, string.Format(OldGoalFormat, i));
        // A goal that is gone has no ending to be shown, and two make no day.
        if (Array.Exists(oldGoals, static goal => goal is null)) ClearOldGoals();
    }

    /// <summary>Null when the game has no such goal any more.</summary>
    KTRGoal? LoadGoal(KTRIStorageReader reader, string prefix)
    {
        var goal = goalLibrary.CreateGoalInstanceForName(reader.GetString(prefix + TypeIDKey, null));
        if (goal is not null) reader.LoadMyDataWithPrefix(goal, prefix);
        return goal;
    }
}
