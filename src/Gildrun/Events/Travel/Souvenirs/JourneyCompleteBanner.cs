/*
 * Shows a ribbon text with a burst of leaves when a journey is complete. AddTo builds it unseen,
 * Appear fades and scales it in, and Leave fades it out.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Tells, over the last souvenir, that the journey is done.</summary>
sealed class JourneyCompleteBanner : Component
{
    const float eventCompletedConfettiDelay = 0.25f, eventCompletedTextInDuration = 0.75f, eventCompletedTextOutDuration = 0.2f;
    const float Radius = 260;

    Group group = null!;
    Particles leaves = null!;

    public static JourneyCompleteBanner AddTo(SceneObject parent) => parent.AddElement("Journey complete", static made =>
    {
        made.Add<JourneyCompleteBanner>(banner =>
        {
            (banner.group = made.Add<Group>()).Alpha = 0;
            banner.leaves = made.AddLeaves(static falling =>
            {
                (falling.Burst, falling.Radius) = (60, Radius);
                (falling.StartSize, falling.StartSpeed, falling.Lifetime) = (new(40, 90), new(600, 1700), new(1.4f, 2.4f));
            });
            // Keeps the leaves out of the layout, so that they take no room beside the ribbon.
            banner.leaves.Object.Add<LayoutElement>(static size => size.IsIgnored = true);
            made.AddRibbonText(LocKey.KTR.TRAVEL_SOUVENIR_EVENT_COMPLETED);
        });
    }).Get<JourneyCompleteBanner>()!;

    public void Appear()
    {
        group.FadeTo(1, eventCompletedTextInDuration);
        Transform.LocalScale = new(0, 0, 1);
        Transform.ScaleTo(1, eventCompletedTextInDuration, Easing.BackOut);
        // Sound and leaves come at 0.25 of the 0.75 seconds the ribbon takes to grow, a third of
        // the way in.
        KTRTimerManager.instance.StartCountdownTimer(eventCompletedConfettiDelay, _ =>
        {
            // The timer does not end with the banner, which may be destroyed before it fires.
            if (!this.Exists()) return;

            KTRCoreAudioHooks.instance.travelSouvenirEventCompleted.Play();
            if (!KTRUserSettings.Current.isReducedAnimationsEnabled) leaves.Play();
        });
    }

    /// <summary>
    /// Only fades; the object stays until its owner removes it.
    /// </summary>
    public void Leave() => group.FadeTo(0, eventCompletedTextOutDuration);
}
