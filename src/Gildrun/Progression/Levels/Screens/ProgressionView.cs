/*
 * Builds the template of the progression bar, from which KTRProgressionController gets its layout.
 * Any calls the Add methods in turn; they make the pieces and store what must change later in
 * KTRProgressionElements. Two strips hang from the upper edge: the band, which slides and fades,
 * and below it the list of titles. The gradient and the flying coins belong to neither, so they
 * stay put when the band moves. Gradient, list and new-level flash start hidden until other code
 * shows them.
 */
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A band along the upper edge: the coin into which experience flies, the title over the bar, the level at its end.</summary>
static class ProgressionView
{
    const float Height = 216;
    const float MostWidth = 1960;
    const float SidePadding = 64;
    const float CoinSize = 152, FlyingCoinSize = 96;
    const float BarHeight = 48;
    const float LevelWidth = 320;
    const float StreakSize = 160;
    const float TitleHeight = 84;
    const float RaysSize = 620;
    const float GradientHeight = 660;

    static readonly TextStyle titleText = Style.SectionText with { Size = 60 };

    // Mostly it is no button at all.
    static readonly Skin titleSkin = Skin.NightLink with { DisabledInk = Style.LightGold };

    static readonly Template<KTRProgressionParticle> flyingCoin = Template.For<KTRProgressionParticle>("Coin", static coin =>
    {
        coin.Rect.SizeOffset = new(FlyingCoinSize);
        // Coins take no hits, or they would catch presses meant for what lies beneath.
        coin.Object.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (Occasions.ExperienceCoin, false));
    });

    static readonly Curve shrinking = Curve.EaseInOut(0, 1, 1, 0);

    // Grows a little and back, as long as coins arrive.
    static readonly Clip coinPulse = new Clip("Coin", 0.3f, loops: true).Scale("", new Curve(new(0, 1), new(0.12f, 1.14f), new(0.3f, 1)));

    /// <summary>
    /// The path "Rays" must match the name of the child made in AddFlash. The rays are in full view
    /// after 0.15 seconds and gone at 1.1, when the clip ends.
    /// </summary>
    static readonly Clip levelFlash = new Clip("New level", 1.1f)
        .Scale("Rays", Curve.EaseInOut(0, 0.3f, 1.1f, 1.25f)).Turn("Rays", Curve.Linear(0, 0, 1.1f, 40))
        .Fade("Rays", new Curve(new(0, 0), new(0.15f, 1), new(0.6f, 0.8f), new(1.1f, 0)));

    /// <summary>
    /// Later children are drawn over earlier ones, so the order counts: gradient, dimmer, list,
    /// band and last the coins. The dimmer thus darkens neither the list nor the band.
    /// </summary>
    public static readonly Template<KTRProgressionElements> Any = Template.For<KTRProgressionElements>("Progression", static elements =>
    {
        elements.constrainToSafeArea = true;
        elements.shortenedAnimationGradient = AddGradient(elements.Object);
        elements.titlesDarkeningBG = elements.Object.AddDimmer<KTRBackgroundDimmer>();
        var below = AddStrip(elements.Object, "Titles", Height, TitleListView.MostHeight, ChildAlignment.UpperCenter);
        // Moved in by the width of the coin, so that the list hangs under the title rather than
        // under the coin.
        TitleListView.Add(elements, AddContent(below), left: CoinSize);
        var content = AddBand(elements);
        AddCoin(elements, content);
        var middle = content.AddColumn(0);
        middle.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        AddTitle(elements, middle);
        elements.sliderXP = middle.AddProgress(height: BarHeight, isNight: true);
        // A new material for this bar, kept in the elements, so that changes to it do not reach
        // other bars.
        elements.sliderXP.ApplyMaterialToBar(elements.editableProgressMaterial = new(ShaderProgram.Stripes));
        AddLevel(elements, content);
        AddStreak(elements, content);
        AddFlight(elements);
    });

    static Group AddGradient(SceneObject screen)
    {
        var gradient = screen.AddCover("Gradient", Frames.Fade, -Frames.Beyond, 0, -Frames.Beyond);
        gradient.Color = Style.Night;
        gradient.Rect.SetInset(Edge.Top, 0, GradientHeight);
        gradient.Rect.LocalScale = new(1, -1, 1);
        return gradient.Object.Add<Group>(group => group.Alpha = 0);
    }

    static SceneObject AddBand(KTRProgressionElements elements)
    {
        var band = AddStrip(elements.Object, "Band", 0, Height);
        // The figures of the game on the table must not shine through.
        band.AddCover("Dark", null, -Frames.Beyond, 0, -Frames.Beyond, -Frames.Beyond).Color = Style.Night;
        // Takes hits, so that presses on the band do not go through to the views behind.
        band.AddCover("Ground", Frames.TopBar, -Frames.Beyond, 0, -Frames.Beyond, -Frames.Beyond).TakesHits = true;
        (elements.bar, elements.showHideCanvasGroup) = (band.Rect, band.Add<Group>());
        var content = AddContent(band);
        content.StandInRow(Style.Close);
        return content;
    }

    /// <summary>
    /// Spans the parent's width and hangs by its upper edge: with top 216 and height 1270 it
    /// reaches from 216 to 1486 below that edge.
    /// </summary>
    static SceneObject AddStrip(SceneObject screen, string name, float top, float height, ChildAlignment alignment = ChildAlignment.MiddleCenter)
    {
        var strip = SceneObject.ForInterface(name, screen);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        (strip.Rect.SizeOffset, strip.Rect.AnchoredPosition) = (new(0, height), new(0, -top));
        strip.StandInRow(0, alignment).Padding = new(SidePadding, 0, SidePadding, 0);
        return strip;
    }

    /// <summary>In wide windows, not all of the width is used.</summary>
    static SceneObject AddContent(SceneObject strip)
    {
        var content = SceneObject.ForInterface("Content", strip);
        // In a strip 2400 wide, 2272 are left between the paddings; the content takes 1960 and the
        // rest stays free. In one of 1500 it shrinks to 1372.
        content.Add<LayoutElement>(size => (size.MinWidth, size.PreferredWidth, size.FlexibleWidth) = (0, MostWidth, 0));
        return content;
    }

    static void AddCoin(KTRProgressionElements elements, SceneObject content)
    {
        elements.xpProgressCoinIcon = content.AddPicture(Occasions.ExperienceCoin, CoinSize, CoinSize);
        var coin = elements.xpProgressCoinIcon.Object;
        // Waits to be played, or the coin would pulse from the moment the bar is shown.
        elements.xpCoinAnimation = coin.Add<ClipPlayer>(player => (player.DefaultClip, player.PlayOnEnabled) = (coinPulse, false));
        elements.xpCoinSparks = coin.AddSparks(static sparks =>
        {
            (sparks.Radius, sparks.SizeOverLife) = (CoinSize / 3, shrinking);
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(28, 64), new(120, 320), new(0.3f, 0.6f));
        });
    }

    static void AddTitle(KTRProgressionElements elements, SceneObject middle)
    {
        elements.titlesButton = middle.AddPressable<KTRTMPButton>(titleSkin, default, Style.Tight, (made, face) =>
        {
            made.TakeSize(0, TitleHeight);
            // Written to the face, so that the text takes its colour from the skin and changes
            // with the state of the button.
            face.Write(made.AddLine(titleText, "", Style.LightGold));
            elements.titlesArrow = made.AddIcon(Icons.Forward, Style.SmallIcon);
            elements.titlesArrow.Rect.LocalAngles = new(0, 0, -90);
            face.Write(elements.titlesArrow);
        });
        elements.titlesButton.Object.Add<KTRBadgeOptions>(static options =>
            options.badgeOptions = new(KTRBadge.Location.MiddleRight, PivotPreset.MiddleLeft, new(Style.Tight, 0)));
        elements.textCurrentTitle = elements.titlesButton.label;
    }

    static void AddLevel(KTRProgressionElements elements, SceneObject content)
    {
        var column = content.AddColumn(0);
        // Least and preferred width are equal and nothing is flexible, so the progress bar keeps
        // its length when the figures gain digits.
        var size = column.Get<LayoutElement>()!;
        (size.MinWidth, size.PreferredWidth, size.FlexibleWidth) = (LevelWidth, LevelWidth, 0);
        // Added before the two labels, so that the rays turn behind the figures.
        elements.levelUpAnim = AddFlash(column);
        elements.barLvlLabel = column.AddLine(Style.ButtonText, "", Style.Ivory);
        elements.barXPLabel = column.AddLine(Style.CaptionText, "", Style.PaleInk);
    }

    static void AddStreak(KTRProgressionElements elements, SceneObject content)
    {
        var button = content.AddPressable<KTRTMPButton>(Skin.NightLink, default, 0, (made, _) =>
        {
            made.TakeSize(StreakSize, StreakSize);
            elements.dailyStreakContainer = made.Add<KTRDailyStreakUITracker>(tracker => tracker.badge = made.AddStreakBadge(StreakSize));
        });
        button.Object.Add<KTRBadgeOptions>(static options =>
            options.badgeOptions = new(KTRBadge.Location.TopRight, PivotPreset.MiddleCenter, new(-Style.Tight, -Style.Tight)));
        // The tracker is made while the button is still being built, so the two can be linked only
        // now.
        elements.dailyStreakContainer.dailyStreakBtn = button;
        elements.dailyStreakContainer.awardParticles = button.Object.AddSparks(static sparks =>
        {
            (sparks.Burst, sparks.Radius, sparks.SizeOverLife) = (24, StreakSize / 3, shrinking);
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(40, 90), new(200, 600), new(0.4f, 0.9f));
        });
    }

    static ClipPlayer AddFlash(SceneObject column)
    {
        var flash = SceneObject.ForInterface("New level", column);
        // Left out of the column's layout, or it would push the labels aside.
        flash.Add<LayoutElement>(size => size.IsIgnored = true);
        flash.Rect.Fill();
        var rays = flash.AddCover("Rays", Occasions.Rays);
        rays.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        rays.Rect.SizeOffset = new(RaysSize);
        flash.AddSparks(static sparks =>
        {
            (sparks.Burst, sparks.PlayOnEnabled, sparks.Radius) = (22, true, 90);
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(40, 100), new(200, 700), new(0.5f, 1));
            (sparks.Gravity, sparks.SizeOverLife) = (500, shrinking);
        });
        // The sparks play when enabled, so switching this on also sets off their burst.
        flash.Active = false;
        return flash.Add<ClipPlayer>(static player => player.DefaultClip = levelFlash);
    }

    static void AddFlight(KTRProgressionElements elements)
    {
        // A child of the screen and not of the band, so that the coins neither slide nor fade with
        // it.
        var flight = SceneObject.ForInterface("Flight", elements.Object);
        flight.Rect.Fill();
        elements.experienceParticles = flight.Add<KTRProgressionParticles>(particles =>
        {
            (particles.particleTemplate, particles.travelPerpindicularOffset) = (flyingCoin, 0.7f);
            // They well up first, then hurry.
            particles.particlePositionCurve = new(new CurveKey(0, 0, 0.9f, 0.9f), new CurveKey(0.4f, 0.2f, 0.5f, 0.5f), new CurveKey(1, 1, 2.2f, 2.2f));
            // Read by the part of the way covered, not by time: a coin of 96 units swells to about
            // 115 at 12 percent of the way and arrives with 72.
            particles.particleScaleCurve = new(new CurveKey(0, 0), new CurveKey(0.12f, 1.2f), new CurveKey(0.5f, 1), new CurveKey(1, 0.75f));
        });
    }
}
