/*
 * Builds the victory overlay once, inactive, and returns the KTRDailyChallengeVictoryAnimation
 * that runs it. Children are added from back to front, so the order of the calls in Add is the
 * order of drawing. Two players share the motion: one on the overlay runs the long clips, which
 * reach the children by the names "Icon" and "Rays", and one on the crown picture runs the short
 * pulses. Show activates the overlay, MakeTweener finds a long clip by its name, and Leave fades
 * everything out.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>The look of the overlay that follows a won day, from back to front: the dark, the rays, the calendar, the crown.</summary>
static class DailyVictoryView
{
    public const float IconSize = 560;

    const float RaysSize = 1500;
    const float TrophySize = 900;
    const float HeaderLift = 620;

    static readonly TextStyle headerText = Style.DisplayText with { Align = TextAlign.Center };
    static readonly Color night = Style.Night.WithAlpha(0.86f);

    /// <summary>
    /// Overshoots to 1.16, dips to 0.96 and rests at 1 after 0.7 seconds. Static fields are set in
    /// the order they are written, so both curves must stay above the clips that use them, or those
    /// would be made without them.
    /// </summary>
    static readonly Curve comesIn = new(new CurveKey(0, 0), new(0.35f, 1.16f), new(0.55f, 0.96f), new(0.7f, 1));
    static readonly Curve raysOpen = Curve.EaseInOut(0.1f, 0, 0.9f, 1);

    /// <summary>
    /// The rays are gone again at 1.3, when the clip ends, while the icon stays at full size for
    /// what follows.
    /// </summary>
    static readonly Clip appears = new Clip(KTRDailyChallengeVictoryAnimation.CLIP_HALF_A_ANIM, 1.3f)
        .Fade("", Curve.Linear(0, 0, 0.2f, 1)).Scale("Icon", comesIn)
        .Scale("Rays", raysOpen).Turn("Rays", Curve.Linear(0, -30, 1.3f, 0))
        .Fade("Rays", new(new CurveKey(0, 0), new(0.4f, 1), new(1, 1), new(1.3f, 0)));

    static readonly Clip leaves = new Clip(KTRDailyChallengeVictoryAnimation.CLIP_HALF_B_ANIM, 0.35f).Fade("", Curve.Linear(0, 1, 0.35f, 0));

    static readonly Clip trophy = ShowTrophy(KTRDailyChallengeVictoryAnimation.CLIP_FULL_ANIM, 3);
    /// <summary>
    /// Only the length differs: the rays turn by the same 50, from -30 to 20, but in 4 seconds
    /// instead of 3, and so more slowly.
    /// </summary>
    static readonly Clip goldTrophy = ShowTrophy(KTRDailyChallengeVictoryAnimation.CLIP_FULL_GOLD_TROPHY_ANIM, 4);

    /// <summary>
    /// Like the next clip it starts and ends at 1, so either can follow the other without a jump.
    /// </summary>
    static readonly Clip crownPulse = new Clip("anim_calendar_crown_pulse", 0.5f)
        .Scale("", new(new CurveKey(0, 1), new(0.12f, 1.5f), new(0.32f, 0.92f), new(0.5f, 1)));
    static readonly Clip crownIntoBar = new Clip("anim_calendar_crown_trophy_bar", 0.3f)
        .Scale("", new(new CurveKey(0, 1), new(0.15f, 1.4f), new(0.3f, 1)));

    public static KTRDailyChallengeVictoryAnimation Add(SceneObject screen) => screen.AddElement("Daily victory", static made =>
    {
        made.Rect.Fill();
        // Touches pass through the overlay to what lies below.
        made.Add<Group>(static group => group.TakesHits = false);
        made.AddCover("Night", null).Color = night;
        var rays = made.AddPicture(Occasions.Rays, RaysSize, RaysSize);
        // The clips look for this name; under another one the rays would neither open, turn nor
        // fade.
        rays.Object.Name = "Rays";
        made.Add<KTRDailyChallengeVictoryAnimation>(victory =>
        {
            victory.calendar = AddCalendar(made);
            victory.ghostCrown = made.AddPicture(Resources.Load<Sprite>("Images/Occasions/crown-ghost"), IconSize, IconSize);
            AddIcon(made, victory);
            victory.headerLabel = AddText(made, HeaderLift);
            victory.subheaderLabel = AddText(made, -HeaderLift);
            victory.victoryAnimation = made.Add<ClipPlayer>(static player =>
            {
                player.PlayOnEnabled = false;
                // MakeTweener can find only what is added here, under the names that
                // KTRDailyChallengeVictoryAnimation declares.
                foreach (var clip in (Clip[])[appears, leaves, trophy, goldTrophy]) player.Add(clip);
            });
        });
        made.Active = false;
    }).Get<KTRDailyChallengeVictoryAnimation>()!;

    static KTRDailyChallengesEndGameCalendar AddCalendar(SceneObject screen)
    {
        var frame = SceneObject.ForInterface("Calendar", screen);
        frame.Rect.Fill();
        frame.StandInColumn(0, ChildAlignment.MiddleCenter);
        var panel = frame.AddPanel(Style.MenuWidth);
        panel.Get<LineGroup>()!.Spacing = Style.Close;
        // The component sits on the panel, not on the frame, so it is the panel that Show hides.
        return panel.Add<KTRDailyChallengesEndGameCalendar>(calendar =>
        {
            calendar.themedElements = panel.AddMonthPicture(height: 460);
            calendar.calendar = panel.AddCalendar(height: 780);
            calendar.trophyMeter = panel.AddTrophyMeter(leadsToRoom: false);
        });
    }

    static void AddIcon(SceneObject screen, KTRDailyChallengeVictoryAnimation victory)
    {
        // Made before the icon, so the sparks lie behind it, and outside of it, so they do not
        // scale with it; Sparkle moves them to where the icon is.
        victory.iconParticles = AddSparks(screen);
        var root = SceneObject.ForInterface("Icon", screen);
        root.Rect.SizeOffset = new(IconSize);
        victory.iconRoot = root.Transform;
        victory.iconView = root.AddPicture(null, IconSize, IconSize);
        // On the picture and not on the root, so a pulse does not disturb the scale that the long
        // clips give to "Icon".
        victory.iconAnimation = victory.iconView.Object.Add<ClipPlayer>(static player =>
        {
            player.PlayOnEnabled = false;
            player.Add(crownPulse);
            player.Add(crownIntoBar);
        });
        victory.trophyView = root.AddTrophy(TrophySize);
    }

    /// <summary>
    /// At a lift of 620 a text of height 200 begins 520 from the middle. The trophy reaches 900 / 2
    /// = 450, which leaves 70 between them.
    /// </summary>
    static Label AddText(SceneObject screen, float y)
    {
        var text = screen.AddLine(headerText, "", Style.LightGold);
        (text.Rect.SizeOffset, text.Rect.AnchoredPosition) = (new(1900, 200), new(0, y));
        return text;
    }

    static Particles AddSparks(SceneObject screen) => screen.AddSparks(static sparks =>
    {
        (sparks.Burst, sparks.Radius) = (30, 40);
        (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(60, 160), new(500, 1300), new(0.4f, 0.9f));
    });

    /// <summary>
    /// The first fade holds at 1 all along: the clip that leaves has brought the same target to 0,
    /// and a trophy shown after it would stay unseen. The rays do not fade out at the end here.
    /// </summary>
    static Clip ShowTrophy(string name, float length) => new Clip(name, length)
        .Fade("", Curve.Linear(0, 1, length, 1)).Scale("Icon", comesIn)
        .Scale("Rays", raysOpen).Turn("Rays", Curve.Linear(0, -30, length, 20)).Fade("Rays", Curve.Linear(0, 0, 0.5f, 1));
}
