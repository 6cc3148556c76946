/*
 * Builds the event page in two layouts, Landscape and Portrait, from the same parts. For lays out
 * what they share, namely the background, the scaled content, the stage and the leaves, and calls
 * the layout's own build step in between to add the name, the light with its badges and the two
 * game sections. The builders store what they make in the page's elements. Pictures and texts that
 * depend on the event stay empty here and are filled later, for the sections by
 * BrainTrainingSection.
 */
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>In wide windows the games stand on both sides of the light, in high ones side by side below it.</summary>
static class BrainTrainingPageView
{
    /// <summary>The light while nothing has been earned.</summary>
    public static readonly Color Unlit = new(0.55f, 0.6f, 0.72f);

    const float SectionWidth = 880, SectionPadding = 64;
    const float CoverSize = 300;
    const float DescriptionHeight = 200;
    const float BandHeight = 300;
    /// <summary>
    /// A factor of the light's size: a light of 600 gets rays of 1140, one of 840 gets 1596.
    /// </summary>
    const float RaysSize = 1.9f;
    const float BadgeSize = 200;
    const int Badges = (int)KTRBrainTrainingEventInstance.MAX_TIER;

    // What the content needs. It grows and shrinks with the window.
    static readonly Vector2 wideContent = new(3000, 1360), highContent = new(1980, 2360);

    /// <summary>
    /// The order of the calls is the order in the row: cards, light, mini game. Two sections of 880
    /// leave 1240 of the content's 3000 for the light and the gaps.
    /// </summary>
    public static readonly Template<KTRBrainTrainingEventPageElements> Landscape = For(LayoutOrientations.Landscape, static (page, content) =>
    {
        var name = BoardView.AddBox(AddTop(page));
        name.TakeSize(SectionWidth, 0).FlexibleWidth = 0;
        BoardView.AddName(name, page);
        var row = AddGames(content);
        page.cardGameSection = AddSection(row, BrainTrainingGame.CardGame);
        AddMiddle(row, page, lightSize: 600);
        page.miniGameSection = AddSection(row, BrainTrainingGame.MiniGame);
    });

    /// <summary>
    /// Here the light comes first in the content's column and the row with both games follows. The
    /// sections take 1760 of the content's 1980, so wider ones would soon leave no room for the
    /// gap.
    /// </summary>
    public static readonly Template<KTRBrainTrainingEventPageElements> Portrait = For(LayoutOrientations.Portrait, static (page, content) =>
    {
        BoardView.AddName(BoardView.AddBox(AddTop(page)), page);
        AddMiddle(content, page, lightSize: 840);
        var row = AddGames(content);
        page.cardGameSection = AddSection(row, BrainTrainingGame.CardGame);
        page.miniGameSection = AddSection(row, BrainTrainingGame.MiniGame);
    });

    static Template<KTRBrainTrainingEventPageElements> For(LayoutOrientations orientation, Action<KTRBrainTrainingEventPageElements, SceneObject> build) =>
        BoardView.For<KTRBrainTrainingEventPageElements>("Memory days", orientation, page =>
        {
            var isWide = orientation == LayoutOrientations.Landscape;
            var ground = page.Object.AddCover("Ground", Resources.Load<Sprite>("Images/Interface/backgrounds/northern-lights"));
            (ground.IsCropped, ground.TakesHits) = (true, true);
            var room = SceneObject.ForInterface("Room", page.Object);
            // Keeps the content clear of the play bar below and the name band above. AddTop gives
            // the band the same BandHeight, so the two must change together.
            room.Rect.Fill(bottom: isWide ? PlayBar.WideWindowReach : PlayBar.HighWindowReach, top: BandHeight);
            var content = SceneObject.ForInterface("Content", room);
            content.Rect.SetAnchor(AnchorPreset.MiddleCenter);
            // The content has a fixed size in the middle of the room, and the scaler fits it to
            // the window. Sizes inside it are therefore relative to wideContent or highContent,
            // not to the window.
            content.Rect.SizeOffset = isWide ? wideContent : highContent;
            content.Add<KTRAspectRatioScaler>();
            content.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter);
            build(page, content);
            page.stage = SceneObject.ForInterface("Stage", content);
            // As a child of the content the stage would take a place in its column. Ignored by the
            // layout, it can lie over the whole content instead.
            page.stage.Add<LayoutElement>(static size => size.IsIgnored = true);
            page.stage.Rect.Fill();
            // The leaves hang on the page itself, outside the content and its scaler. There are
            // two sets, so that each can be placed and started without the other.
            page.leaves = AddLeaves(page.Object);
            page.rowLeaves = AddLeaves(page.Object);
        });

    static Particles AddLeaves(SceneObject page) => page.AddLeaves(static made =>
        (made.Radius, made.StartSize, made.StartSpeed, made.Lifetime) = (BadgeSize / 2, new(30, 80), new(400, 1300), new(1, 1.8f)));

    static SceneObject AddTop(KTRBrainTrainingEventPageElements page)
    {
        var top = BoardView.AddBand(page.Object, Edge.Top);
        top.Rect.SetInset(Edge.Top, 0, BandHeight);
        return top;
    }

    static SceneObject AddGames(SceneObject content)
    {
        var row = SceneObject.ForInterface("Games", content);
        row.StandInRow(Style.Wide, ChildAlignment.MiddleCenter);
        return row;
    }

    /// <summary>
    /// The place takes only lightSize in the layout. The rays are larger and centred on it, so they
    /// reach beyond it without pushing the badges or sections away.
    /// </summary>
    static void AddMiddle(SceneObject parent, KTRBrainTrainingEventPageElements page, float lightSize)
    {
        var middle = SceneObject.ForInterface("Light and badges", parent);
        middle.StandInColumn(Style.Gap, ChildAlignment.MiddleCenter);
        var place = SceneObject.ForInterface("Light", middle);
        place.TakeSize(lightSize, lightSize);
        page.brainLightRays = place.AddPicture(Occasions.Rays, RaysSize * lightSize, RaysSize * lightSize);
        page.brainBulbImage = place.AddPicture(SteppedBadge.Load("lantern"), lightSize, lightSize);
        page.brainLightRays.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        page.brainBulbImage.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        var row = SceneObject.ForInterface("Badges", middle);
        // Room for one badge per tier, each with a gap of Style.Near.
        row.TakeSize(Badges * (BadgeSize + Style.Near), BadgeSize);
        row.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        // One picture for each tier up to MAX_TIER, without a sprite as yet. A higher MAX_TIER
        // adds pictures and widens the row by itself.
        page.badges = [.. Enumerable.Range(0, Badges).Select(_ => row.AddPicture(null, BadgeSize, BadgeSize))];
    }

    static BrainTrainingSection AddSection(SceneObject row, BrainTrainingGame game)
    {
        var panel = BoardView.AddBox(row);
        // Without flexible width both sections stay equally wide, whatever their texts.
        panel.TakeSize(SectionWidth, 0).FlexibleWidth = 0;
        (panel.Get<LineGroup>()!.Padding, panel.Get<LineGroup>()!.Alignment) = (new(SectionPadding), ChildAlignment.UpperCenter);
        return panel.Add<BrainTrainingSection>(section =>
        {
            // Tells the two otherwise equal sections apart.
            section.game = game;
            section.icon = panel.AddPicture(null, CoverSize, CoverSize);
            // The cover is itself the button, so the picture and the pressable area are one
            // object.
            section.groupImageButton = section.icon.MakePressable();
            section.headerText = panel.AddText(Style.TitleText with { Align = TextAlign.Center }, "", Style.LightGold);
            section.descText = panel.AddBody("", Style.PaleInk);
            // Both bars stay in line, however long the texts are.
            section.descText.Object.GetOrAdd<LayoutElement>().MinHeight = DescriptionHeight;
            // ShowPoints sets this bar and the text below it together.
            section.pointBar = panel.AddProgress(isNight: true);
            section.pointText = panel.AddText(Style.NumberText with { Align = TextAlign.Center }, "", Style.Ivory);
        });
    }
}
