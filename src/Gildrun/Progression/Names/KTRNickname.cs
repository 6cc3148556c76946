using System.Net;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Online;

namespace Gildrun.Progression;

/// <summary>The name under which the player stands on leaderboards, and the text by which servers know whose it is.</summary>
public sealed class KTRNickname : KTRISaveable
{
    /// <summary>Stands for players without a name.</summary>
    public const string ANONYMOUS_NICKNAME = ".";

    public string nickname { get; private set; } = ANONYMOUS_NICKNAME;
    public string nicknameUuid { get; private set; } = Guid.NewGuid().ToString();

    /// <summary>The game asks for a name by itself but once.</summary>
    public bool hasBeenAsked { get; set; }

    /// <summary>All names by which a leaderboard may know the player, the present one first.</summary>
    public IReadOnlyList<string> GetPlayerAliases() => HasValidNickname() ? [nickname, ANONYMOUS_NICKNAME] : [ANONYMOUS_NICKNAME];

    public bool HasValidNickname() => HasValidNickname(nickname);
    public static bool HasValidNickname(string name) => name is not ("" or ANONYMOUS_NICKNAME);

    /// <summary>Asks the server for a name, which is the player's from the moment it is accepted.</summary>
    public void AttemptNicknameUpdate(string name, Action<KTRNicknameAnswer> onAnswer)
    {
        var deals = KTRDailyChallengesManager.instance;
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, deals.baseURL.platformValue, deals.createAliasURL.platformValue, response =>
        {
            var answer = Read(response);
            if (answer == KTRNicknameAnswer.Accepted)
            {
                SetUpdatedNickname(name);
                deals.ReportNamelessWins();
                KTRPlayableWinningDealsManager.instance.OrNull()?.ReportNamelessWins();
                KTRPlayerIDManager.instance.GetPlayerIDForUsername(name, argWasFetched: null);
            }
            onAnswer(answer);
        }, new Dictionary<string, object?> { ["a"] = name, ["u"] = nicknameUuid, ["p"] = "android" });
    }

    /// <summary>To be called once the server has accepted the name.</summary>
    public void SetUpdatedNickname(string name)
    {
        // The old one would be taken for another player there.
        if (HasValidNickname()) GameManager.instance.gameLogic.currDeal?.RenameOnLeaderboards(nickname, name);
        nickname = name;
        KTRGameManagerBase.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave);
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        nickname = kept.Keep("Nickname", nickname) is { Length: > 0 } name ? name : ANONYMOUS_NICKNAME;
        if (kept.Keep("Nickname_UUID", nicknameUuid) is { Length: > 0 } uuid) nicknameUuid = uuid;
        hasBeenAsked = kept.Keep("Nickname_HasBeenAsked", hasBeenAsked);
    }

    static KTRNicknameAnswer Read(KTRRESTResponse response) => response switch
    {
        { statusCode: 0 } => KTRNicknameAnswer.None,
        { statusCode: not HttpStatusCode.OK } => KTRNicknameAnswer.Refused,
        { content: "ERR D" } => KTRNicknameAnswer.Taken,
        _ => response.content.StartsWith("ERR", StringComparison.Ordinal) ? KTRNicknameAnswer.Refused : KTRNicknameAnswer.Accepted,
    };
}
