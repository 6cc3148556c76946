using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Daily;

// The deal that is likely to be played next is here already.
public sealed partial class KTRDailyChallengesManager
{
    /// <summary>Where players ask for a name.</summary>
    public KTRPlatformStrings createAliasURL = new();

    Deal? cachedDeal;

    protected override int RequestTimeout => 5;

    /// <summary>Hands over the deal, or null when there is none to be had; at once when it is here already.</summary>
    public void GetChallengeForDay(DateTime date, Action<Deal?> callback)
    {
        if (CacheContainsDate(date))
        {
            cachedDeal!.isFromCache = true;
            callback(cachedDeal);
            return;
        }
        Ask(winningDealsRequestURL, new()
        {
            ["g"] = 0,
            ["v"] = 0,
            ["l"] = 8,
            ["statRows"] = 100,
            ["statTabs"] = 3,
            ["p"] = "android",
            ["c"] = date.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
        }, response => callback(ReadDeal(response, KTRDealBase.Type.Daily, date)));
    }

    public bool CacheContainsDate(DateTime date) => cachedDeal?.date == date.Date;

    void FillCache()
    {
        if (cachedDeal is { date: var day } && cachedDeal.IsValidDeal()
            && archives.CheckIfDateIsPlayable(day) && !archives.HasChallengeBeenCompleted(day)) return;

        cachedDeal = null;
        if (archives.GetNextAvailableDailyChallengeDates(now, now, 1) is [var next]) GetChallengeForDay(next, deal => cachedDeal ??= deal);
    }
}
