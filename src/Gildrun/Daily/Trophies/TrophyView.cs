/*
 * Builds a trophy, and the meter on which three of them stand. AddTrophy stacks the layers of one
 * trophy in a square and returns its view; AddIcon uses it again for the meter. AddTrophyMeter
 * sets a crown counter, the bar from AddBar and, if wanted, a button to the trophy room in a row.
 * What is earned is not decided here: labels start empty, and all layers but the outline start
 * without a sprite.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>Trophies, and the meter that leads from one to the next.</summary>
static class TrophyView
{
    const float MeterHeight = 264;
    const float CounterWidth = 210, CrownSize = 88;
    const float TrophySize = 200;

    // The trophies stand on the bar, their numbers below it.
    const float BarHeight = Style.ProgressHeight, BarFromBelow = 46;

    /// <summary>
    /// Grows to 1.5 and swings with shrinking turns, -9, 8, -5. Both curves end where they start,
    /// at 1 and 0, so the trophy is left as it was.
    /// </summary>
    static readonly Clip earned = new Clip("Trophy earned", 0.9f)
        .Scale("", new(new CurveKey(0, 1), new(0.15f, 1.5f), new(0.45f, 1.4f), new(0.9f, 1)))
        .Turn("", new(new CurveKey(0.1f, 0), new(0.25f, -9), new(0.4f, 8), new(0.55f, -5), new(0.7f, 0)));

    /// <summary>
    /// Layers are added from back to front: outline, wreaths, trophy, crown.
    /// </summary>
    public static KTRTrophyMonthView AddTrophy(this SceneObject parent, float size) => parent.AddElement("Trophy", made =>
    {
        made.TakeSize(size, size);
        made.Add<KTRTrophyMonthView>(view =>
        {
            view.outline = made.AddCover("Outline", Resources.Load<Sprite>("Images/Occasions/trophy-none"));
            (view.wreathLeft, view.wreathRight) = (made.AddCover("Left wreath", null), made.AddCover("Right wreath", null));
            // Mirrored, so that a sprite drawn for the left side fits the right one too.
            view.wreathRight.Rect.LocalScale = new(-1, 1, 1);
            view.trophyMain = made.AddCover("Trophy", null);
            view.crownTop = made.AddCover("Crown", null);
        });
    }).Get<KTRTrophyMonthView>()!;

    /// <summary>
    /// Without leadsToRoom no button is made and trophyRoomButton is not set here; the calendar of
    /// the victory overlay asks for it that way.
    /// </summary>
    public static KTRTrophyMeterView AddTrophyMeter(this SceneObject parent, bool leadsToRoom) => parent.AddElement("Trophy meter", made =>
    {
        made.TakeSize(0, MeterHeight).FlexibleWidth = 1;
        made.StandInRow(Style.Near, ChildAlignment.MiddleLeft);
        made.Add<KTRTrophyMeterView>(meter =>
        {
            var counter = SceneObject.ForInterface("Counter", made);
            counter.TakeSize(CounterWidth, 0);
            counter.StandInColumn(0, ChildAlignment.MiddleCenter);
            meter.crownIcon = counter.AddPicture(Resources.Load<Sprite>("Images/Occasions/crown-1"), CrownSize, CrownSize);
            meter.crownCountLabel = counter.AddLine(Style.NumberText with { Align = TextAlign.Center }, "", Style.Spruce);
            AddBar(made, meter);
            if (leadsToRoom) meter.trophyRoomButton = AddRoomButton(made);
        });
    }).Get<KTRTrophyMeterView>()!;

    static KTRTMPButton AddRoomButton(SceneObject meter)
    {
        var button = meter.AddRoundButton(ButtonStyle.Gold, Icons.Trophy).AddTooltip(LocKey.KTR.TROPHY_ROOM_TITLE);
        // A long word must not reach into the calendar beside it.
        button.Object.Add<KTRBadgeOptions>(static options => options.badgeOptions = new(KTRBadge.Location.TopCenter));
        return button;
    }

    static void AddBar(SceneObject row, KTRTrophyMeterView meter)
    {
        // The track ends 200 / 2 = 100 before the right edge of this room, so half of a trophy
        // centred on its end still fits inside.
        var room = SceneObject.ForInterface("Bar", row);
        room.TakeSize(0, MeterHeight).FlexibleWidth = 1;
        // The last trophy stands over the end.
        var track = SceneObject.ForInterface("Track", room);
        (track.Rect.AnchorMin, track.Rect.AnchorMax, track.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        (track.Rect.OffsetMin, track.Rect.OffsetMax) = (new(0, BarFromBelow), new(-TrophySize / 2, BarFromBelow + BarHeight));
        // This column lays out only the progress bar, as the icons added to the same track are
        // left out of it.
        track.StandInColumn(0);
        meter.progressBar = track.AddProgress();
        meter.trophyIcons =
        [
            AddIcon(track, KTRDailyChallengeTrophyType.Bronze),
            AddIcon(track, KTRDailyChallengeTrophyType.Silver),
            AddIcon(track, KTRDailyChallengeTrophyType.Gold),
        ];
    }

    /// <summary>
    /// The icon is a point without size at the upper left corner of the track. All three start
    /// there; their places along the bar are not set here.
    /// </summary>
    static KTRTrophyIcon AddIcon(SceneObject track, KTRDailyChallengeTrophyType trophy) => track.AddElement("Trophy", made =>
    {
        // Otherwise the column of the track would line the icons up with the bar and take room
        // from it.
        made.Add<LayoutElement>(static size => size.IsIgnored = true);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.SizeOffset) = (new(0, 1), new(0, 1), default);
        made.Add<KTRTrophyIcon>(icon =>
        {
            icon.trophyType = trophy;
            icon.stand = SceneObject.ForInterface("Stand", made).Rect;
            icon.trophyView = icon.stand.Object.AddTrophy(TrophySize);
            // Lifted by 200 * 0.4 = 80, less than half its height, so that its foot reaches the
            // bar.
            icon.trophyView.Rect.AnchoredPosition = new(0, TrophySize * 0.4f);
            // The player sits on the trophy inside the stand, so the clip moves neither the stand
            // nor the label. It waits to be played, and merely showing the meter does not start
            // it.
            icon.stateTransitionAnimation = icon.trophyView.Object.Add<ClipPlayer>(static player =>
                (player.DefaultClip, player.PlayOnEnabled) = (earned, false));
            // Measured from the top of the bar: the centre lies 24 below the bar's lower edge, and
            // half the height of 44 ends at 24 + 22 = 46, just the space that BarFromBelow keeps
            // free.
            icon.crownRequirementLabel = made.AddLine(Style.CaptionText with { Align = TextAlign.Center }, "", Style.SoftInk);
            (icon.crownRequirementLabel.Rect.SizeOffset, icon.crownRequirementLabel.Rect.AnchoredPosition) = (new(100, 44), new(0, -BarHeight - 24));
        });
    }).Get<KTRTrophyIcon>()!;
}
