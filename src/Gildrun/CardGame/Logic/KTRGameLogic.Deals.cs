using Gildrun.Ads;
using Gildrun.Core;

namespace Gildrun.CardGame;

// Where deals come from, and what every new one goes through.
public abstract partial class KTRGameLogic
{
    const int LowestSeed = 0;
    const int SeedLimit = 100_000;

    string pendingDealEntryPoint = "";

    /// <summary>What follows the present deal.</summary>
    public abstract void DealNextGame();
    public abstract void DealNewRandomGame();

    /// <summary>The same deal from its beginning.</summary>
    public virtual void DealReplay()
    {
        if (currDealBase is { } deal) DealGame(deal, isReplay: true);
    }

    /// <summary>Says from where the player starts the next deal; reported with it.</summary>
    public void SetLastKnownEntryPoint(string entryPoint) => pendingDealEntryPoint = entryPoint;

    /// <summary>The one way for every deal. <paramref name="isReplay"/>: the same deal again.</summary>
    public virtual void DealGame(KTRDealBase deal, bool isReplay)
    {
        FinishDealAnimationImmediately();
        KTRSponsoredAdManager.instance.OrNull()?.EvaluateCampaignActivity();
        CancelOutOfMovesCheckTimer();
        if (!deal.IsValidDeal())
        {
            KTRLogger.LogError("Attempting to deal a game with an invalid deal; exiting early.");
            return;
        }
        if (!IsGameInProgress() || logicStateBase.movesMade > 0) KTRAdManager.instance.nativeAds.CountDeal();
        analyticsComparisonDealType = currDealBase?.type ?? analyticsComparisonDealType;
        PrepareGameLogicForNewDeal(deal, isReplay);
        PrepareUIForNewDeal();
        PreparePlayfieldForNewDeal(deal);
        deal.SetDealEntryPoint(pendingDealEntryPoint);
        deal.PrepareForNewDeal(isReplay);
        pendingDealEntryPoint = "";
        ResumeDealAfterAd(deal);
    }

    protected virtual void PrepareGameLogicForNewDeal(KTRDealBase deal, bool isReplay)
    {
        // The deal of a day may be tried again after others.
        CheckForLostGame(isReplay && currDealBase is { } left && left.cardOrderList.SequenceEqual(deal.cardOrderList));
        gameState = State.Dealing;
        logicStateBase.PrepareForNewDeal(deal, isReplay);
        animateDealNextUpdate = false;
    }

    protected abstract void PrepareUIForNewDeal();
    protected virtual void PreparePlayfieldForNewDeal(KTRDealBase deal) => hintManagerBase.ClearHints();

    /// <summary>A seed for a random deal, from the range that the parameters allow.</summary>
    protected static int GetRandomSeedFromAdParams()
    {
        var parameters = KTRAdManager.instance;
        if (!parameters.GetAdParamBool("RandomSeedEnabled", true)) return unchecked((int)KTRDateTime.UtcNow.Ticks);

        var lowest = parameters.GetAdParamInt("RandomSeedMinValue", LowestSeed);
        var limit = parameters.GetAdParamInt("RandomSeedMaxValue", SeedLimit);
        return lowest == limit ? lowest : lowest < limit ? Dice.Next(lowest, limit) : Dice.Next(LowestSeed, SeedLimit);
    }
}
