/*
 * Builds the calendar panel in two arrangements from the same parts: one column for portrait, two
 * for landscape. For sets up the frame, then the function given to it fills the panel through the
 * Add methods, whose order differs between the two. Each Add method stores what it makes in the
 * fields of the KTRDailyChallengesElements, where its SelectDay and Refresh and the controller's
 * Connect find it. The labels start empty and get their words there. A part left out of one
 * arrangement would stay null and fail once that layout is connected or refreshed.
 */
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Daily;

/// <summary>The look of the calendar: the month and its trophies, the days, and the day that is chosen.</summary>
static class DailyChallengesView
{
    const float PortraitWidth = 1880, LandscapeWidth = 2720;
    const float ArrowInset = 110;

    public static readonly Template<KTRDailyChallengesElements> Portrait = For(LayoutOrientations.Portrait, PortraitWidth, static (popup, panel) =>
    {
        AddMonth(popup, panel, height: 860);
        AddDays(popup, panel, height: 960);
        AddChosenDay(popup, panel);
        AddTrophies(popup, panel);
    });

    public static readonly Template<KTRDailyChallengesElements> Landscape = For(LayoutOrientations.Landscape, LandscapeWidth, static (popup, panel) =>
    {
        var (left, right) = panel.AddColumns(Style.Wide);
        // For sets the spacing of the panel alone, so the two columns inside it need their own.
        foreach (var column in (SceneObject[])[left, right]) column.Get<LineGroup>()!.Spacing = Style.Close;
        AddMonth(popup, left, height: 760);
        AddTrophies(popup, left);
        AddDays(popup, right, height: 1030);
        AddChosenDay(popup, right);
    });

    static Template<KTRDailyChallengesElements> For(LayoutOrientations orientation, float width, Action<KTRDailyChallengesElements, SceneObject> fill) =>
        Template.For<KTRDailyChallengesElements>("Calendar", popup =>
        {
            popup.layoutType = new(orientation: orientation);
            var panel = popup.AddPanel(LocKey.KTR.DAILY_CHALLENGES, width);
            panel.Get<LineGroup>()!.Spacing = Style.Close;
            popup.helpButton = panel.AddHelpButton();
            fill(popup, panel);
        });

    static void AddMonth(KTRDailyChallengesElements popup, SceneObject parent, float height)
    {
        popup.themedElements = parent.AddMonthPicture(height);
        popup.previousMonthButton = AddArrow(popup.themedElements.Object, Icons.Back, 0);
        popup.nextMonthButton = AddArrow(popup.themedElements.Object, Icons.Forward, 1);
    }

    static KTRButtonVisualDisable AddArrow(SceneObject month, Sprite icon, float side)
    {
        // The side is the anchor across the picture and also decides the direction of the inset: 0
        // pins the arrow to the left edge and moves it 110 to the right, 1 pins it to the right
        // edge and moves it 110 to the left. Both therefore stand inside the picture, at half its
        // height.
        var button = month.AddPinnedButton(icon, new(side, 0.5f), new(side > 0 ? -ArrowInset : ArrowInset, 0));
        return button.Object.Add<KTRButtonVisualDisable>(arrow => arrow.targetButton = button);
    }

    static void AddDays(KTRDailyChallengesElements popup, SceneObject parent, float height)
    {
        popup.calendar = parent.AddCalendar(height);
        // The trigger sits on the calendar's own object, so that drags which begin over the days
        // can turn the month.
        popup.draggableCalendarRegion = popup.calendar.Object.Add<PointerTrigger>();
    }

    static void AddChosenDay(KTRDailyChallengesElements popup, SceneObject parent)
    {
        var row = SceneObject.ForInterface("Chosen day", parent);
        row.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        row.StandInRow(Style.Close);
        var words = row.AddColumn(0);
        words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        popup.todayLabel = words.AddLine(Style.CaptionText, "", Style.GoldInk);
        popup.dateLabel = words.AddLine(Style.NumberText, "", Style.Spruce);
        popup.solvedStateLabel = words.AddLine(Style.SecondText, "", Style.SoftInk);
        popup.leaderboardButton = row.AddRoundButton(ButtonStyle.Ivory, ImageBanks.Leaderboards[ImageBanks.LeaderboardImages.Daily]!).AddTooltip(LocKey.KTR.LEADERBOARD);
        popup.playButton = row.AddButton(ButtonStyle.Green, LocKey.KTR.PLAY, Icons.Play);
        popup.playButtonFlasher = popup.playButton.AddFlasher(Style.SoftGlow);
        // Shares the row with the play button; UpdateChallengeDetails leaves at most one of the
        // two active.
        popup.futureDaysButton = row.AddButton(ButtonStyle.Gold, LocKey.KTR.DAILY_CHALLENGE_RV_PLAY_FUTURE, Icons.Play);
    }

    static void AddTrophies(KTRDailyChallengesElements popup, SceneObject parent)
    {
        popup.trophyMeter = parent.AddTrophyMeter(leadsToRoom: true);
        popup.notificationsToggle = parent.AddToggleRow(LocKey.KTR.DAILY_CHALLENGES_REMINDER_SWITCH, Icons.Bell, KTRNotificationManager.switchNote);
        popup.totalCrownsEarnedLabel = parent.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
    }
}
