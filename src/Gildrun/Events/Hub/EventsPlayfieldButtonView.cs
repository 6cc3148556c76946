/*
 * Builds the events button as a template: a square root, a button filling it, and on that a
 * picture and a caption plate. Each part is stored in the elements object, through which other
 * code reaches it.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A round picture that can be pressed.</summary>
static class EventsPlayfieldButtonView
{
    public const float Size = 140;

    static readonly StateColors tints = new(Color.White, Style.LightGold, Style.Gold, Color.White, Color.White);

    public static readonly Template<KTREventsPlayfieldButtonElements> Any = Template.For<KTREventsPlayfieldButtonElements>("Events button", static elements =>
    {
        elements.constrainToSafeArea = true;
        elements.buttonRoot = elements.Object.AddElement("Root", root =>
        {
            root.Rect.SizeOffset = new(Size);
            var button = SceneObject.ForInterface("Button", root);
            button.Rect.Fill();
            elements.icon = button.Add<Picture>(static icon => icon.KeepsAspect = true);
            elements.timerText = button.AddPlate(Style.CaptionText);
            // Comes after the icon and the plate, since the button takes them as its target and
            // label.
            elements.playfieldButton = button.Add<KTRTMPButton>(made =>
                (made.Target, made.Colors, made.CanBeSelected, made.label) = (elements.icon, tints, false, elements.timerText));
            elements.playfieldButton.Clicked.Add(ControlSounds.PlayTap);
        });
        // Nothing is seen until other code activates the root.
        elements.buttonRoot.Active = false;
    });
}
