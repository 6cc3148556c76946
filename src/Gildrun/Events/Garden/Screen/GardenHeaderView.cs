using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>In wide windows a column on either side of the garden, in high ones a band above it and one below.</summary>
static class GardenHeaderView
{
    const int MostKinds = 15, Pots = 3;
    const float BadgeSize = 132;
    const float BoxPadding = 56;
    const float CornerInset = Panels.CloseInset - Style.CloseButton / 2;
    const float RibbonHeight = 192;

    static readonly TextStyle nameText = Style.SectionText with { Size = 64, SmallestSize = 36, Wraps = false };

    public static readonly Template<KTRRoyalGardenScreenHeaderElements> Landscape = For(LayoutOrientations.Landscape, static header =>
    {
        SceneObject left = AddColumn(header.Object, Edge.Left), right = AddColumn(header.Object, Edge.Right);
        (header.leftSectionContainer, header.rightSectionContainer) = (left, right);
        header.exitButton = header.Object.AddPinnedButton(Icons.Back, new(0, 1), new(Panels.CloseInset, -Panels.CloseInset));
        AddName(AddBox(left), header);
        AddKinds(left, header, columns: 3, new(176));
        AddPots(right, header, size: 180);
        header.playButton = right.AddButton(ButtonStyle.Green, "");
        var corner = AddCornerButtons(header.Object, header);
        (corner.Rect.AnchorMin, corner.Rect.AnchorMax, corner.Rect.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        corner.Rect.AnchoredPosition = new(-CornerInset);
        corner.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
    });

    public static readonly Template<KTRRoyalGardenScreenHeaderElements> Portrait = For(LayoutOrientations.Portrait, static header =>
    {
        var top = header.headerContainer = AddBand(header.Object, Edge.Top);
        var first = SceneObject.ForInterface("First row", top);
        first.StandInRow(Style.Close);
        first.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        header.exitButton = first.AddRoundButton(ButtonStyle.Ivory, Icons.Back, Style.CloseButton);
        AddName(AddBox(first), header);
        AddCornerButtons(first, header);
        AddKinds(top, header, columns: MostKinds, new(108, 150));

        var bottom = header.footerContainer = AddBand(header.Object, Edge.Bottom);
        var last = SceneObject.ForInterface("Last row", bottom);
        last.StandInRow(Style.Close);
        last.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        AddPots(last, header, size: 230);
        header.playButton = last.AddButton(ButtonStyle.Green, "");
    });

    static Template<KTRRoyalGardenScreenHeaderElements> For(LayoutOrientations orientation, Action<KTRRoyalGardenScreenHeaderElements> build) =>
        Template.For<KTRRoyalGardenScreenHeaderElements>("Garden", header =>
        {
            header.layoutType = new(orientation: orientation);
            (header.isCovering, header.constrainToSafeArea, header.presentationParams) = (true, true, Presentations.Cover);
            build(header);
            header.playButtonGleam = header.playButton.AddFlasher(Style.Glow);
            AddMessage(header);
            header.tooltip = KTRRoyalGardenContextualUITooltip.AddTo(header.Object);
            header.sparkleEffects = AddSparkle(header.Object);
            header.ftueDimmer = header.Object.AddCover("Dark", null);
            header.ftueDimmer.Color = Style.Dim.WithAlpha(0);
        });

    static SceneObject AddColumn(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Close, Style.Close, Style.Close, Style.Close));
    static SceneObject AddBand(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Gap, Style.Close, Style.Gap, Style.Close));

    static SceneObject AddArea(SceneObject screen, Edge side, Border padding) => screen.AddElement($"{side}", made =>
    {
        made.Rect.Fill();
        made.Rect.SetInset(side, 0, 0);
        made.StandInColumn(Style.Close, ChildAlignment.MiddleCenter).Padding = padding;
    });

    static SceneObject AddBox(SceneObject column) => column.AddElement("Box", static made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInColumn(Style.Near).Padding = new(BoxPadding);
        made.AddCover("Face", Frames.NightPanel).TakesHits = true;
    });

    static void AddName(SceneObject parent, KTRRoyalGardenScreenHeaderElements header)
    {
        var row = SceneObject.ForInterface("Name", parent);
        row.StandInRow(Style.Near);
        header.badge = row.AddPicture(null, BadgeSize, BadgeSize);
        var words = row.AddColumn(0);
        words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        header.headerText = words.AddText(nameText, "", Style.LightGold);
        header.timerText = words.AddTimeLeft();
    }

    static void AddKinds(SceneObject parent, KTRRoyalGardenScreenHeaderElements header, int columns, Vector2 leastSize)
    {
        var box = AddBox(parent);
        header.boardPieceProgressViewsCanvasGroup = box.Add<Group>();
        var grid = SceneObject.ForInterface("Flowers", box);
        grid.Add<LayoutElement>(static fill => fill.FlexibleWidth = 1);
        grid.Add<KTRDynamicGridGroupLayout>(flowers => (flowers.columnConstraint, flowers.spacing) = (columns, new(Style.Tight)));
        header.boardPieceProgressViews = [.. Enumerable.Range(0, MostKinds).Select(_ => KTRRoyalGardenBoardPieceProgressView.AddTo(grid, leastSize))];
    }

    static void AddPots(SceneObject parent, KTRRoyalGardenScreenHeaderElements header, float size)
    {
        var row = SceneObject.ForInterface("Pots", AddBox(parent));
        row.StandInRow(Style.Tight);
        header.rewardFlowerPots = [.. Enumerable.Range(0, Pots).Select(_ => KTRRoyalGardenFlowerComposition.AddTo(row, size))];
    }

    static SceneObject AddCornerButtons(SceneObject parent, KTRRoyalGardenScreenHeaderElements header)
    {
        var row = SceneObject.ForInterface("Buttons", parent);
        row.StandInRow(Style.Near);
        header.infoButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Help, Style.CloseButton);
        header.settingsButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Settings, Style.CloseButton);
        header.badgeButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Trophy, Style.CloseButton);
        return row;
    }

    static void AddMessage(KTRRoyalGardenScreenHeaderElements header)
    {
        var ribbon = SceneObject.ForInterface("Message", header.Object);
        ribbon.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        ribbon.Add<Picture>(static picture => (picture.Sprite, picture.TakesHits) = (Occasions.TitleRibbon, false));
        ribbon.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(140, 30, 140, 0);
        ribbon.TakeSize(0, RibbonHeight);
        ribbon.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        header.eventCompleteMessageCanvasGroup = ribbon.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
        header.eventCompleteMessageText = ribbon.AddLine(Style.TitleText with { Align = TextAlign.Center, Wraps = false }, "", Style.Ivory);
        header.eventCompleteParticleBurst = ribbon.AddParticles("Petals", Occasions.Spark, static petals =>
        {
            (petals.Burst, petals.Shape, petals.BoxSize) = (40, ParticleShape.Box, new(900, 100));
            (petals.StartSize, petals.StartSpeed, petals.Lifetime) = (new(30, 90), new(200, 700), new(0.7f, 1.6f));
            (petals.Gravity, petals.SizeOverLife) = (300, new(new CurveKey(0, 0), new CurveKey(0.2f, 1), new CurveKey(1, 0)));
        });
        header.eventCompleteParticleBurst.Object.Add<LayoutElement>(static size => size.IsIgnored = true);
    }

    static SceneObject AddSparkle(SceneObject screen)
    {
        var sparkle = screen.AddPicture(Occasions.Star, 120, 120);
        sparkle.Object.AddParticles("Trail", Occasions.Spark, static trail =>
        {
            (trail.Rate, trail.PlayOnEnabled) = (60, true);
            (trail.StartSize, trail.StartSpeed, trail.Lifetime) = (new(20, 60), new(20, 140), new(0.3f, 0.6f));
            trail.SizeOverLife = Curve.EaseInOut(0, 1, 1, 0);
        });
        sparkle.Object.Active = false;
        return sparkle.Object;
    }
}
