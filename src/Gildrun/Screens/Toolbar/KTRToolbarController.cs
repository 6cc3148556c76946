using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>The bar below the table. What happens to a button happens to it in all layouts.</summary>
public sealed class KTRToolbarController : KTRMultiLayoutUI<KTRToolbarElements>, KTRIPersistentUI, KTRIHandednessChangedHandler
{
    protected override IReadOnlyList<Template<KTRToolbarElements>> layoutPrefabs => [ToolbarView.Portrait, ToolbarView.Landscape];

    /// <summary>In place of what the button did before.</summary>
    public void SetToolbarButtonCallback(KTRToolbarButtons button, Action callback) => ForEachLayout(toolbar =>
    {
        if (toolbar.GetToolbarButton(button) is not { } found) return;

        found.Clicked.RemoveAll();
        found.Clicked.Add(() => toolbar.Answer(button, callback));
    });

    /// <summary>Lets a button tell why it can't be used now, in place of doing nothing.</summary>
    public void SetToolbarButtonDisabledCallback(KTRToolbarButtons button, Action callback) =>
        ForEachLayout(toolbar => toolbar.SetDisabledCallback(button, callback));

    /// <summary>Of the button that the player sees.</summary>
    public UIRect GetButtonRect(KTRToolbarButtons button) => currentlyDisplayedElement.GetToolbarButton(button)!.Rect;

    public void ShowToolbarButton(KTRToolbarButtons button, bool shouldShow) => ForEachLayout(toolbar =>
    {
        if (toolbar.GetToolbarButton(button) is { } found) found.Object.Active = shouldShow;
    });

    public void SetInteractionWithToolbarButton(KTRToolbarButtons button, bool interactable) =>
        ForEachLayout(toolbar => toolbar.SetInteraction(button, interactable));

    public void SetInteractionWithAllToolbarButtons(bool interactable)
    {
        for (var button = KTRToolbarButtons.Settings; button < KTRToolbarButtons.Count; button++) SetInteractionWithToolbarButton(button, interactable);
    }

    /// <summary>An expedition knows no hints, but wildcards; and its undos have a price.</summary>
    public void SetupToolbarForGame(bool isExpedition)
    {
        ShowToolbarButton(KTRToolbarButtons.Hint, !isExpedition);
        ShowToolbarButton(KTRToolbarButtons.WildCard, isExpedition);
        if (isExpedition) UpdateExpeditionToolbarButtons();
        else ForEachLayout(static toolbar => toolbar.undoCounter.Object.Active = false);
    }

    public void FlashWildCardButton(bool flashes) => ForEachLayout(toolbar => toolbar.SetGlow(KTRToolbarButtons.WildCard, flashes));
    public void StartHintButtonGlow() => ForEachLayout(static toolbar => toolbar.SetGlow(KTRToolbarButtons.Hint, true, strength: 1, cycle: 1, rise: 0.5f));
    public void StopHintButtonGlow() => ForEachLayout(static toolbar => toolbar.SetGlow(KTRToolbarButtons.Hint, false));

    /// <summary>Of the button that leads to the rules.</summary>
    public void StartInfoButtonGlow() => ForEachLayout(static toolbar => toolbar.SetGlow(KTRToolbarButtons.Help, true));
    public void StopInfoButtonGlow() => ForEachLayout(static toolbar => toolbar.SetGlow(KTRToolbarButtons.Help, false));

    public void PlayGoalsButtonWiggleAnimation() => ForEachLayout(static toolbar => toolbar.Wiggle(KTRToolbarButtons.Goals));

    /// <summary>The first levels are played without some of them, and those have no price then.</summary>
    public void UpdateExpeditionToolbarButtons() => ForEachLayout(static toolbar =>
    {
        toolbar.wildcardCounter.Refresh(ExpeditionManager.instance.AreWildcardsEnabled());
        toolbar.undoCounter.Refresh(ExpeditionManager.instance.AreUndosEnabled());
    });

    public void AttachBadge(KTRToolbarButtons button, string text = KTRBadge.DEFAULT_BADGE_TEXT) => ForEachLayout(toolbar => toolbar.AttachBadge(button, text));
    public void RemoveBadge(KTRToolbarButtons button) => ForEachLayout(toolbar => toolbar.RemoveBadge(button));

    public void StartPlayButtonGlow() => ForEachLayout(static toolbar => toolbar.SetPlayButtonGlow(true));
    public void StopPlayButtonGlow() => ForEachLayout(static toolbar => toolbar.SetPlayButtonGlow(false));

    public bool IsToolbarShowing() => currentlyDisplayedElement.toggleContainer.isShowing;

    /// <summary>The callback may run more than once.</summary>
    public void SetToolbarShowing(bool shouldShow, Action? callback = null) =>
        ForEachLayout(toolbar => toolbar.toggleContainer.SetVisibility(shouldShow, animate: true, callback));

    /// <summary>Keeps a strip below the buttons free for banners, or gives it back.</summary>
    public void ShowBannerSpace(bool isShown, KTRInternalBannerAdDefinition? ownBanner = null) => ForEachLayout(toolbar =>
    {
        if (isShown) toolbar.bannerAd.Show(ownBanner);
        else toolbar.bannerAd.Hide();
        toolbar.MakeRoomForBanner();
    });

    public float GetHeight() => currentlyDisplayedElement.toggleContainer.Rect.Size.Y;

    public void HandleHandednessChanged(KTRHandedness handedness) => ForEachLayout(toolbar => toolbar.HandleHandednessChanged(handedness));
}
