using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>One of the player's own results.</summary>
public sealed class KTRLocalLeaderboardEntry(DateTime date = default, int score = 0, int time = 0, int moves = 0) : KTRLeaderboardEntry(score, time, moves)
{
    const string DATE_KEY = "Date";

    /// <summary>When the game was won.</summary>
    public DateTime date { get; private set; } = date;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetDateTime(DATE_KEY, date);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        date = reader.GetDateTime(DATE_KEY, default);
    }
}
