/*
 * Builds the two parts of the calendar: a month's picture with its header, and the grid of days
 * under a row of weekday names. Each of the two public Add methods creates the objects, stores
 * them in the fields of a view component and returns that component. No month is known at this
 * point, so texts and crowns stay empty, and the grid gets its full number of spacers and days.
 * The crown sprites are kept here too, for the help pages as well as the calendar.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>The picture of a month and the grid of its days.</summary>
static class CalendarParts
{
    /// <summary>
    /// With seven columns, at most six cells stay empty before the first day of a month.
    /// </summary>
    const int MostSpacers = 6;
    const float CrownHeight = 112;
    const float WeekdayHeight = 44;
    /// <summary>
    /// Parts of the full height below which neither shrinks: of 1000, the picture keeps at least
    /// 400 and the grid 750.
    /// </summary>
    const float LeastPicture = 0.4f, LeastGrid = 0.75f;

    // A day is chosen in moss, with a frame of gold around today.
    const float FrameOutset = 8;

    static readonly TextStyle monthText = Style.TitleText with { Size = 84, Align = TextAlign.Center, Wraps = false };
    static readonly TextStyle dayText = Style.NumberText with { Size = 52, Align = TextAlign.Center };
    static readonly TextStyle weekdayText = Style.CaptionText with { Align = TextAlign.Center };

    /// <summary>How a day was solved.</summary>
    public static KTRHotSwapBank<KTRDailyChallengeStatus, Sprite> Crowns => field ??= new(
        (KTRDailyChallengeStatus.CompletedLate, Crown), (KTRDailyChallengeStatus.CompletedLatePerfect, Crown),
        (KTRDailyChallengeStatus.CompletedOnTime, JeweledCrown), (KTRDailyChallengeStatus.CompletedOnTimePerfect, JeweledCrown));

    /// <summary>
    /// Each read asks Resources again, but only Crowns reads these two, and it keeps its bank after
    /// the first use.
    /// </summary>
    static Sprite Crown => Resources.Load<Sprite>("Images/Occasions/crown-1")!;
    static Sprite JeweledCrown => Resources.Load<Sprite>("Images/Occasions/crown-3")!;

    public static KTRThemedDailyChallengeUI AddMonthPicture(this SceneObject parent, float height) => parent.AddElement("Month", made =>
    {
        made.TakeUpTo(height, LeastPicture);
        made.Add<KTRThemedDailyChallengeUI>(month =>
        {
            month.background = made.Add<Picture>(static picture => picture.TakesHits = false);
            month.header = made.AddLine(monthText, "", Style.Ivory);
            month.header.Rect.SizeOffset = new(0, 140);
            made.AddCover("Corners", Frames.PictureCorners);
        });
    }).Get<KTRThemedDailyChallengeUI>()!;

    /// <summary>
    /// The height is that of the days alone; the weekday row and the gap come on top of it.
    /// </summary>
    public static KTRDailyChallengesCalendarView AddCalendar(this SceneObject parent, float height) => parent.AddElement("Calendar", made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInColumn(Style.Tight);
        AddWeekdays(made);
        var grid = SceneObject.ForInterface("Days", made);
        grid.TakeUpTo(height, LeastGrid);
        // Also between the days, the month can be dragged.
        grid.Add<HitArea>();
        // Columns and spacing must match those of the weekday row, or the names no longer stand
        // above their days.
        grid.Add<KTRDynamicGridGroupLayout>(static days => (days.columnConstraint, days.spacing) = (7, new(Style.Tight)));
        made.Add<KTRDailyChallengesCalendarView>(calendar =>
        {
            // Made before the days, so that they come first in the grid. Each one in use moves day
            // 1 on by a column: a month that starts on a Wednesday needs three, counted from
            // Sunday.
            calendar.spacers = [.. Enumerable.Range(0, MostSpacers).Select(_ => SceneObject.ForInterface("Empty", grid))];
            calendar.days = [.. Enumerable.Range(0, KTRDailyChallengesCalendarView.MAX_DAYS_PER_MONTH).Select(_ => AddDay(grid))];
        });
    }).Get<KTRDailyChallengesCalendarView>()!;

    /// <summary>Gets lower where the window does, down to a part of its height.</summary>
    static void TakeUpTo(this SceneObject element, float height, float least)
    {
        // The full height is what the element asks for, and the minimum set below is how far a low
        // window may press it.
        var size = element.TakeSize(0, height);
        (size.MinHeight, size.FlexibleWidth) = (height * least, 1);
    }

    static void AddWeekdays(SceneObject calendar)
    {
        var weekdays = SceneObject.ForInterface("Weekdays", calendar);
        weekdays.TakeSize(0, WeekdayHeight).FlexibleWidth = 1;
        weekdays.Add<KTRDynamicGridGroupLayout>(static names => (names.columnConstraint, names.spacing) = (7, new(Style.Tight)));
        // AbbreviatedDayNames begins with Sunday in every culture, even where the week starts on
        // Monday, so the first column is Sunday and the spacers have to be counted from there.
        foreach (var name in KTRLocalization.currentCulture.DateTimeFormat.AbbreviatedDayNames) weekdays.AddLine(weekdayText, name.Capitalized(), Style.SoftInk);
    }

    static KTRDailyChallengeDayIcon AddDay(SceneObject grid) => grid.AddElement("Day", static made => made.Add<KTRDailyChallengeDayIcon>(day =>
    {
        day.ground = made.Add<Picture>(static ground => ground.Sprite = Frames.Row);
        day.Mark = made.AddCover("Chosen", Frames.SelectorThumb);
        // Has no sprite yet, since the crown depends on how the day was solved.
        day.crownImage = made.AddPicture(null, CrownHeight, CrownHeight);
        day.label = made.AddLine(dayText, "", Style.Spruce);
        day.label.Rect.Fill();
        // The negative margins let the frame stand out 8 beyond the cell on each side, so it stays
        // visible around a chosen day.
        day.currentDayIndicator = made.AddCover("Today", Frames.Chosen, -FrameOutset, -FrameOutset, -FrameOutset, -FrameOutset);
        (day.Colors, day.CanBeSelected) = (StateColors.None, false);
        // The icon's own state colours are off, so only the label is tinted. It is ivory whenever
        // the day is on; when off, it is dark for an active day and faded for an inactive one.
        day.colorTargets =
        [
            new()
            {
                graphic = day.label, activeOnColor = Style.Ivory, activeOffColor = Style.Spruce,
                inactiveOnColor = Style.Ivory, inactiveOffColor = Style.DisabledInk.WithAlpha(0.85f),
            },
        ];
    })).Get<KTRDailyChallengeDayIcon>()!;
}
