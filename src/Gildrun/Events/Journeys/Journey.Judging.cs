using Gildrun.Core;
using Gildrun.Trial;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Events;

// The task is judged with each move, before the game asks whether that has won it. What was missed is told once the cards rest.
public abstract partial class Journey
{
    // Cards take this long to leave.
    const float SecondsUntilTold = 0.8f;

    float secondsSinceJudged;
    int judgedSecond;
    bool isReachabilityDue;

    /// <summary>Whether the task decides the game, and not an empty table.</summary>
    public bool ShouldEvaluateDealObjective() => Goal is not null && IsPlayingEventDeal();

    // In a trial, the last pair does any task.
    public bool HasCompletedDealObjective() =>
        Goal is { currentGoalState: GoalState.Achieved } || TrialDeal.IsNearlyWon && Logic.HasGildrunDealBeenWon();

    public bool IsPlayingEventDeal() => Current == this;

    /// <param name="notTriggeredByMove">Time has passed, and nothing else.</param>
    public void EvaluateDealObjective(bool notTriggeredByMove = false)
    {
        if (!ShouldEvaluateDealObjective()) return;

        Goal!.ProcessCurrentGameState(Logic, isMove: !notTriggeredByMove);
        Hud.inGameHeader.UpdateObjectiveProgressDisplay(Goal);
        if (notTriggeredByMove) return;

        (isReachabilityDue, secondsSinceJudged) = (true, 0);
    }

    /// <summary>The player goes on with a saved game.</summary>
    public virtual void ResumeTask()
    {
        EvaluateDealObjective(notTriggeredByMove: true);
        isReachabilityDue = true;
    }

    /// <summary>In each frame.</summary>
    public void DoUpdate(KTRTimeVals timeVals)
    {
        UpdateTimeLeft();
        if (!ShouldEvaluateDealObjective() || Logic.IsWaitingOnAnimationForGameWon()) return;

        var second = (int)Logic.gameplayTime;
        if (second != judgedSecond && !Goal!.onlyEvaluatePostMovePerformed) EvaluateDealObjective(notTriggeredByMove: true);
        judgedSecond = second;
        secondsSinceJudged += timeVals.deltaRealTime;
        if (Goal!.AreAnyStatsFailed()) Logic.LoseGame();
        else if (isReachabilityDue && secondsSinceJudged > SecondsUntilTold && Hud.GetTopmostUI() is null) CheckReachability();
    }

    /// <summary>One of its deals ends without a win, perhaps to begin anew.</summary>
    public void OnEventDealReset(bool isReplayingSameDeal)
    {
        Goal?.ResetProgress();
        isReachabilityDue = false;
        if (isReplayingSameDeal) InitializeUIForCurrentDealObjective();
    }

    void CheckReachability()
    {
        isReachabilityDue = false;
        if (!HasCompletedDealObjective() && !Goal!.CanBeAchievedThisDeal(Logic)) ShowEventSoftFailPopup("TryAgain_ObjectiveIncomplete");
    }
}
