/*
 * Compares the crowns that a trophy needs with those earned in a month: the goal is offered while
 * one is missing and a playable date is left, and reached by a daily win when none is missing.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>The crown of a daily challenge that brings the month's trophy. Only a player who lacks no other one gets the goal.</summary>
public sealed class KTRGoalStatEarnTrophy(KTRDailyChallengeTrophyType trophyToEarn) : KTRGoalStatWonGame
{
    static KTRDailyChallengesArchives Archives => KTRDailyChallengesManager.instance.archives;

    public override bool RequirementsForAllowingGoalMet()
    {
        var today = KTRDateTime.Today;
        return Archives.GetNextAvailableDailyChallengeDates(KTRUtil.GetFirstDayOfMonth(today), KTRUtil.GetLastDayOfMonth(today), 1) is [var next]
            && Archives.CheckIfDateIsPlayable(next) && MissingCrowns(today) == 1;
    }

    /// <summary>
    /// The crown of this win must already be in the archives here: with 20 needed and 19 earned
    /// before, the difference goes from 1 to 0. The month is that of the deal, not of today.
    /// </summary>
    public override bool EvaluateGameWin(GameLogic game) => game.currDeal is { type: KTRDealBase.Type.Daily } daily && MissingCrowns(daily.date) == 0;
    public override void GetDescriptionFormatParams(List<string> arguments) => arguments.Add(trophyToEarn.ToString());
    public override KTRDealDescription? GetRequiredDealDescription() => new(KTRDealBase.Type.Daily);

    int MissingCrowns(DateTime month) => Archives.GetNumCrownsNeededForTrophy(trophyToEarn, month) - Archives.GetNumEarnedCrownsForMonth(month, jeweledOnly: false);
}
