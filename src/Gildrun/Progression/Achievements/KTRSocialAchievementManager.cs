/*
 * Follows lifetime achievements through the game and passes on their progress. LoadMyData makes
 * runtime instances from the templates of the derived class; before that the list is empty and
 * game events have no effect. An event goes through Follow, which lets each instance process it
 * and then hands its value and maximum to KTRSocialManager.
 */
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>Follows the game for the achievements of the platform. A game with such achievements derives from it.</summary>
public abstract class KTRSocialAchievementManager : KTRSocialManager
{
    /// <summary>
    /// Part of the save format: goal 12 is kept under
    /// "KTRSocialAchievementManager.SocialAchievements.Id12.", so goal ids must differ from one
    /// another and stay the same between versions.
    /// </summary>
    const string CURRENT_ACHIEVEMENTS_ID_FORMAT = "KTRSocialAchievementManager.SocialAchievements.Id{0}.";

    readonly List<KTRSocialAchievement> runtimeAchievements = [];

    /// <summary>Null where there is none.</summary>
    public static KTRSocialAchievementManager? achievementInstance => instance.OrNull() as KTRSocialAchievementManager;

    protected abstract IReadOnlyList<KTRSocialAchievement> socialAchievements { get; }

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void GameDealt() => Follow(static achievement => achievement.ProcessGameDealt());
    public void GameWon() => Follow(static achievement => achievement.ProcessGameWon(Logic));
    public void GameLost(bool isReplayingSameDeal) => Follow(achievement => achievement.ProcessGameLost(Logic, isReplayingSameDeal));
    public void EvaluateAchievements() => Follow(static achievement => achievement.ProcessCurrentGameState(Logic, isMove: false));

    public void ProcessMove(bool afterCardsMoved) => Follow(achievement =>
    {
        // Of the two values of afterCardsMoved, an achievement is evaluated for the one that
        // equals its flag. Follow reports its progress in either case.
        if (achievement.onlyEvaluatePostMovePerformed == afterCardsMoved) achievement.ProcessCurrentGameState(Logic, isMove: true);
    });

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        foreach (var achievement in runtimeAchievements) writer.SaveMyDataWithPrefix(achievement, PrefixOf(achievement));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        runtimeAchievements.Clear();
        // Templates without a statistic for progress are left out, because KTRSocialAchievement
        // finds its own with First, which throws when there is none.
        foreach (var template in socialAchievements)
        {
            // The platform wants to hear how far it has come.
            if (!template.stats.Any(static stat => stat.ShouldUseForGoalProgress())) continue;

            var achievement = (KTRSocialAchievement)template.CreateRuntimeInstance();
            reader.LoadMyDataWithPrefix(achievement, PrefixOf(achievement));
            runtimeAchievements.Add(achievement);
        }
    }

    /// <summary>The name by which the platform knows a goal.</summary>
    protected abstract string GetFormattediOSID(string goalID);

    static string PrefixOf(KTRSocialAchievement achievement) => string.Format(CURRENT_ACHIEVEMENTS_ID_FORMAT, achievement.goalID);

    void Follow(Action<KTRSocialAchievement> what)
    {
        foreach (var achievement in runtimeAchievements)
        {
            what(achievement);
            // Sent even when nothing has changed; Report in the base class drops what is no news.
            // Without a signed-in player nothing goes out, but the instance keeps counting, so a
            // later event brings the whole progress.
            SetAchievementProgress(GetFormattediOSID($"{achievement.goalID}"), achievement.GetProgressCurValue(), achievement.GetProgressMaxValue());
        }
    }
}
