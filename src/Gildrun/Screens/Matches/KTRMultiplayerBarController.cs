/*
 * Drives the score bar of a match, which exists once per layout, portrait and landscape. Names,
 * avatars and scores are written to every layout through ForEachLayout, so the hidden one is up to
 * date when the screen turns. Particles play only in the layout on display. The bar is placed by
 * the height of the toolbar, after the base class has set up or switched the layouts.
 */
using Gildrun.Online;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>The two players of a match above the toolbar, the player on the left.</summary>
public sealed class KTRMultiplayerBarController : KTRMultiLayoutUI<KTRMultiplayerBarElements>, KTRIPersistentUI
{
    const float BurstLength = 0.8f;

    protected override IReadOnlyList<Template<KTRMultiplayerBarElements>> layoutPrefabs => [MultiplayerBarView.Portrait, MultiplayerBarView.Landscape];

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Place();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Place();
    }

    /// <summary>What it takes from the table, beyond the toolbar.</summary>
    public float GetHeight() => currentlyDisplayedElement.offsetFromTopOfToolbar + currentlyDisplayedElement.barContainer.Rect.Size.Y;

    public void UpdatePlayerNames(string firstName, string secondName) => ForEachLayout(bar =>
        (bar.leftPlayerBar.nameLabel.Text, bar.rightPlayerBar.nameLabel.Text) = (firstName, secondName));

    public void UpdatePlayerAvatars(Sprite? firstAvatar, Sprite? secondAvatar) => ForEachLayout(bar =>
        (bar.leftPlayerBar.playerAvatar.Sprite, bar.rightPlayerBar.playerAvatar.Sprite) = (firstAvatar, secondAvatar));

    /// <summary>
    /// Only the layout on display lets its fill glide; the hidden one takes the new value at once.
    /// Without full animations the plates also keep their height, whoever leads.
    /// </summary>
    public void UpdatePlayerScores(bool animateFill, KTRMultiplayerPlayerScore first, KTRMultiplayerPlayerScore second) => ForEachLayout(bar =>
        bar.UpdateScores(first, second, animateFill && bar.Object.Active, movesBars: KTRMultiplayerManager.ShowAllAnimations()));

    /// <summary>For those who have won.</summary>
    public void FireParticles(bool fireLeft, bool fireRight)
    {
        if (!KTRMultiplayerManager.ShowAllAnimations()) return;

        if (fireLeft) currentlyDisplayedElement.leftPlayerBar.barParticles.Play();
        if (fireRight) currentlyDisplayedElement.rightPlayerBar.barParticles.Play();
    }

    /// <summary>Another player leads now.</summary>
    public void FireCenterParticles()
    {
        if (KTRMultiplayerManager.ShowAllAnimations()) currentlyDisplayedElement.centerParticleAnim.Play(BurstLength, delay: 0);
    }

    public void ToggleMultiplayerBar(bool toolbarShowing) => ForEachLayout(bar => bar.barContainer.SetVisibility(toolbarShowing));

    /// <summary>
    /// With a toolbar 200 high, an offset of 0 puts the strip at 200 and an offset of -64 puts it
    /// at 136, overlapping the toolbar's top.
    /// </summary>
    void Place() => ForEachLayout(static bar =>
        bar.barContainer.Rect.AnchoredPosition = new(0, UIManager.instance.toolBar.GetHeight() + bar.offsetFromTopOfToolbar));
}
