using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>The result of one player.</summary>
public sealed class KTRWinDealLeaderboardEntry(string name = "", int score = 0, int time = 0, int moves = 0) : KTRLeaderboardEntry(score, time, moves)
{
    const string NAME_KEY = "Name";

    public string name { get; private set; } = GetSanitizedNicknameString(name);

    /// <summary>A name takes one line.</summary>
    public static string GetSanitizedNicknameString(string nickname) => nickname.Replace("\n", "").Replace("\t", "").Replace("\r", "");

    public void UpdateName(string nickname) => name = GetSanitizedNicknameString(nickname);

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetString(NAME_KEY, name);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        name = reader.GetString(NAME_KEY, null) ?? "";
    }
}
