using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>The name under which the player stands on leaderboards, and the text by which servers know whose it is.</summary>
public sealed class KTRNickname : KTRISaveable
{
    /// <summary>Stands for players without a name.</summary>
    public const string ANONYMOUS_NICKNAME = ".";

    const string NICKNAME_KEY = "Nickname";
    const string NICKNAME_UUID_KEY = "Nickname_UUID";

    public string nickname { get; private set; } = ANONYMOUS_NICKNAME;
    public string nicknameUuid { get; private set; } = Guid.NewGuid().ToString();

    /// <summary>All names by which a leaderboard may know the player, the present one first.</summary>
    public IReadOnlyList<string> GetPlayerAliases() => HasValidNickname() ? [nickname, ANONYMOUS_NICKNAME] : [ANONYMOUS_NICKNAME];

    public bool HasValidNickname() => HasValidNickname(nickname);
    public static bool HasValidNickname(string name) => name is not ("" or ANONYMOUS_NICKNAME);

    /// <summary>To be called once the server has accepted the name.</summary>
    public void SetUpdatedNickname(string name)
    {
        nickname = name;
        KTRGameManagerBase.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(NICKNAME_KEY, nickname);
        writer.SetString(NICKNAME_UUID_KEY, nicknameUuid);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        nickname = reader.GetString(NICKNAME_KEY, null) is { Length: > 0 } name ? name : ANONYMOUS_NICKNAME;
        if (reader.GetString(NICKNAME_UUID_KEY, null) is { Length: > 0 } uuid) nicknameUuid = uuid;
    }
}
