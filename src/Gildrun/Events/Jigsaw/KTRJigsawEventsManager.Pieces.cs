using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// Wins bring pieces, and the table tells of them.
public sealed partial class KTRJigsawEventsManager
{
    const int PiecesThatShowInterest = 3;
    const float PartWorthANotice = 0.25f;

    KTRJigsawExtraPiecesPromptController? extraPiecesPrompt;

    /// <summary>What the last win brought, until the next one.</summary>
    public IReadOnlyList<(int Puzzle, int Piece)> piecesPendingNotification { get; private set; } = [];

    protected override Invitation NewEventInvitation => new(KTRAnalyticsKeys.JIGSAW_EVENT_FIRST_PROMPT,
        KTRLocalization.Get(LocKey.KTR.HOLIDAY_EVENTS_BEGIN_PROMPT_HEADER, activeEvent!.eventDefinition!.GetEventName().Get()),
        LocKey.KTR.PUZZLE_EVENTS_PROMPT_STARTED, LocKey.KTR.HOLIDAY_EVENTS_NOT_NOW_BUTTON, "JigsawEventFirstPromptPlayNow", Sounds.jigsawNewEventPromptShown);

    /// <summary>A game is won. When no piece is left, it brings none.</summary>
    public void OnDealComplete()
    {
        piecesPendingNotification = IsPlayingEventDeal() ? activeEvent!.AwardNewPieces(activeEvent.numPiecesToAward) : [];
        // Pieces that will fly are counted when they land.
        if (!ShouldShowJigsawWinningSequence()) KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    public KTRIWinningSequence? GetWinningSequence() =>
        ShouldShowJigsawWinningSequence() ? new EarningsSequence(done => KTRJigsawPieceEarnedController.Make(piecesPendingNotification, done)) : null;

    public void AddToResults(KTRResultsController results)
    {
        // The week may have ended with the celebration.
        if (IsPlayingEventDeal() && piecesPendingNotification.Count > 0 && !IsHidden)
            results.AttachCustomContent(KTRResultsElements.ModularContentSection.Stats, KTRResultsElements.ModularContentPlacement.After, [KTRJigsawResultsDisplay.Any]);
    }

    /// <summary>A deal lies on the table: whoever has many pieces to place is reminded of them.</summary>
    public void AttemptToShowPlayfieldButtonToast()
    {
        if (ShouldShowJigsawToast()) ShowNotice(LocKey.KTR.PUZZLE_EVENTS_PLAY_YOUR_PIECES, ShouldShowJigsawToast, () => Sounds.jigsawPlayfieldButtonToast.Play());
    }

    /// <summary>As many as a win brings, or as are left.</summary>
    public int GetNumExtraPiecesToAward() => activeEvent is { } week ? Math.Min(week.GetTotalNumPiecesLeft(), week.numPiecesToAward) : 0;

    /// <summary>Offers more pieces for a short break.</summary>
    /// <param name="openBoard">Runs when the player has them, or doesn't want any.</param>
    public void ShowExtraPiecesPopup(Action openBoard)
    {
        extraPiecesPrompt = new(openBoard);
        extraPiecesPrompt.Show();
    }

    /// <summary>Shows a short break for more pieces.</summary>
    /// <param name="done">Hears which ones were given.</param>
    public bool AwardExtraPieces(string location, Action<IReadOnlyList<(int Puzzle, int Piece)>> done)
    {
        var count = GetNumExtraPiecesToAward();
        // Another device may have won the last ones meanwhile.
        if (count == 0)
        {
            done([]);
            return true;
        }
        return AwardForBreak(new(location, "puzzle_pieces", count), refused: () => done([]), award: () =>
        {
            var given = activeEvent?.AwardNewPieces(count) ?? [];
            Game.SaveSoon();
            done(given);
        });
    }

    /// <summary>A player who places pieces likes the pictures, whatever they answered before.</summary>
    public void OnPiecePlaced(KTRJigsawEventInstance week)
    {
        Game.SaveSoon();
        if (week.IsEventCompleted()) Report(KTRAnalyticsKeys.JIGSAW_COMPLETED_PASSIVE_EVENT);
        if (ShouldTrackEngagement())
        {
            if (week.GetCurrentPuzzleData().completedPieceList.Count < PiecesThatShowInterest) return;

            eventPopupSuppression.SetDoNotShowEventPromptsChecked(false);
        }
        eventPopupSuppression.ResetEventIgnoredCounter();
    }

    // New players see no events for some days, unless they have found their way to the board.
    bool IsHidden => KTREventsHubManager.instance.AreFeaturesSuppressedByDate() && !hasViewedPuzzleMenu
        || Logic.IsTutorialDeal() && !activeEvent!.ShouldShowPlayfieldButtonDuringFTUE();

    /// <summary>Whether pieces fly into the event's button after this win. A player who doesn't care for them just sees its number grow.</summary>
    bool ShouldShowJigsawWinningSequence() =>
        piecesPendingNotification.Count > 0 && KTRUserSettings.Current.eventsEnabled && IsUserEngagedInEvent() && !IsHidden;

    bool IsUserEngagedInEvent() => activeEvent is { } week
        && (week.engagedWithEventStartedPrompt || week.currentPuzzleIndex > 0 || week.GetCurrentPuzzleData().completedPieceList.Count >= PiecesThatShowInterest);

    bool ShouldShowJigsawToast()
    {
        if (!hasSeenEarnedPieceAnimation || !HasDealToContinue() || !KTREventsHubManager.instance.ShouldShowPlayfieldButton()) return false;

        var week = activeEvent!;
        var (waiting, pieces) = (week.GetNumPiecesNotPlaced(), week.GetCurrentPuzzleData().GetNumberOfPieces());
        return waiting > 0 && (waiting >= PartWorthANotice * pieces || week.GetNumPiecesAwardedForPuzzleIndex(week.currentPuzzleIndex) == pieces);
    }
}
