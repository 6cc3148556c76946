/*
 * Builds buttons as children of a given SceneObject. The methods that make a styled button choose
 * a skin, padding and spacing and hand them to AddPressable with a callback. AddPressable sets up
 * picture, face and row, runs the callback for size and contents, and adds the button component
 * last. What the callback passes to ButtonFace.Write is recoloured with the state from then on,
 * and the padding moves the contents while the button is pressed. AddTooltip and AddFlasher extend
 * a finished button, while MakePressable turns an existing picture into a plain one without a
 * ButtonFace.
 */
namespace Gildrun.Ui.Kit;

/// <summary>Buttons of every style, size and shape.</summary>
public static class Buttons
{
    /// <summary>
    /// Goes into the bottom padding, as Border takes left, bottom, right, top. Contents aligned to
    /// the middle therefore stand 5 higher than the middle of the whole button.
    /// </summary>
    const float Lip = 10;
    const float IconGap = 22;
    const float LargeIconGap = 44;
    const float ToastHeight = 112;
    const float LinkHeight = 84;
    const float ToastPadding = 40;

    public static KTRTMPButton AddButton(this SceneObject parent, ButtonStyle style, Wording text, Sprite? icon = null) =>
        parent.AddButton<KTRTMPButton>(style, text, icon);

    /// <summary>A button of a kind of its own.</summary>
    public static T AddButton<T>(this SceneObject parent, ButtonStyle style, Wording text, Sprite? icon = null) where T : KTRTMPButton, new() =>
        parent.AddPressable<T>(Skin.For(style), new(Style.Close, Lip, Style.Close, 0), IconGap, (made, face) =>
        {
            // A width of 0 leaves the width to the contents, and FlexibleWidth lets the button
            // share in the spare room of a row.
            made.TakeSize(0, Style.ButtonHeight).FlexibleWidth = 1;
            WriteInMiddle(made, face, Style.ButtonText, text, icon, Style.ButtonIcon);
        });

    /// <summary>A button for the end of a row, as wide as its words.</summary>
    public static KTRTMPButton AddSmallButton(this SceneObject parent, ButtonStyle style, Wording text, Sprite? icon = null) =>
        parent.AddPressable<KTRTMPButton>(Skin.For(style), new(Style.SmallButtonPadding, Lip, Style.SmallButtonPadding, 0), IconGap, (made, face) =>
        {
            // Sets no FlexibleWidth, so the button doesn't ask for spare room as one from
            // AddButton does.
            made.TakeSize(0, Style.SmallButtonHeight);
            WriteInMiddle(made, face, Style.SmallButtonText, text, icon, Style.SmallIcon);
        });

    /// <summary>An underlined text that leads somewhere: less than any button.</summary>
    public static KTRTMPButton AddTextLink(this SceneObject parent, Wording text) =>
        parent.AddPressable<KTRTMPButton>(Skin.Link, new(Style.Near, 0, Style.Near, 0), 0, (made, face) =>
        {
            made.TakeSize(0, LinkHeight);
            WriteInMiddle(made, face, Style.RowText with { IsUnderlined = true }, text, icon: null, iconSize: 0);
        });

    /// <summary>A choice in a menu: what it is, and a line that says more.</summary>
    public static KTRTMPButton AddLargeButton(this SceneObject parent, ButtonStyle style, Sprite icon, Wording text, Wording second) =>
        parent.AddPressable<KTRTMPButton>(Skin.For(style), new(Style.Wide, Lip, Style.ButtonPadding, 0), LargeIconGap, (made, face) =>
        {
            made.TakeSize(0, Style.LargeButtonHeight).FlexibleWidth = 1;
            face.Write(made.AddIcon(icon, Style.LargeIcon));
            var words = SceneObject.ForInterface("Words", made);
            words.StandInColumn(0, ChildAlignment.MiddleLeft);
            // The words claim the spare width and so push the arrow to the far end.
            words.Add<LayoutElement>(size => size.FlexibleWidth = 1);
            // The white lasts only until face.Write, which shows the face at once and paints the
            // text in the ink of the skin.
            face.Write(words.AddLine(Style.ButtonText, text, Color.White));
            face.Write(words.AddLine(Style.SecondText, second, Color.White));
            face.Write(made.AddIcon(Icons.Forward, Style.SmallIcon));
        });

    public static KTRTMPButton AddRoundButton(this SceneObject parent, ButtonStyle style, Sprite icon, float size = Style.RoundButton) =>
        parent.AddRoundButton<KTRTMPButton>(style, icon, size);

    /// <summary>One that knows more than clicks.</summary>
    public static T AddRoundButton<T>(this SceneObject parent, ButtonStyle style, Sprite icon, float size = Style.RoundButton) where T : KTRTMPButton, new() =>
        parent.AddPressable<T>(Skin.Round(style), new(0, size * 0.08f, 0, 0), 0, (made, face) =>
        {
            // With a size of 100 the button is 100 wide and 108 high. The bottom padding of 8
            // leaves a square of 100, in whose middle the icon of 52 stands.
            made.TakeSize(size, size * 1.08f);
            made.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
            face.Write(made.AddIcon(icon, size * 0.52f));
        });

    /// <summary>Names a button that has only an icon, for a pointer that rests on it.</summary>
    public static KTRTMPButton AddTooltip(this KTRTMPButton button, Wording text)
    {
        button.Object.Add<Tooltip>(tip => tip.Text = text.Text);
        return button;
    }

    /// <summary>Lets a button glow while the game waits for it.</summary>
    public static KTRImageFlasher AddFlasher(this KTRTMPButton button, Color glow) => button.Object.Add<KTRImageFlasher>(flasher =>
        (flasher.graphic, flasher.flashFullIntensityColor) = (button.Get<Picture>()!, glow));

    /// <summary>A short notice over the table.</summary>
    public static KTRTMPButton AddToast(this SceneObject parent, Wording text, Sprite? icon = null, Color? iconColor = null) =>
        parent.AddPressable<KTRTMPButton>(Skin.Toast, new(ToastPadding, 0, Style.Gap, 0), IconGap, (made, face) =>
        {
            made.TakeSize(0, ToastHeight);
            // Given a colour of its own, the icon keeps it in every state but Disabled. The text
            // below has none, so it takes the ink of the skin instead of the ivory.
            if (icon.Exists()) face.Write(made.AddIcon(icon), iconColor ?? Style.Gold);
            face.Write(made.AddLine(Style.RowText, text, Style.Ivory));
        });

    /// <summary>Several buttons side by side, all of the same width. The main one comes last.</summary>
    public static SceneObject AddButtonRow(this SceneObject parent) => parent.AddElement("Buttons", static made =>
    {
        made.TakeSize(0, Style.ButtonHeight).FlexibleWidth = 1;
        made.Add<KTRDynamicGridGroupLayout>(grid =>
        {
            grid.spacing = new(Style.ButtonGap, 0);
            (grid.columnConstraint, grid.rowConstraint) = (0, 1);
        });
    });

    static void WriteInMiddle(SceneObject button, ButtonFace face, TextStyle style, Wording text, Sprite? icon, float iconSize)
    {
        // Replaces the MiddleLeft that StandInRow gave the group in AddPressable.
        button.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
        // Made before the text, so that it stands in front of it in the row.
        if (icon.Exists()) face.Write(button.AddIcon(icon, iconSize));
        face.Write(button.AddLine(style with { Align = TextAlign.Center }, text, Color.White));
    }

    /// <summary>Makes a button of a picture.</summary>
    public static Button MakePressable(this Picture picture)
    {
        picture.TakesHits = true;
        return picture.Object.Add<Button>(static button => button.CanBeSelected = false);
    }

    /// <summary>A button with this skin, whose content stands in a row.</summary>
    internal static T AddPressable<T>(this SceneObject parent, Skin skin, Border padding, float spacing, Action<SceneObject, ButtonFace> write)
        where T : KTRTMPButton, new() =>
        parent.AddElement("Button", made =>
        {
            // ButtonFace looks up the FadingFace and the LineGroup whenever it shows itself, and
            // the FadingFace looks up the Picture. All three must be there before the face gets
            // its skin.
            made.Add<Picture>();
            made.Add<FadingFace>();
            made.StandInRow(spacing);
            // The padding goes first: its setter draws nothing while Skin is null. Setting the
            // skin then draws the face once, with the right padding.
            var face = made.Add<ButtonFace>(face => (face.Padding, face.Skin) = (padding, skin));
            // Has to follow the skin, since each Write shows the face anew, and precede the
            // button, whose label is searched for among the children made here.
            write(made, face);
            // StateColors.None leaves the colouring to the face, so that the two don't tint the
            // same picture.
            made.Add<T>(button =>
            {
                (button.Colors, button.CanBeSelected, button.Face) = (StateColors.None, false, face);
                button.label = made.GetInChildren<Label>(inactiveToo: true)!;
                button.Clicked.Add(ControlSounds.PlayTap);
            });
        }).Get<T>()!;
}
