using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>One of the player's own results.</summary>
public sealed class KTRLocalLeaderboardEntry(DateTime date = default, int score = 0, int time = 0, int moves = 0) : KTRLeaderboardEntry(score, time, moves)
{
    /// <summary>When the game was won.</summary>
    public DateTime date { get; private set; } = date;

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        date = kept.Keep("Date", date);
    }
}
