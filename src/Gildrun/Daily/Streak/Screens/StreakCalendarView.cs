/*
 * Builds the week of the streak as a row of columns, each with the name of a day above a box.
 * AddStreakCalendar makes the columns through AddDay, which lays the marks over each other in the
 * box and hands them to the component of that day. All marks but the empty box start with alpha 0,
 * so a mark shows only once the alpha of its Group is raised.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>Seven boxes in a row, with the names of the days above them.</summary>
static class StreakCalendarView
{
    const float BoxSize = 148, NameHeight = 52;
    /// <summary>
    /// Taken off at each edge: in a box of 148 the check mark gets 148 - 2 * 26 = 96, the gift 136.
    /// </summary>
    const float MarkInset = 26, GiftInset = 6;

    /// <summary>It trembles, and the lid flies off.</summary>
    static readonly Clip opening = new Clip("ani_daily_streak_giftBoxOpen", 1.5f)
        .Turn("Gift", new(new(0, 0), new(0.1f, -6), new(0.25f, 6), new(0.4f, -7), new(0.55f, 7), new(0.7f, -4), new(0.8f, 0)))
        .Scale("Gift", new(new(0, 1), new(0.7f, 1.12f), new(0.85f, 0.94f), new(1, 1)))
        .MoveAnchored("Gift/Lid", new(new(0.8f, 0), new(1.4f, 90)), new(new(0.8f, 0), new(1.1f, 130), new(1.4f, 90)))
        .Turn("Gift/Lid", new(new(0.8f, 0), new(1.4f, -50)))
        .Fade("Gift/Lid", new(new(1.1f, 1), new(1.4f, 0)));

    public static KTRDailyStreakCalendar AddStreakCalendar(this SceneObject parent, Color names) => parent.AddElement("Week", week =>
    {
        week.StandInRow(Style.Tight, ChildAlignment.MiddleCenter);
        var culture = KTRLocalization.currentCulture.DateTimeFormat;
        // AbbreviatedDayNames begins with Sunday in every culture, even where the week starts on
        // Monday, so an index into streakDays equals the DayOfWeek value: Sunday 0, Saturday 6.
        week.Add<KTRDailyStreakCalendar>(calendar => calendar.streakDays = [.. culture.AbbreviatedDayNames.Select(name => AddDay(week, name, names))]);
    }).Get<KTRDailyStreakCalendar>()!;

    static KTRDailyStreakCalendarDay AddDay(SceneObject week, string name, Color color)
    {
        var column = SceneObject.ForInterface(name, week);
        column.StandInColumn(Style.Tight, ChildAlignment.MiddleCenter);
        column.AddLine(Style.CaptionText with { Align = TextAlign.Center }, name.Capitalized(), color).Object.TakeSize(BoxSize, NameHeight);
        var box = SceneObject.ForInterface("Box", column);
        box.TakeSize(BoxSize, BoxSize);
        return box.Add<KTRDailyStreakCalendarDay>(day =>
        {
            day.boxBackground = box.AddCover("Empty", Frames.Row).Object.Add<Group>();
            day.iceCubeCanvas = AddMark(box, "Ice", Occasions.IceCube, 0);
            AddGift(day, box);
            day.checkMarkCanvas = AddMark(box, "Won", Occasions.CheckMark, MarkInset);
        });
    }

    static Group AddMark(SceneObject box, string name, Sprite sprite, float inset) =>
        box.AddCover(name, sprite, inset, inset, inset, inset).Object.Add<Group>(static mark => mark.Alpha = 0);

    static void AddGift(KTRDailyStreakCalendarDay day, SceneObject box)
    {
        // The opening clip finds its targets by the paths Gift and Gift/Lid, counted from the box
        // that carries the player, so these names and their nesting must stay as they are there.
        day.giftBoxCanvas = AddMark(box, "Gift", Occasions.GiftOpen, GiftInset);
        // A Group of its own lets the lid fade out from 1.1 to 1.4 while the gift below stays.
        day.giftBoxCanvas.Object.AddCover("Lid", Occasions.GiftLid).Object.Add<Group>();
        day.giftBox = box.Add<ClipPlayer>(static player => (player.DefaultClip, player.PlayOnEnabled) = (opening, false));
        day.confetti = box.AddLeaves(static leaves =>
        {
            (leaves.Burst, leaves.Radius) = (18, 30);
            (leaves.StartSize, leaves.StartSpeed, leaves.Lifetime) = (new(26, 52), new(220, 620), new(0.7f, 1.3f));
        });
    }
}
