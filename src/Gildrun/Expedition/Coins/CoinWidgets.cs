/*
 * Builds the pieces of interface that show coins and hands back the component or label that the
 * caller goes on to use. The currency display and the item counter are put together from smaller
 * pieces made here, the floater and the price plate. Number texts start empty and are filled later
 * by whoever holds them. The flight of coins takes FlyingCoin as the template for its particles.
 */
using Gildrun.Progression;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>Coins in the interface.</summary>
static class CoinWidgets
{
    const float CoinSize = 88, SmallCoin = 40;
    const float PlatePadding = 18;

    public static readonly Template<KTRProgressionParticle> FlyingCoin = Template.For<KTRProgressionParticle>("Coin", static coin =>
    {
        coin.Rect.SizeOffset = new(CoinSize);
        // Takes no hits, so that a coin passing over a button doesn't catch the press.
        coin.Object.Add<Picture>(static picture => (picture.Sprite, picture.TakesHits) = (ExpeditionPictures.Load("coin"), false));
    });

    /// <summary>A coin, the player's number of them, and a plus: there are more to be had.</summary>
    public static CurrencyDisplay AddCurrencyDisplay(this SceneObject parent) =>
        parent.AddPressable<KTRTMPButton>(Skin.NightLink, default, Style.Near, static (made, face) =>
        {
            var icon = made.AddPicture(ExpeditionPictures.Load("coin"), CoinSize, CoinSize);
            var text = made.AddLine(Style.NumberText with { Shortens = false }, "", Style.Ivory);
            made.AddLine(Style.NumberText, "+", Style.LightGold);
            var floater = made.AddFloater();
            floater.Object.Pin(new(0.5f), default);
            // CurrencyDisplay looks for its button on its own object, so it must be added to the
            // button itself; the other parts are handed to it.
            made.Add<CurrencyDisplay>(display => (display.currencyIcon, display.currencyText, display.floater) = (icon, text, floater));
        }).Get<CurrencyDisplay>()!;

    /// <summary>A small dark plate with a price, or a number of things.</summary>
    public static (Picture Coin, Label Text) AddPricePlate(this SceneObject parent)
    {
        var plate = parent.AddElement("Plate", static made =>
        {
            made.Add<Picture>(static face => (face.Sprite, face.TakesHits) = (Frames.Pill, false));
            made.StandInRow(Style.Tight / 2, ChildAlignment.MiddleCenter).Padding = new(PlatePadding, 0, PlatePadding, 0);
            made.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
            made.AddPicture(ExpeditionPictures.Load("coin"), SmallCoin, SmallCoin);
            made.AddLine(Style.CaptionText with { Align = TextAlign.Center, Wraps = false }, "", Style.Ivory);
        });
        // The coin is found as the first child, so nothing may be made before it in the plate. The
        // plate has a Picture of its own, the pill, which must not be taken for the coin.
        return (plate.Children.First().Get<Picture>()!, plate.GetInChildren<Label>(inactiveToo: true)!);
    }

    /// <summary>An amount that rises and fades.</summary>
    public static Label AddFloater(this SceneObject parent)
    {
        var label = parent.AddFloatingLine(Style.ValueText, Style.LightGold);
        label.Object.TakeSize(300, 100);
        return label;
    }

    /// <summary>Over the icon of a button.</summary>
    public static InventoryItemCounter AddItemCounter(this SceneObject button, InventoryItemType item, Vector2 place)
    {
        var (coin, text) = button.AddPricePlate();
        // The coin's parent is the plate, which AddPricePlate doesn't return. The counter sits
        // there too, and not on the button.
        coin.Object.Parent!.Pin(new(0.5f), place);
        return coin.Object.Parent!.Add<InventoryItemCounter>(counter => (counter.itemType, counter.coin, counter.text) = (item, coin, text));
    }

    /// <summary>Its parent is the place from which the coins come.</summary>
    public static KTRProgressionParticles AddCoinFlight(SceneObject canvas)
    {
        var origin = SceneObject.ForInterface("Coins", canvas);
        return SceneObject.ForInterface("Flight", origin).Add<KTRProgressionParticles>(static flight =>
        {
            (flight.particleTemplate, flight.travelPerpindicularOffset) = (FlyingCoin, 0.5f);
            flight.particlePositionCurve = Curve.EaseInOut(0, 0, 1, 1);
            // A coin grows from nothing to 1.1 of its size in the first 15% of the flight, then
            // shrinks to 0.8 by the end: 88 becomes about 70.
            flight.particleScaleCurve = new(new CurveKey(0, 0), new CurveKey(0.15f, 1.1f), new CurveKey(1, 0.8f));
        });
    }
}
