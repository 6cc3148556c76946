/*
 * Builds the template from which KTREventsPlayfieldButtonController makes its button: a root that
 * holds a place for notices and, beside it, the button with picture and time.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A round picture that can be pressed.</summary>
static class EventsPlayfieldButtonView
{
    /// <summary>
    /// The controller also reckons with half of this when it places the time: in portrait, 70 + 84
    /// = 154 units lie between the button's middle and the window's edge.
    /// </summary>
    public const float Size = 140;

    // The picture has colours of its own; its words light up as those of the toolbar.
    static readonly StateColors pictureTints = new(Color.White, Color.White, Style.Parchment, Color.White, Color.White);
    static readonly StateColors wordTints = new(Style.Ivory, Style.LightGold, Style.Gold, Style.Ivory, Style.Ivory);

    public static readonly Template<KTREventsPlayfieldButtonElements> Any = Template.For<KTREventsPlayfieldButtonElements>("Events button", static elements =>
    {
        elements.constrainToSafeArea = true;
        elements.buttonRoot = elements.Object.AddElement("Root", root =>
        {
            root.Rect.SizeOffset = new(Size);
            elements.noticeRoot = SceneObject.ForInterface("Notices", root);
            var button = SceneObject.ForInterface("Button", root);
            button.Rect.Fill();
            elements.icon = button.Add<Picture>(static icon => icon.KeepsAspect = true);
            elements.timerText = button.AddPlate(Style.CaptionText);
            // Picture and label must exist by now, since both are handed to the button here.
            elements.playfieldButton = button.Add<KTRTMPButton>(made =>
                (made.Target, made.Colors, made.CanBeSelected, made.label) = (elements.icon, pictureTints, false, elements.timerText));
            elements.playfieldButton.additionalTransitionTargets.Add(new(elements.timerText, wordTints));
            elements.playfieldButton.Clicked.Add(ControlSounds.PlayTap);
        });
        // Hidden at first; the controller's DoUpdate shows it once the owner asks for it.
        elements.buttonRoot.Active = false;
    });
}
