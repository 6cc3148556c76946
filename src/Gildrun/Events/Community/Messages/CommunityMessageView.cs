/*
 * Builds one arrangement of title, note, body, pictures and button, and gives it other wording for
 * each message. A controller names one of these templates in its layoutPrefabs and adds in Fill
 * what depends on the event. Wording that is empty here has to be set there, or its place stays
 * blank.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The look of all messages that show rewards.</summary>
static class CommunityMessageView
{
    public static readonly Template<CommunityMessageElements> StartingSoon =
        For(LocKey.KTR.COMMUNITY_EVENTS_STARTING_SOON_POPUP_TITLE, LocKey.KTR.COMMUNITY_EVENTS_STARTING_SOON_POPUP_BODY, LocKey.KTR.OK);
    public static readonly Template<CommunityMessageElements> TimeToPlay =
        For("", LocKey.KTR.COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_BODY, LocKey.KTR.COMMUNITY_EVENTS_TIME_TO_PLAY_POPUP_BUTTON);
    public static readonly Template<CommunityMessageElements> RewardUnlocked =
        For(LocKey.KTR.COMMUNITY_EVENTS_UNLOCKED_POPUP_TITLE, LocKey.KTR.COMMUNITY_EVENTS_UNLOCKED_POPUP_BODY, LocKey.KTR.PREVIEW);
    /// <summary>
    /// All three texts depend on whether the end was already told, so the end controller sets them
    /// in Fill.
    /// </summary>
    public static readonly Template<CommunityMessageElements> End = For("", "", "");

    static Template<CommunityMessageElements> For(Wording title, Wording body, Wording action) =>
        Template.For<CommunityMessageElements>("Community event", popup =>
        {
            var panel = popup.AddPanel(title);
            popup.noteText = panel.AddText(Style.RowText with { Align = TextAlign.Center }, "", Style.GoldInk);
            // Hidden until a controller turns it on, as the countdown and the end message do.
            popup.noteText.Object.Active = false;
            popup.bodyText = panel.AddBody(body);
            popup.rewards = RewardPictures.AddRow(panel);
            popup.actionButton = panel.AddButton(ButtonStyle.Green, action);
        });
}
