/*
 * Slides the toolbar's tray in and out and keeps its dots in step with the scroll position. A
 * toggle prepares the games and shows the container; only when that has finished does the tray
 * count as open, which starts the impressions, the watch for taps outside and, once, the scroll by
 * itself. Closing ends the open state at once, but the object stays active until the container is
 * hidden.
 */
using Engine.Input;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

/// <summary>The tray that comes out of the toolbar. The first time it shows by itself that it goes on at the side.</summary>
public sealed class KTRCrossPromoTrayScrolling : KTRCrossPromoTray
{
    // With more games than these there are two dots, and three.
    const int GamesWithoutPips = 5, GamesWithTwoPips = 9;
    const float AutoscrollTime = 1;

    public KTRToggleableAnchorContainer container = null!;
    public Picture[] pips = [];

    KTRGenericTweener? autoscrollTweener;
    bool hasAutoScrolled, hasSentAnalyticsEvent;
    int pipCount;

    protected override PromotedGames Games => Manager.toolbarGames;

    protected override void OnCreated()
    {
        Connect();
        container.SetVisibility(false, animate: false);
        Object.Active = false;
        view.Scrolled.Add(_ => OnScroll());
    }

    /// <summary>Halfway it turns around.</summary>
    public void ToggleCrossPromoTray()
    {
        if (container.isShowing) ForceCrossPromoTrayClosed();
        else
        {
            Object.Active = true;
            PrepareToOpen();
            // The player may have toggled again before this callback comes, so it opens only a
            // tray that is still showing and not yet open.
            container.SetVisibility(true, callback: () =>
            {
                if (container.isShowing && !IsOpen) OnTrayOpen();
            });
        }
    }

    public void ForceCrossPromoTrayClosed()
    {
        if (!container.isShowing) return;

        autoscrollTweener?.Remove();
        OnTrayClose();
        // If the tray was opened again meanwhile, the late callback leaves it active.
        container.SetVisibility(false, callback: () => Object.Active = container.isShowing);
    }

    protected override void OnTrayOpen()
    {
        base.OnTrayOpen();
        hasSentAnalyticsEvent = false;
        Manager.TrayOpenImpression();
        Run(CloseOnTapOutside());
        // Without dots the flag stays false, so the demonstration waits for an opening with more
        // than five games.
        if (hasAutoScrolled || pipCount == 0) return;

        hasAutoScrolled = true;
        autoscrollTweener = new(place => view.HorizontalPosition = place, new(AutoscrollTime, Easing: Easing.QuadOut));
        autoscrollTweener.Start();
    }

    protected override void Refresh()
    {
        base.Refresh();
        // Five games give no dots, six to nine give two, ten give three.
        pipCount = ActiveButtons.Length switch { > GamesWithTwoPips => 3, > GamesWithoutPips => 2, _ => 0 };
        for (var i = 0; i < pips.Length; i++) pips[i].Object.Active = i < pipCount;
        LightPip();
    }

    IEnumerator<Wait> CloseOnTapOutside()
    {
        var hasStartedInTray = false;
        while (IsOpen)
        {
            yield return Wait.Frame;
            // A drag that begins or ends on the tray doesn't close it; press and release must both
            // be outside.
            if (Pointer.Button.WasPressed) hasStartedInTray = IsPointerOnTray;
            if (Pointer.Button.WasReleased && !hasStartedInTray && !IsPointerOnTray) ForceCrossPromoTrayClosed();
        }
    }

    void OnScroll()
    {
        LightPip();
        // Movement without a held pointer, such as the autoscroll, is not the player's and must
        // not be logged.
        if (!Pointer.Button.IsHeld || !IsOpen) return;

        // The player has found out.
        autoscrollTweener?.Remove();
        if (hasSentAnalyticsEvent) return;

        hasSentAnalyticsEvent = true;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "TrayScroll");
    }

    void LightPip()
    {
        // With three dots, position 0.5 lights the second; 1 gives 3, which is clamped to the
        // last, 2. The inner Max keeps the upper bound from falling below 0 when there are no
        // dots, as Clamp would throw.
        var lit = Math.Clamp((int)(view.HorizontalPosition * pipCount), 0, Math.Max(0, pipCount - 1));
        for (var i = 0; i < pips.Length; i++) pips[i].Color = i == lit ? Style.Gold : Style.DisabledPaleInk;
    }
}
