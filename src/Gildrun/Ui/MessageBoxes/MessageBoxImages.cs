/*
 * Gathers the resource paths of shared message box pictures in one place, so that callers of
 * SetImage need not spell them out.
 */
namespace Gildrun.Ui;

/// <summary>Pictures that several message boxes show, for <see cref="KTRMessageBoxController.SetImage(string)"/>.</summary>
public static class MessageBoxImages
{
    /// <summary>
    /// Some paths end in an underscore and others, such as DarkLook, do not; the ending belongs to
    /// the value, so keep it when you change one. As constants they are copied into the code that
    /// uses them, and another assembly sees a new value after it is built again.
    /// </summary>
    public const string AppIcon = "Message Box Images/Img_Popup_Icon_MessageBox_AppIcon_";
    public const string ChangeBackground = "Message Box Images/Img_Popup_Icon_MessageBox_ChangeBackground_";
    public const string DailyChallenges = "Message Box Images/img_messagebox_icon_daily_challenges_";
    public const string DarkLook = "Message Box Images/img_messagebox_dark_mode";
    public const string Expedition = "Message Box Images/img_expedition_popUp_image";
    public const string ExpeditionNews = "Message Box Images/img_gildrun_expedition_new-feat-popup";
    public const string Leaderboard = "Message Box Images/img_messagebox_leaderboard";
    public const string NewFeatures = "Message Box Images/img_messagebox_new_features";
    public const string NoNetwork = "Message Box Images/Img_Popup_Icon_MessageBox_Wifi_";
    public const string Replay = "Message Box Images/Img_Popup_Icon_MessageBox_ReplayWinningDeal_";
    public const string Sad = "Message Box Images/Img_Popup_Icon_MessageBox_Cry_";
    public const string Survey = "Message Box Images/img_messagebox_icon_survey_";
    public const string ThumbsUp = "Message Box Images/Img_Popup_Icon_ThumbsUp_";
    public const string Warning = "Message Box Images/Img_Popup_Icon_MessageBox_Warning_";
}
