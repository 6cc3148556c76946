using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>How far the player has come, and what they call themselves.</summary>
public sealed partial class KTRPlayerProfile : KTRISaveable
{
    const string PROGRESSION_LEVEL_KEY = "Profile_Progression_Level";
    const string PROGRESSION_EXP_KEY = "Profile_Progression_Exp";
    const string PROGRESSION_TITLE_ID_KEY = "Profile_Progression_Title_ID";
    const string PROGRESSION_TITLE_GENDER_KEY = "Profile_Progression_Title_Gender";

    /// <summary>From 1 on; 0 until something was loaded.</summary>
    public uint progressionLevel { get; set; }

    /// <summary>Gained since that level began.</summary>
    public uint progressionExp { get; set; }
    public int progressionTitleID { get; set; }
    public KTRGender progressionTitleGender { get; set; }

    /// <summary>What the title will be when the player has been shown their new level. Saved at once: they may leave before that.</summary>
    public int? upcomingTitleID { get; set; }

    public void ResetProgression() =>
        (progressionLevel, progressionExp, progressionTitleID, upcomingTitleID, progressionTitleGender) = (1, 0, 0, null, KTRGender.Unknown);

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetUInt(PROGRESSION_LEVEL_KEY, progressionLevel);
        writer.SetUInt(PROGRESSION_EXP_KEY, progressionExp);
        writer.SetInt(PROGRESSION_TITLE_ID_KEY, upcomingTitleID ?? progressionTitleID);
        writer.SetInt(PROGRESSION_TITLE_GENDER_KEY, (int)progressionTitleGender);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        progressionLevel = Math.Max(1, reader.GetUInt(PROGRESSION_LEVEL_KEY, 1));
        progressionExp = reader.GetUInt(PROGRESSION_EXP_KEY, 0);
        progressionTitleID = reader.GetInt(PROGRESSION_TITLE_ID_KEY, 0);
        progressionTitleGender = (KTRGender)reader.GetInt(PROGRESSION_TITLE_GENDER_KEY, 0);
    }
}
