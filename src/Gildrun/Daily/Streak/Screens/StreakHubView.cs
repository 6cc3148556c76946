/*
 * Builds the popup of the streak: badge, count of days, week, a row for freezes, a row for time
 * without adverts, and the switch for reminders. Both rows come from AddReward, which returns the
 * box, the icon and an empty column for values, so that each caller adds its own lines. The
 * template stores the parts that change in the popup's elements; their texts start empty and have
 * to be filled before the popup is of use.
 */
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>The flame above the week, and below it what the streak has earned.</summary>
static class StreakHubView
{
    const float BadgeSize = 360;
    const float RewardHeight = 232, RewardIconSize = 156;
    const float CountWidth = 330;

    static readonly TextStyle bodyText = Style.SecondText with { LineHeight = 1.25f };
    /// <summary>
    /// Long translations may shrink down to 26 in the narrow column of values.
    /// </summary>
    static readonly TextStyle nextText = Style.CaptionText with { Align = TextAlign.Right, SmallestSize = 26 };

    public static readonly Template<KTRDailyStreakHubElements> Any = Template.For<KTRDailyStreakHubElements>("Streak", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.DAILY_STREAK_NEW_FEATURE_TITLE, Style.ListWidth);
        popup.badge = panel.AddStreakBadge(BadgeSize);
        popup.textDayStreak = panel.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        popup.dailyStreakCalendar = panel.AddStreakCalendar(Style.SoftInk);
        // The box is dropped here, since nothing in the elements refers to the row of freezes as a
        // whole; the row without adverts keeps its own in noAdsBox.
        var (_, icon, values) = AddReward(panel, Occasions.Freeze, LocKey.KTR.DAILY_STREAK_HUB_FREEZE_TITLE, LocKey.KTR.DAILY_STREAK_HUB_FREEZE_BODY);
        popup.freezeIcon = icon;
        popup.freezesUsed = values.AddLine(Style.ValueText with { Align = TextAlign.Right }, "", Style.Spruce);
        popup.nextEarnedFreeze = values.AddLine(nextText, "", Style.SoftInk);
        AddNoAds(popup, panel);
        popup.remindersToggle = panel.AddToggleRow(LocKey.KTR.DAILY_CHALLENGES_REMINDER_SWITCH, Icons.Bell, KTRNotificationManager.switchNote);
    });

    static void AddNoAds(KTRDailyStreakHubElements popup, SceneObject panel)
    {
        var (box, _, values) = AddReward(panel, Occasions.GiftClosed, LocKey.KTR.DAILY_STREAK_NO_ADS_PROMPT_TITLE, LocKey.KTR.DAILY_STREAK_HUB_NO_ADS_BODY);
        popup.noAdsBox = box;
        var time = values.AddLine(Style.NumberText with { Align = TextAlign.Right }, "", Style.Spruce);
        // Label, container and timer share one object, so switching off the container hides the
        // time but leaves the line for the next reward.
        popup.noAdsTimerContainer = time.Object;
        popup.noAdsTimer = time.Object.Add<KTRDailyStreakNoAdsTimer>(timer => timer.noAdsTimerText = time);
        popup.nextEarnedNoAds = values.AddLine(nextText, "", Style.SoftInk);
    }

    static (SceneObject Box, Picture Icon, SceneObject Values) AddReward(SceneObject panel, Sprite picture, Wording title, Wording body)
    {
        var box = panel.AddElement("Reward", static made =>
        {
            // In small windows long sentences may need more.
            made.Add<LayoutElement>(static size => (size.MinHeight, size.FlexibleWidth) = (RewardHeight, 1));
            made.Add<Picture>(static face => face.Sprite = Frames.Row);
            made.StandInRow(Style.Close).Padding = new(Style.Close, Style.Tight, Style.Gap, Style.Tight);
        });
        var icon = box.AddPicture(picture, RewardIconSize, RewardIconSize);
        var words = SceneObject.ForInterface("Words", box);
        words.StandInColumn(Style.Tight, ChildAlignment.MiddleLeft);
        // The words take the width that the icon and the values leave over.
        words.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        words.AddLine(Style.RowText, title, Style.Ink);
        words.AddText(bodyText, body, Style.SoftInk);
        var values = SceneObject.ForInterface("Values", box);
        values.StandInColumn(Style.Tight, ChildAlignment.MiddleRight);
        // The same width in both rows, whatever their values say, keeps the words equally wide.
        values.TakeSize(CountWidth, 0);
        return (box, icon, values);
    }
}
