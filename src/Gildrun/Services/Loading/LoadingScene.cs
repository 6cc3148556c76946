/*
 * Builds the loading screen in code: a cover with logo, four suits and a tip, then the controller
 * that runs the start. Build calls AddCover first, because the controller's parts are attached to
 * the cover and the tip. The pictures are decoded on worker threads and appear once they are
 * ready. AddCover works without the controller, and the second-start screen uses it that way.
 */
using Gildrun.Online;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Services;

/// <summary>What the player sees while the game starts.</summary>
static class LoadingScene
{
    public const string Name = "Loading";

    /// <summary>With "--show": asks new players as earlier versions did.</summary>
    public const string EarlierConsent = "old-consent";

    const float SuitSize = 72;
    const float SuitStep = 132;
    const float SuitsLoop = 1.6f;

    static readonly Color paleSuit = Style.Ivory.WithAlpha(0.25f);
    /// <summary>
    /// Each name serves three times: as the picture's file name, as its object's name and as the
    /// target in the clip. They must stay alike.
    /// </summary>
    static readonly string[] suits = ["spade", "heart", "club", "diamond"];

    public static void Build(SceneObject root)
    {
        var (cover, tip) = AddCover(root);
        root.Add<KTRLoadingScreenController>(controller =>
        {
            // The controller destroys this object at the end, and with it the whole screen.
            controller.sceneRootObject = root;
            controller.fadeTime = 0.15f;
            // The group sits on the cover, so fading it fades the logo, suits and tip together.
            controller.canvasGroup = cover.Add<Group>();
            controller.loadingAnimation = cover.Add<ClipPlayer>(player => player.Add(MakeSuitsClip()));
            controller.userDataRightsConsentHandler = AddConsent(cover);
            controller.consentManagementHandler = root.Add<KTRConsentManagementHandler>();
            controller.loadingScreenTips = tip.Object.Add<KTRTextHintsLoader>(hints => hints.textComponent = tip);
        });
    }

    /// <summary>Lies over all the rest while a new player is asked.</summary>
    static ConsentGate AddConsent(SceneObject cover)
    {
        var consent = SceneObject.ForInterface("Consent", cover);
        consent.Rect.Fill();
        // Stays hidden unless the controller has to ask for consent.
        consent.Active = false;
        var ground = SceneObject.ForInterface("Ground", consent).Add<Picture>();
        return App.Arguments["show"] == EarlierConsent ? consent.Add<KTRUserDataRightsConsentHandler_Legacy>(Furnish) : consent.Add<KTRUserDataRightsConsentHandler>(Furnish);

        // Shared by both kinds of gate, so they get the same group and background.
        void Furnish(ConsentGate gate) => (gate.group, gate.consentPopupBackground) = (consent.Add<Group>(), ground);
    }

    /// <summary>The name of the game on a plain ground, with room for a sentence below it.</summary>
    public static (SceneObject Cover, Label Tip) AddCover(SceneObject root)
    {
        var canvas = SceneObject.ForInterface("Loading screen", root);
        var scaler = canvas.Add<CanvasScaler>();
        // Fits the canvas to the window again after a turn in either direction.
        canvas.Add<KTROrientationChangeEvent>(turned =>
        {
            turned.changedToLandscape.Add(scaler.FitToWindow);
            turned.changedToPortrait.Add(scaler.FitToWindow);
        });
        canvas.Add<Canvas>();
        var cover = SceneObject.ForInterface("Cover", canvas);
        cover.Rect.Fill();
        cover.Add<Picture>(picture => picture.Color = Style.Spruce);

        AddPicture(cover, "Logo", LoadingCoverView.Logo, LoadingCoverView.LogoPlace, LoadingCoverView.LogoSize);
        // Subtracting 1.5 centres the four suits: they stand at -198, -66, 66 and 198.
        for (var i = 0; i < suits.Length; i++)
            AddPicture(cover, suits[i], $"Images/Cards/suits/{suits[i]}", new((i - 1.5f) * SuitStep, -190), new(SuitSize)).Color = paleSuit;
        return (cover, AddTip(cover));
    }

    /// <summary>A gleam of gold runs over the suits.</summary>
    static Clip MakeSuitsClip()
    {
        // The controller plays the clip by this name, so the two must match.
        var clip = new Clip("Anim_loadingScreen_greySuits", SuitsLoop, loops: true);
        for (var i = 0; i < suits.Length; i++)
        {
            // Each suit starts 0.2 s after the one before. The last starts at 0.6 and is pale
            // again at 1.4, before the loop of 1.6 s ends.
            var start = i * 0.2f;
            clip.Tint(suits[i], paleSuit, Style.Gold, new(new CurveKey(start, 0), new(start + 0.25f, 1), new(start + 0.8f, 0)));
        }
        return clip;
    }

    /// <summary>
    /// Returns before the image is there; the caller can already set the colour.
    /// </summary>
    static Picture AddPicture(SceneObject parent, string name, string path, Vector2 place, Vector2 size)
    {
        var holder = SceneObject.ForInterface(name, parent);
        (holder.Rect.AnchoredPosition, holder.Rect.SizeOffset) = (place, size);
        // Disabled until it has a sprite, so that no empty picture is drawn.
        var picture = holder.Add<Picture>(picture => (picture.Enabled, picture.KeepsAspect) = (false, true));
        // What draws pictures takes a moment to get going. The window need not wait for that.
        Task.Run(() =>
        {
            var sprite = new Sprite(Texture.FromSvg(Resources.LoadBytes(path + ".svg")!));
            // The sprite is made on a worker thread, but the component is changed on the main
            // thread.
            MainThread.Post(() => (picture.Sprite, picture.Enabled) = (sprite, true));
        });
        return picture;
    }

    static Label AddTip(SceneObject parent)
    {
        // Anchored to the middle of the bottom edge, so the tip keeps its distance from there
        // whatever the window's height.
        var holder = SceneObject.ForInterface("Tip", parent);
        (holder.Rect.AnchorMin, holder.Rect.AnchorMax) = (new(0.5f, 0), new(0.5f, 0));
        (holder.Rect.AnchoredPosition, holder.Rect.SizeOffset) = (new(0, 250), new(1840, 200));
        return holder.Add<Label>(label => (label.Style, label.Color) = (TextStyle.Default with { Size = 56 }, Style.Ivory));
    }
}
