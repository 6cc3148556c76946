/*
 * Builds the draw button with its icon, words, refill count and flasher, and puts them into the
 * fields through which DrawButtonController changes them later. The count stands on a plate of its
 * own at a corner of the button. The controller hides that plate through the label's parent, so
 * the label must stay its direct child.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>As wide as the piles above it, with words that say what it does.</summary>
static class DrawButtonView
{
    const float Height = 156, Lip = 8, IconGap = 22;
    const float RefillIcon = 34;

    // On the rim, where that begins to turn.
    static readonly Vector2 refillsPlace = new(-76, -4);

    public static readonly Template<DrawButtonElements> Any = Template.For<DrawButtonElements>("Draw button", static elements =>
    {
        elements.drawButton = elements.Object.AddPressable<KTRTMPButton>(Skin.Draw, new(Style.ButtonPadding, Lip, Style.ButtonPadding, 0), IconGap, (made, face) =>
        {
            // The width is left at 0 because the fitter takes it from the content; Place in the
            // controller sets the least width.
            made.TakeSize(0, Height);
            made.Add<ContentFitter>(static fitter => fitter.Width = Fit.Preferred);
            made.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
            elements.recycleIcon = made.AddIcon(Icons.Draw, Style.ButtonIcon);
            face.Write(elements.recycleIcon);
            face.Write(made.AddLine(Style.ButtonText with { Wraps = false }, LocKey.KTR.DRAW_HINT, Color.White));
        });
        // The cards are heard.
        elements.drawButton.Clicked.Remove(ControlSounds.PlayTap);
        elements.refillsLeft = AddRefills(elements.drawButton.Object);
        elements.drawButtonFlasher = elements.drawButton.AddFlasher(Style.Glow * 0.4f);
    });

    static Label AddRefills(SceneObject button)
    {
        var number = button.AddPlate(Style.CaptionText);
        var plate = number.Object.Parent!;
        plate.Pin(Vector2.One, refillsPlace);
        plate.Get<LineGroup>()!.Spacing = Style.Tight / 2;
        // The plate already holds the number, so the icon is moved before it.
        plate.AddIcon(Icons.Draw, RefillIcon, Style.LightGold).Object.MoveFirst();
        return number;
    }
}
