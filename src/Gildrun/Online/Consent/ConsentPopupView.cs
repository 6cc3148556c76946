using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>The name of the game and a hand of its cards, and below them a panel. Fits into a square, so into every window.</summary>
static class ConsentPopupView
{
    public const float PanelWidth = 1760;
    const float AnswerWidth = (PanelWidth - 2 * Style.PanelPadding - Style.ButtonGap) / 2;
    const float LogoWidth = 1000, LogoHeight = 252;
    const float CardWidth = 340, CardHeight = 510;

    /// <summary>Larger than elsewhere: nobody has found the size of the window yet that suits them.</summary>
    static readonly TextStyle Text = Style.BodyText with { Size = 54, Align = TextAlign.Center, Margins = new(0, Style.Near, 0, 0) };

    // The hand is held from far below the panel, which covers more than half of it.
    const float HandHeight = 330, HandRadius = 1900, HandStep = 8.4f;

    // Two pairs and a King: everything that can leave the table.
    static readonly string[] hand = ["s1", "h12", "d13", "c11", "d2"];

    public static readonly Template<KTRUserDataRightsConsentPopupController> Any = Template.For<KTRUserDataRightsConsentPopupController>("Consent", static popup =>
    {
        popup.Rect.Fill();
        popup.Object.StandInColumn(0, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin);
        popup.welcome = popup.Object.AddElement("Welcome", AddWelcome);
        AddPanelTo(popup, PanelWidth);
    });

    /// <summary>Room for a title, some sentences and one or two answers, the main one last.</summary>
    public static void AddPanelTo(KTRUserDataRightsConsentPopupController popup, float width)
    {
        var panel = popup.Object.AddPanel(width);
        popup.title = panel.AddTitle("");
        popup.bodyText = panel.AddList().AddText(Text, "");
        var answers = panel.AddElement("Answers", static made => made.StandInRow(Style.ButtonGap));
        popup.otherButton = AddAnswer(answers, ButtonStyle.Ivory);
        popup.otherButton.Object.Active = false;
        popup.mainButton = AddAnswer(answers, ButtonStyle.Green);
    }

    public static SceneObject AddLogo(SceneObject parent) =>
        parent.AddPicture(Resources.Load<Sprite>(LoadingCoverView.Logo), LogoWidth, LogoHeight).Object;

    static KTRTMPButton AddAnswer(SceneObject answers, ButtonStyle style)
    {
        var button = answers.AddButton(style, "");
        button.Object.TakeSize(AnswerWidth, Style.ButtonHeight).FlexibleWidth = 0;
        return button;
    }

    static void AddWelcome(SceneObject welcome)
    {
        welcome.StandInColumn(Style.Gap);
        AddLogo(welcome);
        var cards = SceneObject.ForInterface("Hand", welcome);
        cards.TakeSize(0, HandHeight);
        for (var i = 0; i < hand.Length; i++) AddCard(cards, hand[i], (hand.Length / 2 - i) * HandStep);
    }

    static void AddCard(SceneObject cards, string name, float degrees)
    {
        var card = cards.AddPicture(Resources.Load<Sprite>($"Images/Cards/standard/{name}"), CardWidth, CardHeight);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        card.Rect.AnchoredPosition = new(-sin * HandRadius, cos * HandRadius - HandRadius - (CardHeight - HandHeight) / 2);
        card.Rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
    }
}
