/*
 * Hands the play time, cut to whole seconds, to the pending value, and words the limit and the
 * time left for the player.
 */
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>Seconds played in one game.</summary>
public class KTRGoalStatTime : KTRGoalStatInt
{
    const int SecondsInMinute = 60;

    public bool displayInMinutes { get; init; }
    public bool displayAsTimeSpan { get; init; }

    public override string GetObjectiveProgressText() => KTRLocalization.ToTimeString(Math.Max(0, progressMaxVal - progressCurVal));

    public override bool IsFailed() => !IsLimitKept();

    public override bool Evaluate(GameLogic game) => SetPendingValue((int)game.gameplayTime);

    /// <summary>
    /// A time span wins over minutes, and the division drops the rest: in minutes, a maximum of 150
    /// is written out as two.
    /// </summary>
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(displayAsTimeSpan
        ? KTRLocalization.ToTimeString(progressMaxVal)
        : KTRLocalization.GetWrittenOutFormForInt(displayInMinutes ? progressMaxVal / SecondsInMinute : progressMaxVal, toLowerCase: true, forceEnglish: false));
}
