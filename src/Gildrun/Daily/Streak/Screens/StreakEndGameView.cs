/*
 * Builds the screen that celebrates a longer streak: a flame, a line of text and the week. The
 * template makes the Content column, and AddBadge stacks the rays, the old badge, the new badge
 * and the medal in one place. A single ClipPlayer on the screen's object holds the transition and
 * three celebrations, and starts none of them by itself; they are known by the public names. The
 * clips reach their targets by paths such as Content/Badge/Now, so the names and nesting of the
 * objects must match them.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

static class StreakEndGameView
{
    public const string TransitionIn = "dailyStreakTransitionIn";
    public const string Day = "ani_daily_streak_reward_day", Week = "ani_daily_streak_reward_Week", Month = "ani_daily_streak_reward_month";

    const float BadgeSize = 620, MedalSize = 260, RaysSize = 1500;

    // The flame stands in the middle between the bar above and the week.
    const float BadgeAbove = 130;

    /// <summary>
    /// Static fields are set from top to bottom, so this must stay above the transition, which
    /// reads it.
    /// </summary>
    static readonly Curve appear = new(new(0, 0), new(0.25f, 1));

    // An outline with yesterday's number comes up and catches fire, as its sound begins.
    static readonly Clip transition = new Clip(TransitionIn, 0.7f)
        .Fade("Content", appear)
        .Scale("Content/Badge/Before", new(new(0, 0.5f), new(0.2f, 1.06f), new(0.3f, 1)))
        .Fade("Content/Badge/Before", new(new(0.3f, 1), new(0.42f, 0)))
        .Scale("Content/Badge/Now", new(new(0.3f, 0.6f), new(0.5f, 1.16f), new(0.7f, 1)))
        .Fade("Content/Badge/Now", new(new(0.3f, 0), new(0.4f, 1)))
        .Scale("Content/Badge/Rays", new(new(0.3f, 0.2f), new(0.7f, 1)))
        .Fade("Content/Badge/Rays", new(new(0.3f, 0), new(0.6f, 0.75f)));

    static readonly Clip day = Celebrate(Day, 3.4f, hasMedal: false);
    static readonly Clip week = Celebrate(Week, 4.2f, hasMedal: true);
    static readonly Clip month = Celebrate(Month, 4.8f, hasMedal: true);

    public static readonly Template<KTRDailyStreakEndGameElements> Any = Template.For<KTRDailyStreakEndGameElements>("Streak grows", static screen =>
    {
        screen.presentationParams = Presentations.Cover;
        var content = SceneObject.ForInterface("Content", screen.Object);
        content.Rect.Fill();
        content.Add<Group>();
        content.StandInColumn(Style.Gap, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin, Style.ScreenMargin, Style.ScreenMargin, BadgeAbove);
        AddBadge(screen, content);
        content.AddText(Style.DisplayText with { Size = 84, Align = TextAlign.Center }, LocKey.KTR.DAILY_STREAK_END_GAME_FLOW, Style.LightGold);
        screen.dailyStreakCalendar = content.AddStreakCalendar(Style.PaleInk);
        screen.dailyStreakEndGameRewardAnimation = screen.Object.Add<ClipPlayer>(static player =>
        {
            player.PlayOnEnabled = false;
            foreach (var clip in (ReadOnlySpan<Clip>)[transition, day, week, month]) player.Add(clip);
        });
    });

    static void AddBadge(KTRDailyStreakEndGameElements screen, SceneObject content)
    {
        var place = SceneObject.ForInterface("Badge", content);
        place.TakeSize(BadgeSize, BadgeSize);
        var rays = place.AddCover("Rays", Occasions.Rays);
        rays.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        // The anchors meet in one point, so the offset is the whole size: 1500 around a badge of
        // 620 reaches 440 past each side.
        rays.Rect.SizeOffset = new(RaysSize);
        // Both layers fill the same place. In the transition the old one fades out from 0.3 to
        // 0.42 while the new one fades in from 0.3 to 0.4, which looks like one flame catching
        // fire.
        screen.previousStreak = AddLayer(place, "Before");
        screen.newStreak = AddLayer(place, "Now");
        screen.dailyStreakMedal = place.AddCover("Medal", Occasions.WeekMedal);
        (screen.dailyStreakMedal.Rect.AnchorMin, screen.dailyStreakMedal.Rect.AnchorMax) = (new(0.86f, 0.2f), new(0.86f, 0.2f));
        screen.dailyStreakMedal.Rect.SizeOffset = new(MedalSize);
        // It stays off unless a clip made with hasMedal switches it on, so the celebration of a
        // plain day shows none.
        screen.dailyStreakMedal.Object.Active = false;
        screen.leaves = place.AddLeaves(static leaves =>
        {
            (leaves.Burst, leaves.Radius) = (40, 120);
            (leaves.StartSize, leaves.StartSpeed, leaves.Lifetime) = (new(40, 90), new(500, 1400), new(1.2f, 2.2f));
        });
    }

    static StreakBadge AddLayer(SceneObject place, string name)
    {
        var layer = SceneObject.ForInterface(name, place);
        layer.Rect.Fill();
        // Lets a clip fade the flame and its number as one.
        layer.Add<Group>();
        var badge = layer.AddStreakBadge(BadgeSize);
        badge.Rect.Fill();
        return badge;
    }

    /// <summary>
    /// The rays turn by 40 over the whole length, so a longer clip turns them more slowly: about
    /// 11.8 per second in 3.4, 8.3 in 4.8. The badge starts and ends its pulse at scale 1, where
    /// the transition has left it.
    /// </summary>
    static Clip Celebrate(string name, float length, bool hasMedal)
    {
        var clip = new Clip(name, length)
            .Turn("Content/Badge/Rays", new(new(0, 0, 0, 12), new(length, 40, 12, 0)))
            .Scale("Content/Badge/Now", new(new(0, 1), new(0.4f, 1.05f), new(0.8f, 1), new(1.2f, 1.04f), new(1.6f, 1)));
        return hasMedal
            ? clip.Show("Content/Badge/Medal", new(new(0, 1), new(length, 1)))
                .Scale("Content/Badge/Medal", new(new(0.1f, 2.2f), new(0.4f, 0.92f), new(0.55f, 1)))
                .Fade("Content/Badge/Medal", new(new(0.1f, 0), new(0.3f, 1)))
            : clip;
    }
}
