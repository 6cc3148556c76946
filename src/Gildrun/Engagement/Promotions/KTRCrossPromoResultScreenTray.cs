/*
 * Ties the tray to the life of the results screen. Init connects and prepares it, the shown
 * container gets an opening animation drawn by lot and starts the counting of seen games, and
 * dismissal ends both. The running tweens are kept in one field, so that dismissal, destruction or
 * the player's own hand can stop them.
 */
using Engine.Input;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Engagement;

/// <summary>The tray within the results of a game.</summary>
public sealed class KTRCrossPromoResultScreenTray : KTRCrossPromoTray, KTRResultsController.IModularContent
{
    enum ResultsTrayOpenAnimType { None = 0, Scroll = 1, Bounce = 2 }

    // For 100 openings.
    const int NoneWeight = 0, ScrollWeight = 50;

    const float ScrollTime = 1, ScrollPart = 0.4f;
    const int BounceAnimationButtonCount = 5;
    const float BounceTime = 0.7f, BounceDelay = 0.08f, BounceHeight = 26;

    KTRTweenTracker opening = new([]);

    public KTRLayout layoutType { get; } = new();

    protected override PromotedGames Games => Manager.resultsGames;

    public void Init(KTRResultsController results)
    {
        Connect();
        PrepareToOpen();
    }

    public void ContainerWasShown(KTRResultsController results)
    {
        if (!IsLive) return;

        // Draws from 0 to 99: with these weights 49 still scrolls and 50 bounces, while None needs
        // a weight above 0 to come up.
        var animation = Random.Shared.Next(100) switch
        {
            < NoneWeight => ResultsTrayOpenAnimType.None,
            < NoneWeight + ScrollWeight => ResultsTrayOpenAnimType.Scroll,
            _ => ResultsTrayOpenAnimType.Bounce,
        };
        Manager.ResultsTrayOpenImpression(animation.ToString());
        OnTrayOpen();
        // The scroll tween stops itself through this field, so the field must hold the new tracker
        // before the start.
        opening = new(animation switch
        {
            ResultsTrayOpenAnimType.Scroll => [ScrollThereAndBack()],
            ResultsTrayOpenAnimType.Bounce => Bounce(),
            _ => [],
        });
        opening.StartAllTweens(startNestedTrackers: false);
    }

    public void ContainerWillBeDismissed(KTRResultsController results)
    {
        opening.StopAllTweens();
        OnTrayClose();
    }

    /// <summary>A single game makes way for the next one.</summary>
    public void ContainerWasDismissed(KTRResultsController results)
    {
        // Assigning destroys the old pictures, so it waits until the results are gone.
        if (Manager.resultsScreenTrayEnabled || !Games.HasAny) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, "CongratsCrossPromotionShown");
        Games.AssignAll();
    }

    protected override void OnDestroyed()
    {
        opening.StopAllTweens();
        base.OnDestroyed();
    }

    /// <summary>
    /// Half a sine wave: the position goes from 0 to 0.4 at half time and back to 0.
    /// </summary>
    KTRGenericTweener ScrollThereAndBack() => new(time =>
    {
        // The player has taken it.
        if (Pointer.Button.IsHeld && IsPointerOnTray) opening.StopAllTweens();
        else view.HorizontalPosition = ScrollPart * MathF.Sin(MathF.PI * time);
    }, new(ScrollTime));

    /// <summary>
    /// Each button starts 0.08 seconds after the one before, so the fifth ends after about 1.02
    /// seconds.
    /// </summary>
    IEnumerable<KTRGenericTweener> Bounce() => ActiveButtons.Take(BounceAnimationButtonCount).Select(static (button, i) =>
        new KTRGenericTweener(time => button.image.Rect.AnchoredPosition = new(0, HeightAt(time)), new(BounceTime, i * BounceDelay)));

    // Twice, the second time half as high.
    static float HeightAt(float time) => BounceHeight * MathF.Abs(MathF.Sin(MathF.Tau * time)) * (time < 0.5f ? 1 : 0.5f);
}
