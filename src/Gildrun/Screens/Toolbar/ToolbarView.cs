/*
 * Makes the toolbar in two layouts, Portrait and Landscape, which come from the same method and
 * differ in orientation, height and button width. For lays out the bar, its ground, a row of
 * buttons on each side and the play button, and registers them in KTRToolbarElements, through
 * which the controller reaches them. Buttons have to be registered before their counters are
 * added, since those look them up. AddSide and AddCaptionedButton know nothing of the toolbar's
 * elements, so other bars can use them.
 */
using Gildrun.Ads;
using Gildrun.Expedition;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Screens;

/// <summary>A large button to play in the middle, and the others on both sides. They close up where one is hidden.</summary>
static class ToolbarView
{
    /// <summary>Less its swell.</summary>
    public const float HighWindowHeight = 232, WideWindowHeight = 184;

    /// <summary>
    /// The swell is the raised middle of the ground, 290 to each side and 72 higher than the rest.
    /// </summary>
    const float SwellWidth = 580, SwellHeight = 72;
    /// <summary>
    /// Half the play button is 104 wide, so a PlayRoom of 195 leaves 91 of air on each side.
    /// </summary>
    const float PlayWidth = 208, PlayHeight = 217, PlayIcon = 116, PlayInset = 30, PlayRoom = 195;

    // From the middle of the bar.
    const float IconRise = 22, CaptionDrop = 52;

    /// <summary>Of a button without a face.</summary>
    public static readonly StateColors Tints = new(Color.White, Style.LightGold, Style.Gold, Color.White, Color.White.WithAlpha(0.55f));

    public static readonly Template<KTRToolbarElements> Portrait = For(LayoutOrientations.Portrait, HighWindowHeight, buttonWidth: 270);
    public static readonly Template<KTRToolbarElements> Landscape = For(LayoutOrientations.Landscape, WideWindowHeight, buttonWidth: 300);

    /// <summary>
    /// The lambda captures height and buttonWidth, so each template keeps its own numbers.
    /// </summary>
    static Template<KTRToolbarElements> For(LayoutOrientations orientation, float height, float buttonWidth) => Template.For<KTRToolbarElements>("Toolbar", toolbar =>
    {
        toolbar.layoutType = new(orientation: orientation);
        toolbar.constrainToSafeArea = true;
        var bar = SceneObject.ForInterface("Bar", toolbar.Object);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        // The bar is anchored along the bottom edge, so a width of 0 means the full width, and any
        // height grows upwards: 232 + 72 = 304 in portrait, 184 + 72 = 256 in landscape.
        bar.Rect.SizeOffset = new(0, height + SwellHeight);
        toolbar.toggleContainer = bar.Add<KTRToggleableAnchorContainer>(toggle =>
            (toggle.toggleDistance, toggle.fadeCanvasGroup) = (-Vector2.UnitY, bar.Add<Group>()));
        AddGround(bar);

        // SwellHeight keeps the buttons out of the upper 72, so they are centred in the flat part
        // of the bar.
        toolbar.leftButtons = AddSide(bar, Edge.Left, PlayRoom, SwellHeight);
        AddButton(KTRToolbarButtons.Settings, toolbar.leftButtons, Icons.Settings, LocKey.KTR.SETTINGS);
        AddButton(KTRToolbarButtons.Help, toolbar.leftButtons, Icons.Help, LocKey.KTR.RULES);
        AddButton(KTRToolbarButtons.Goals, toolbar.leftButtons, Icons.Goals, LocKey.KTR.GOALS);
        toolbar.rightButtons = AddSide(bar, Edge.Right, PlayRoom, SwellHeight);
        // The three on this side bring their own sounds, so they get no tap.
        AddButton(KTRToolbarButtons.Hint, toolbar.rightButtons, Icons.Hint, LocKey.KTR.HINT, hasOwnSound: true);
        AddButton(KTRToolbarButtons.WildCard, toolbar.rightButtons, Icons.Wand, LocKey.Game.WILD_CARD, hasOwnSound: true);
        AddButton(KTRToolbarButtons.Undo, toolbar.rightButtons, Icons.Undo, LocKey.KTR.UNDO, hasOwnSound: true);
        var wildcard = toolbar.GetToolbarButton(KTRToolbarButtons.WildCard)!;
        toolbar.wildcardCounter = AddCounter(KTRToolbarButtons.WildCard, InventoryItemType.WildCard);
        toolbar.undoCounter = AddCounter(KTRToolbarButtons.Undo, InventoryItemType.Undo);
        // Starts as for an ordinary game, with hints and free undos; SetupToolbarForGame shows
        // both in an expedition.
        wildcard.Object.Active = toolbar.undoCounter.Object.Active = false;

        // When a banner of height 100 comes, MakeRoomForBanner makes the bar 100 higher and lifts
        // the lower edge of both sides by as much. The play button hangs from the top and rises
        // along.
        toolbar.bannerAd = bar.AddBannerStrip();

        var play = AddPlayButton(bar);
        toolbar.SetToolbarButton(KTRToolbarButtons.Play, play);
        toolbar.playButtonFlasher = play.AddFlasher(Style.Glow);

        // Placed up and to the right of the middle, at (62, 56), which follows the icon if
        // IconRise changes.
        InventoryItemCounter AddCounter(KTRToolbarButtons button, InventoryItemType item) =>
            toolbar.GetToolbarButton(button)!.Object.AddItemCounter(item, new(62, IconRise + 34));

        void AddButton(KTRToolbarButtons button, SceneObject side, Sprite icon, Wording caption, bool hasOwnSound = false)
        {
            var made = AddCaptionedButton(side, icon, caption, buttonWidth);
            if (!hasOwnSound) made.Clicked.Add(ControlSounds.PlayTap);
            toolbar.SetToolbarButton(button, made);
        }
    });

    static void AddGround(SceneObject bar)
    {
        // The flat parts end 290 before the middle, and the swell fills the 580 between them at
        // full height. The outer edges and the bottom reach beyond the bar by Frames.Beyond.
        AddPart(0, 0.5f, Frames.BottomBar, -Frames.Beyond, SwellWidth / 2, SwellHeight);
        AddPart(0.5f, 1, Frames.BottomBar, SwellWidth / 2, -Frames.Beyond, SwellHeight);
        AddPart(0.5f, 0.5f, Frames.BottomBarSwell, -SwellWidth / 2, -SwellWidth / 2, 0);

        // The last three are insets, so a negative one reaches outwards. For the swell, left and
        // right are -290 around a single anchor, which gives a width of 580.
        void AddPart(float from, float to, Sprite sprite, float left, float right, float top)
        {
            var part = SceneObject.ForInterface("Ground", bar);
            (part.Rect.AnchorMin, part.Rect.AnchorMax) = (new(from, 0), new(to, 1));
            (part.Rect.OffsetMin, part.Rect.OffsetMax) = (new(left, -Frames.Beyond), new(-right, -top));
            part.Add<Picture>(picture => picture.Sprite = sprite);
        }
    }

    /// <summary>Room for buttons, from the middle outwards.</summary>
    /// <param name="playRoom">What the large button and the air around it take of it.</param>
    public static SceneObject AddSide(SceneObject bar, Edge edge, float playRoom, float top = 0)
    {
        // Each side has its half of the bar less playRoom: with a bar 2400 wide and 195 for the
        // large button, 1200 - 195 = 1005.
        var isRight = edge == Edge.Right;
        var side = SceneObject.ForInterface("Buttons", bar);
        (side.Rect.AnchorMin, side.Rect.AnchorMax) = (new(isRight ? 0.5f : 0, 0), new(isRight ? 1 : 0.5f, 1));
        (side.Rect.OffsetMin, side.Rect.OffsetMax) = (new(isRight ? playRoom : 0, 0), new(isRight ? 0 : -playRoom, -top));
        // Aligned towards the middle, so the rest moves up to the large button when one is hidden.
        side.StandInRow(0, isRight ? ChildAlignment.MiddleLeft : ChildAlignment.MiddleRight);
        return side;
    }

    public static KTRTMPButton AddCaptionedButton(SceneObject side, Sprite icon, Wording caption, float width) => side.AddElement("Button", made =>
    {
        // The width is fixed, but the height follows the side, whatever the layout.
        made.TakeSize(width, 0).FlexibleHeight = 1;
        made.Add<HitArea>();
        var picture = made.AddIcon(icon, Style.LargeIcon, Style.Ivory);
        picture.Rect.AnchoredPosition = new(0, IconRise);
        var words = SceneObject.ForInterface("Caption", made);
        // The insets of -52 and 52 cancel out, so the caption area keeps the height of the button
        // and only its middle moves down.
        words.Rect.Fill(Style.Tight, -CaptionDrop, Style.Tight, CaptionDrop);
        var label = words.Add<Label>(label =>
        {
            (label.Style, label.Color, label.TakesHits) = (Style.CaptionText with { Align = TextAlign.Center, Wraps = false, SmallestSize = 24 }, Style.PaleInk, false);
            label.Text = caption.Text;
        });
        words.Add<ReadableText>();
        // Comes after the icon and the label because it needs both. Target has to be set: SetGlow
        // colours it and Wiggle shakes it.
        made.Add<KTRTMPButton>(button =>
        {
            (button.Target, button.Colors, button.CanBeSelected, button.label) = (picture, Tints, false, label);
            // Lets the caption change colour together with the icon, also when the button is
            // disabled.
            button.additionalTransitionTargets.Add(new(label, Tints));
        });
        // Over the upper right corner of the icon.
        made.Add<KTRBadgeOptions>(static options => options.badgeOptions = new(KTRBadge.Location.MiddleCenter, offset: new(50, 54)));
    }).Get<KTRTMPButton>()!;

    static KTRTMPButton AddPlayButton(SceneObject bar)
    {
        var play = bar.AddPressable<KTRTMPButton>(Skin.Play, new(0, 9, 0, 0), 0, static (made, face) =>
        {
            made.TakeSize(PlayWidth, PlayHeight);
            made.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
            face.Write(made.AddIcon(Icons.Play, PlayIcon));
        });
        (play.Rect.AnchorMin, play.Rect.AnchorMax, play.Rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        // Measured from the top of the bar. In portrait the button reaches from 304 - 30 = 274
        // down to 57, so it stands 42 above the flat part.
        play.Rect.AnchoredPosition = new(0, -PlayInset);
        return play;
    }
}
