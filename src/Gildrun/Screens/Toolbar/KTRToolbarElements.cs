using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>The buttons below the table, and the bar on which they stand.</summary>
public sealed class KTRToolbarElements : KTRMultiLayoutElementBase
{
    const float WiggleReach = 12, WiggleDuration = 0.5f;
    const int WiggleTimes = 3;

    readonly KTRTMPButton?[] buttons = new KTRTMPButton?[(int)KTRToolbarButtons.Count];
    readonly Action?[] disabledCallbacks = new Action?[(int)KTRToolbarButtons.Count];
    readonly KTRBadge?[] badges = new KTRBadge?[(int)KTRToolbarButtons.Count];

    /// <summary>Takes the toolbar away and brings it back.</summary>
    public KTRToggleableAnchorContainer toggleContainer = null!;

    /// <summary>The buttons on either side of the large one.</summary>
    public SceneObject leftButtons = null!, rightButtons = null!;
    public KTRImageFlasher playButtonFlasher = null!;

    /// <summary>What an expedition asks for them.</summary>
    public InventoryItemCounter wildcardCounter = null!, undoCounter = null!;

    /// <summary>Below the buttons; it takes no room where there are no banners.</summary>
    public KTRBannerAd bannerAd = null!;

    float bannerHeight;

    KTRHandedness currentHandedness = KTRHandedness.Right;
    bool shouldPlayButtonBeFlashing;

    /// <summary>Null where the toolbar has no such button.</summary>
    public KTRTMPButton? GetToolbarButton(KTRToolbarButtons button) => buttons[(int)button];

    public void SetToolbarButton(KTRToolbarButtons button, KTRTMPButton made) => buttons[(int)button] = made;

    public void SetInteraction(KTRToolbarButtons button, bool interactable)
    {
        if (GetToolbarButton(button) is not { } found) return;

        var answersAlways = disabledCallbacks[(int)button] is not null;
        found.Interactable = interactable || answersAlways;
        found.LooksDisabled = !interactable && answersAlways;
        if (badges[(int)button].OrNull() is { } badge) badge.Object.Active = interactable;
        if (button == KTRToolbarButtons.Play) Flash(shouldPlayButtonBeFlashing && interactable);
    }

    /// <summary>From now on a button that looks disabled answers, too.</summary>
    public void SetDisabledCallback(KTRToolbarButtons button, Action callback)
    {
        disabledCallbacks[(int)button] = callback;
        if (GetToolbarButton(button) is { } found) SetInteraction(button, found.Interactable && !found.LooksDisabled);
    }

    /// <summary>For a click on the button.</summary>
    public void Answer(KTRToolbarButtons button, Action callback)
    {
        if (GetToolbarButton(button)!.LooksDisabled) disabledCallbacks[(int)button]!();
        else callback();
    }

    /// <summary>Calls attention to one of the small buttons, unless it can't be pressed.</summary>
    /// <param name="strength">At 1 the button turns all gold.</param>
    /// <param name="cycle">Seconds from one glow to the next.</param>
    /// <param name="rise">The share of them in which it comes; it goes as fast.</param>
    public void SetGlow(KTRToolbarButtons button, bool glows, float strength = 0.7f, float cycle = 1.5f, float rise = 0.2f)
    {
        var found = GetToolbarButton(button)!;
        var flasher = found.Object.Get<KTRImageFlasher>() ?? found.Object.Add<KTRImageFlasher>(made =>
            (made.graphic, made.flashFullIntensityColor) = (found.Target!, Style.Gold));
        flasher.SetFlashing(glows && found is { Interactable: true, LooksDisabled: false }, strength, cycle, rise);
    }

    public void Wiggle(KTRToolbarButtons button) => GetToolbarButton(button)!.Target!.Rect.Shake(new Vector2(WiggleReach, 0), WiggleTimes, WiggleDuration);

    /// <summary>A button that can't be pressed shows its badge when it can be.</summary>
    public void AttachBadge(KTRToolbarButtons button, string text)
    {
        if (GetToolbarButton(button) is not { } found) return;

        var badge = badges[(int)button] = KTRBadge.Attach(found.Object);
        badge.SetContent(text);
        badge.Object.Active = found.Interactable;
    }

    public void RemoveBadge(KTRToolbarButtons button)
    {
        badges[(int)button].OrNull()?.Object.Destroy();
        badges[(int)button] = null;
    }

    /// <summary>Lasts until it is ended; it rests while the button can't be pressed.</summary>
    public void SetPlayButtonGlow(bool glows)
    {
        shouldPlayButtonBeFlashing = glows;
        Flash(glows && GetToolbarButton(KTRToolbarButtons.Play)!.Interactable);
    }

    /// <summary>Lifts all buttons over the strip for banners, as high as that is now.</summary>
    public void MakeRoomForBanner()
    {
        var rise = new Vector2(0, bannerAd.Height - bannerHeight);
        bannerHeight = bannerAd.Height;
        toggleContainer.Rect.SizeOffset += rise;
        leftButtons.Rect.OffsetMin += rise;
        rightButtons.Rect.OffsetMin += rise;
    }

    /// <summary>Mirrors the order of the buttons.</summary>
    public void HandleHandednessChanged(KTRHandedness handedness)
    {
        if (currentHandedness == handedness) return;

        currentHandedness = handedness;
        var (left, right) = (leftButtons.Children.ToArray(), rightButtons.Children.ToArray());
        Refill(leftButtons, right);
        Refill(rightButtons, left);
    }

    static void Refill(SceneObject side, SceneObject[] mirrored)
    {
        foreach (var button in mirrored.Reverse()) button.SetParent(side, keepWorld: false);
    }

    void Flash(bool flashes) => playButtonFlasher.SetFlashing(flashes, fullIntensityValue: 0.7f, cycleLength: 1.5f, fullIntensityTime: 0.2f);
}
