/*
 * Builds the interface elements that ExpeditionTable controls and hands them to its fields. AddTo
 * makes the root, fills in the counters, the extra cards button, the recycle choice and the end
 * button, and returns the finished component. Positions of most of them are left to
 * ExpeditionTable.Place, and prices to its Refresh.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>Small plates over the piles, and buttons in their places.</summary>
static class ExpeditionTableView
{
    /// <summary>From the button that refills the stock to the one that gives up.</summary>
    public const float EndGameDrop = 136;

    const float RecycleWidth = 290;
    const float FanSize = 250;
    const int CardsInFan = 3;
    static readonly Vector2 signPlace = new(64, -66);

    /// <summary>
    /// The direct children end up inactive, so the first Refresh that offers one sees a change and
    /// fades it in. An element added to the root after that loop would start out visible.
    /// </summary>
    public static ExpeditionTable AddTo(SceneObject hud) => hud.AddElement("Expedition", static made =>
    {
        made.Rect.Fill();
        made.Add<ExpeditionTable>(table =>
        {
            table.cardCounterA = AddCounter(made);
            table.cardCounterB = AddCounter(made);
            AddCardsButton(table, made);
            table.recycleChoice = AddRecycleChoice(table, made);
            table.endGameButton = made.AddSmallButton(ButtonStyle.Ivory, LocKey.Game.END_LEVEL);
            table.endGameButton.Object.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
            // ExpeditionTable.Offer fetches a Group from what it shows and relies on finding one;
            // the recycle row gets its own for the same reason.
            table.endGameButton.Object.Add<Group>();
            // Each appears when it has something to say.
            foreach (var child in made.Children) child.Active = false;
        });
    }).Get<ExpeditionTable>()!;

    /// <summary>
    /// Uses a price plate without its coin. The label is returned, and ExpeditionTable reaches the
    /// plate as its parent, so the label must stay directly inside it.
    /// </summary>
    static Label AddCounter(SceneObject table)
    {
        var (coin, text) = table.AddPricePlate();
        coin.Object.Active = false;
        return text;
    }

    static void AddCardsButton(ExpeditionTable table, SceneObject made)
    {
        table.addCardsButton = made.AddPressable<KTRTMPButton>(Skin.Row, default, 0, static (button, face) => button.AddLine(Style.CaptionText, "", Color.White));
        var fan = SceneObject.ForInterface("Fan", table.addCardsButton.Object);
        fan.Pin(new(0.5f, 0.56f), default);
        var (coin, text) = table.addCardsButton.Object.AddPricePlate();
        coin.Object.Parent!.Pin(new(0.5f, 0.1f), default);
        // Ties the button's offer to its parts: the group, the price label that Refresh fills, and
        // the three card pictures of the fan.
        table.addCardsButton.Object.Add<ExpeditionExtraCardsButton>(offer =>
        {
            (offer.group, offer.priceText, table.addCards) = (offer.Object.Add<Group>(), text, offer);
            for (var i = 0; i < CardsInFan; i++) offer.cards.Add(fan.AddPicture(ExpeditionPictures.Load("extra-card"), FanSize, FanSize));
        });
        fan.AddPicture(ExpeditionPictures.Load("extra-sign"), FanSize, FanSize).Rect.AnchoredPosition = signPlace;
    }

    static SceneObject AddRecycleChoice(ExpeditionTable table, SceneObject made)
    {
        var row = SceneObject.ForInterface("Refill", made);
        row.Add<Group>();
        row.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        row.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        // Starts without text because Refresh writes the current price into its label; the video
        // button has fixed wording.
        table.recycleForCoinsButton = AddRecycle("");
        table.recycleForCoinsButton.Object.AddPicture(ExpeditionPictures.Load("coin"), Style.SmallIcon, Style.SmallIcon);
        table.recycleForVideoButton = AddRecycle(LocKey.Game.RECYCLE_FREE);
        KTRBadge.SetVideoMark(table.recycleForVideoButton.Object, isShown: true);
        // The mark must not lie on the word.
        var face = (ButtonFace)table.recycleForVideoButton.Face!;
        // Widens only the right side and keeps the other paddings.
        face.Padding = face.Padding with { Right = Style.Wide };
        return row;

        KTRTMPButton AddRecycle(Wording text)
        {
            var button = row.AddSmallButton(ButtonStyle.Gold, text, Icons.Draw);
            // Both buttons are at least this wide, whatever the length of the price or the
            // translated word.
            button.Object.Get<LayoutElement>()!.MinWidth = RecycleWidth;
            return button;
        }
    }
}
