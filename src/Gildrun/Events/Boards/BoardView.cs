using Gildrun.Core;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>Parts of the screen around a board. In wide windows they stand in columns beside it, in high ones in bands above and below.</summary>
static class BoardView
{
    const float BadgeSize = 132;
    const float BoxPadding = 56;
    const float CornerInset = Panels.CloseInset - Style.CloseButton / 2;

    static readonly TextStyle nameText = Style.SectionText with { Size = 64, SmallestSize = 36, Wraps = false };

    public static Template<T> For<T>(string name, LayoutOrientations orientation, Action<T> build) where T : BoardElements, new() => Template.For<T>(name, screen =>
    {
        screen.layoutType = new(orientation: orientation);
        (screen.isCovering, screen.constrainToSafeArea, screen.presentationParams) = (true, true, Presentations.Cover);
        build(screen);
        screen.playButtonGleam = screen.playButton.AddFlasher(Style.Glow);
        AddMessage(screen);
    });

    public static SceneObject AddColumn(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Close, Style.Close, Style.Close, Style.Close));
    public static SceneObject AddBand(SceneObject screen, Edge side) => AddArea(screen, side, new(Style.Gap, Style.Close, Style.Gap, Style.Close));

    public static SceneObject AddBox(SceneObject column) => column.AddElement("Box", static made =>
    {
        made.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        made.StandInColumn(Style.Near).Padding = new(BoxPadding);
        made.AddCover("Face", Frames.NightPanel).TakesHits = true;
    });

    /// <summary>The name of the event, and how long it lasts.</summary>
    public static void AddName(SceneObject parent, BoardElements screen)
    {
        var row = SceneObject.ForInterface("Name", parent);
        row.StandInRow(Style.Near);
        screen.badge = row.AddPicture(null, BadgeSize, BadgeSize);
        var words = row.AddColumn(0);
        words.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleLeft;
        screen.headerText = words.AddText(nameText, "", Style.LightGold);
        screen.timerText = words.AddTimeLeft();
    }

    /// <summary>For wide windows: the buttons that stand in the upper corners.</summary>
    public static void AddCorners(BoardElements screen)
    {
        screen.exitButton = screen.Object.AddPinnedButton(Icons.Back, new(0, 1), new(Panels.CloseInset, -Panels.CloseInset));
        var corner = AddCornerButtons(screen.Object, screen);
        (corner.Rect.AnchorMin, corner.Rect.AnchorMax, corner.Rect.Pivot) = (Vector2.One, Vector2.One, Vector2.One);
        corner.Rect.AnchoredPosition = new(-CornerInset);
        corner.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
    }

    /// <summary>For high windows: the same buttons in a row, with the name between them.</summary>
    public static void AddFirstRow(SceneObject band, BoardElements screen)
    {
        var row = AddRow(band, "First row");
        screen.exitButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Back, Style.CloseButton);
        AddName(AddBox(row), screen);
        AddCornerButtons(row, screen);
    }

    public static SceneObject AddRow(SceneObject band, string name)
    {
        var row = SceneObject.ForInterface(name, band);
        row.StandInRow(Style.Close);
        row.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        return row;
    }

    static SceneObject AddArea(SceneObject screen, Edge side, Border padding) => screen.AddElement($"{side}", made =>
    {
        made.Rect.Fill();
        made.Rect.SetInset(side, 0, 0);
        made.StandInColumn(Style.Close, ChildAlignment.MiddleCenter).Padding = padding;
    });

    static SceneObject AddCornerButtons(SceneObject parent, BoardElements screen)
    {
        var row = SceneObject.ForInterface("Buttons", parent);
        row.StandInRow(Style.Near);
        screen.infoButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Help, Style.CloseButton);
        screen.settingsButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Settings, Style.CloseButton);
        screen.badgeButton = row.AddRoundButton(ButtonStyle.Ivory, Icons.Badge, Style.CloseButton);
        return row;
    }

    static void AddMessage(BoardElements screen)
    {
        var ribbon = SceneObject.ForInterface("Message", screen.Object);
        ribbon.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        screen.messageText = ribbon.AddRibbonText();
        screen.message = ribbon.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
        screen.messageBurst = ribbon.AddParticles("Burst", Occasions.Spark, static sparks =>
        {
            (sparks.Burst, sparks.Shape, sparks.BoxSize) = (40, ParticleShape.Box, new(900, 100));
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(30, 90), new(200, 700), new(0.7f, 1.6f));
            (sparks.Gravity, sparks.SizeOverLife) = (300, new(new CurveKey(0, 0), new CurveKey(0.2f, 1), new CurveKey(1, 0)));
        });
        screen.messageBurst.Object.Add<LayoutElement>(static size => size.IsIgnored = true);
    }
}
