using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

/// <summary>
/// Runs one card game: deals, moves, undo, the end, and what of it is kept. A game derives its own from it, which knows the rules.
/// </summary>
public abstract partial class KTRGameLogic : Component, KTRIUpdatable, KTRISaveable
{
    public abstract KTRPlayfield playfieldBase { get; }
    public abstract KTRHintManager hintManagerBase { get; }
    protected abstract KTRGameLogicState logicStateBase { get; }
    protected abstract KTRStatistics statisticsBase { get; }

    public KTRDealBase? currDealBase => logicStateBase.currDealBase;

    /// <summary>Seconds played in this deal.</summary>
    public float gameplayTime => logicStateBase.gameplayTimer.time;

    public bool IsGameInProgress() => logicStateBase.gameInProgress;

    /// <summary>The player watches how a deal is won. Nothing of it is counted.</summary>
    public abstract bool IsGameBeingReplayed();

    public virtual void DoFirstUpdate()
    {
        KTRUIManager.instance.DelHandleScreenSizeChanged.Subscribe(HandleScreenSizeChanged);
        playfieldBase.DoFirstUpdate();
        hintManagerBase.DoFirstUpdate();
        KTRAdManager.instance.nativeAds.SetupNativeAd();
    }

    public virtual void DoUpdate(KTRTimeVals timeVals)
    {
        // The very first deal waits until it can be seen.
        if (animateDealNextUpdate && !KTRLoadingScreenController.isLoadingScreenVisible)
        {
            animateDealNextUpdate = false;
            AnimateCardsIntoDealPosition();
        }
        playfieldBase.DoUpdate(timeVals);
        hintManagerBase.DoUpdate(timeVals);
        UpdateGameTimeLabel(false);
        UpdateUndoButton(timeVals);
    }

    /// <summary>The window has another size, or the player another hand.</summary>
    public abstract void HandleScreenSizeChanged();

    protected abstract void UpdateGameTimeLabel(bool forceUpdate);
}
