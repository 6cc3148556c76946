using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Other games side by side. Each that the player could see in an opening counts once.</summary>
public abstract class KTRCrossPromoTray : Component
{
    // So much of a game has to be in sight.
    const float SeenPart = 0.75f;

    readonly HashSet<KTRCrossPromoButton> seenCrossPromoButtons = [];

    public KTRCrossPromoButton[] crossPromoButtons = [];
    public ScrollView view = null!;

    protected static KTRCrossPromoManager Manager => KTRCrossPromoManager.instance;

    /// <summary>The places that have a game.</summary>
    protected KTRCrossPromoButton[] ActiveButtons => Array.FindAll(crossPromoButtons, static button => button.Object.Active);

    protected abstract PromotedGames Games { get; }

    protected bool IsPointerOnTray => EventSystem.Current.OrNull()?.Hovered is { } hovered && hovered.IsBelow(Object);

    /// <summary>Counts nothing while the tray is on its way.</summary>
    protected bool IsOpen { get; private set; }

    /// <summary>To be called once all of it is there.</summary>
    protected void Connect()
    {
        view.Scrolled.Add(_ => TriggerImpressionsOnVisibleButtons());
        KTRFrameRateLimiter.ObserveScrollRect(view);
        Manager.CrossPromoAdReady.Subscribe(Refresh);
        Refresh();
    }

    protected override void OnDestroyed() => Manager.OrNull()?.CrossPromoAdReady.Unsubscribe(Refresh);

    protected void PrepareToOpen()
    {
        seenCrossPromoButtons.Clear();
        Manager.OnTrayWillOpen(Games);
        view.HorizontalPosition = 0;
    }

    protected virtual void OnTrayOpen()
    {
        IsOpen = true;
        TriggerImpressionsOnVisibleButtons();
    }

    protected void OnTrayClose() => IsOpen = false;

    protected virtual void Refresh()
    {
        foreach (var button in crossPromoButtons) button.SetupCrossPromoButton();
    }

    void TriggerImpressionsOnVisibleButtons()
    {
        if (!IsOpen) return;

        var games = ActiveButtons;
        var (width, left) = (view.Content.Size.X, view.Content.AnchoredPosition.X);
        for (var i = 0; i < games.Length; i++)
        {
            var place = left + (i + SeenPart) / games.Length * width;
            if (place > 0 && place < view.Rect.Size.X && seenCrossPromoButtons.Add(games[i])) games[i].ImpressionAction();
        }
    }
}
