/*
 * Holds one player's score, time and moves with a name that goes on one line; the constructor and
 * UpdateName both pass the name through the same filter, while KeepMyData stores what Keep returns
 * for it.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>The result of one player.</summary>
public sealed class KTRWinDealLeaderboardEntry(string name = "", int score = 0, int time = 0, int moves = 0) : KTRLeaderboardEntry(score, time, moves)
{
    public string name { get; private set; } = GetSanitizedNicknameString(name);

    /// <summary>A name takes one line.</summary>
    public static string GetSanitizedNicknameString(string nickname) => nickname.Replace("\n", "").Replace("\t", "").Replace("\r", "");

    /// <summary>
    /// Characters are removed, not replaced by blanks: "Ann\tB\n" becomes "AnnB". A null nickname
    /// throws.
    /// </summary>
    public void UpdateName(string nickname) => name = GetSanitizedNicknameString(nickname);

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        name = kept.Keep("Name", name);
    }
}
