/*
 * Turns changes of the week into sequences that the player can follow. The week is changed first
 * and a flight then shows it, so a sequence can be stopped without losing a piece. Begin replaces
 * the running sequence; Arrive, for a board just shown, and Collect, for a picture taken away,
 * both lead into GoOn. GoOn reads all it needs from the week, so it can be begun again after an
 * interruption.
 */
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Events;

// What the player watches: pieces come out of the box and find their places, and finished pictures leave.
public sealed partial class KTRJigsawScreenController
{
    /// <summary>
    /// A flight beside the board takes 0.4 seconds, so several are in the air at once; to the board
    /// it takes 0.3, so one lands about when the next leaves.
    /// </summary>
    const float FLYING_PUZZLE_TO_HOLDING_DELAY = 0.25f, FlyingToBoardDelay = 0.3f;
    const float PraiseDelay = 1, nextPuzzleUpdateDelay = 0.5f;

    /// <summary>
    /// Chooses the sound in PlayInTurn and goes up with each piece that lands on the board.
    /// </summary>
    int soundPieceCounter;

    /// <summary>The player puts a piece into its place.</summary>
    void OnPiecePressed(int piece)
    {
        if (!TakesInput) return;

        // A picture that comes into sight shows all placed pieces, and this one is still to fly there.
        if (jigsawProgressView.displayingPuzzleIndex != week.currentPuzzleIndex) SelectPuzzle(week.currentPuzzleIndex);
        // The week decides; if it doesn't take the piece, nothing is shown or heard.
        if (!week.PlacePieceByPuzzleIndex(piece)) return;

        (puzzlePieceTapped, Manager.hasJigsawPointerDismissed) = (true, true);
        ShowPointer(false);
        PlayInTurn(Sounds.jigsawPieceTapped);
        FlyToBoard(piece);
        // Steps begin only when the picture is finished or no loose piece is left. Until then none
        // run, so the player can press the next piece while this one still flies.
        if (CanCollect || !week.GetPiecesInHoldingArea().Any()) Begin(GoOn());
    }

    /// <summary>Takes a finished picture into the collection. False when there is none.</summary>
    bool AttemptToCompleteCurrentPuzzle()
    {
        if (!CanCollect) return false;

        if (week.IsEventCompleted()) Manager.Report(KTRAnalyticsKeys.JIGSAW_CLICKED_COMPLETED_PUZZLE_COLLECT);
        // Taken before the reward is handled, as the week may have another current picture
        // afterwards.
        var collected = week.GetCurrentPuzzleAssets();
        week.HandleRewardCollected();
        KTRJigsawEventsManager.HandleRewardCollected();
        Begin(Collect(collected));
        return true;
    }

    void OnAutoPlacementToggleValueChanged(bool isOn)
    {
        // Lets through only a real change, so setting the toggles to the stored value has no
        // further effect.
        if (isOn == Manager.IsAutoPlacementEnabled()) return;

        if (!TakesInput)
        {
            // Puts the toggles of all layouts back to the stored value, which is the opposite of
            // isOn here.
            ForEachLayout(screen => screen.autoPlacementToggle.SetIsOn(!isOn));
            return;
        }
        Manager.SetAutoPlacementEnabled(isOn);
        ForEachLayout(screen => screen.autoPlacementToggle.SetIsOn(isOn));
        if (!isOn) return;

        // The loose pieces belong to the current picture, so it must be on the board before GoOn
        // sends them there.
        SelectPuzzle(week.currentPuzzleIndex);
        ShowPointer(false);
        Begin(GoOn());
    }

    void Begin(IEnumerator<Wait> next)
    {
        // One sequence at a time, or two would move the same pieces. The button follows because it
        // is disabled while steps run.
        StopAllTasks();
        steps = Run(next);
        UpdatePlayButton();
    }

    IEnumerator<Wait> Arrive()
    {
        if (Manager.ShouldShowJigsawFTUE())
        {
            var help = ShowHelp(Sounds.jigsawFTUEShown);
            yield return Wait.Until(() => !help.Exists());
        }
        if (Manager.ShouldShowPuzzleBoxAnimation())
        {
            var box = currentlyDisplayedElement.puzzleBox;
            box.Come();
            yield return Wait.Until(() => !box.IsComing);
        }
        Manager.HandleEventPuzzleViewed();
        // The inner steps are passed on one by one within this task, so stopping it stops them
        // too.
        for (var rest = GoOn(); rest.MoveNext();) yield return rest.Current;
    }

    /// <summary>Leads to what the player does next: a finished picture to collect, or loose pieces.</summary>
    IEnumerator<Wait> GoOn()
    {
        if (Manager.IsAutoPlacementEnabled())
        {
            // Placing takes pieces out of the holding area, so the loop needs a copy. Each is
            // placed just before it flies: if the steps are stopped, the rest are still loose and
            // the next GoOn finds them.
            foreach (var piece in week.GetPiecesInHoldingArea().ToArray())
            {
                week.PlacePieceByPuzzleIndex(piece);
                puzzlePiecesAutoPlacedCounter++;
                FlyToBoard(piece);
                yield return Wait.Seconds(FlyingToBoardDelay);
            }
        }
        yield return Wait.Until(() => !jigsawProgressView.IsFlying);

        // New pieces come out only when no loose one is left. The second wait is for their
        // flights.
        if (!week.GetPiecesInHoldingArea().Any()) TakePiecesOut();
        yield return Wait.Until(() => !jigsawProgressView.IsFlying);

        ForEachLayout(static screen => screen.puzzleBox.SetOpen(false));
        ShowAwardedPieces(week.GetTotalPendingAwardedPieces());
        if (CanCollect)
        {
            yield return Wait.Seconds(PraiseDelay);

            ShowMessage(KTRLocalization.Get(LocKey.KTR.PUZZLE_EVENTS_PUZZLE_COMPLETE), bursts: true);
            jigsawProgressView.PlayPuzzleCompletedEffect();
            Sounds.jigsawPuzzleComplete.Play();
        }
        // Cleared before ShowPointer, which updates the play button: this task still runs here and
        // would keep the button disabled.
        steps = null;
        ShowPointer(Manager.ShouldShowJigsawPointer());
    }

    IEnumerator<Wait> Collect(KTRJigsawPuzzleAssets collected)
    {
        HideMessage();
        jigsawProgressView.DisplayPuzzleForIndex(week.currentPuzzleIndex);
        var isLanded = false;
        // The flight ends through a callback, so a local flag carries its landing to the wait
        // below.
        BadgeFlight.Start(currentlyDisplayedElement.Object, (stage, size) => KTREventHubPuzzleWidget.AddTo(stage, size).Show([collected]),
            isLast: week.IsEventCompleted(), currentlyDisplayedElement.badgeButton, () => isLanded = true);
        yield return Wait.Until(() => isLanded);

        MarkShelf(isNew: true);
        if (week.IsEventCompleted())
        {
            Manager.DismissBoard(showEventsHub: true);
            KTREventsHubManager.instance.ShowEventsRewardCollection();
            Manager.AttemptToShowCloudSavePopup();
            yield break;
        }
        Manager.AttemptToShowCloudSavePopup();
        // The save popup may cover the board, and the next picture waits until it is gone.
        yield return Wait.Until(() => IsOnTop);

        ShowProgress();
        // The picture is already on the board; this brings the toggles and the message in line
        // with it.
        SelectPuzzle(week.currentPuzzleIndex);
        yield return Wait.Seconds(nextPuzzleUpdateDelay);

        for (var rest = GoOn(); rest.MoveNext();) yield return rest.Current;
    }

    void TakePiecesOut()
    {
        var box = currentlyDisplayedElement.puzzleBox;
        var from = AreaOf(box.Rect).Center;
        // Read before pieces are taken out, because LeaveBox counts down from it: with five
        // waiting and three leaving, the box shows 4, 3 and 2.
        var waiting = week.GetTotalPendingAwardedPieces();
        if (week.GetCurrentPuzzleData().pendingAwardedPieces.Count > 0) ForEachLayout(static screen => screen.puzzleBox.SetOpen(true));
        if (Manager.IsAutoPlacementEnabled())
        {
            var pieces = week.PlacePendingPieces();
            puzzlePiecesAutoPlacedCounter += pieces.Length;
            // Each start is 0.3 seconds after the one before, so the third piece leaves at 0.6.
            for (var i = 0; i < pieces.Length; i++) jigsawProgressView.FlyToBoard(pieces[i], from, i * FlyingToBoardDelay, LeaveBox, HandleLanded);
            return;
        }
        soundPieceCounter = 0;
        // These are slots, not pieces; FlyToHoldingArea looks up the piece in each.
        var slots = week.TransferPiecesToHoldingArea();
        for (var i = 0; i < slots.Count; i++) jigsawProgressView.FlyToHoldingArea(slots[i], from, i * FLYING_PUZZLE_TO_HOLDING_DELAY, LeaveBox,
            landed: static () => PlayShuffled(Sounds.pieceEjectedFromPuzzleBoxLands));

        void LeaveBox()
        {
            PlayShuffled(Sounds.pieceEjectedFromPuzzleBox);
            ShowAwardedPieces(--waiting);
            box.Bounce();
        }
    }

    void FlyToBoard(int piece) => jigsawProgressView.FlyToBoard(piece, landed: HandleLanded);

    void HandleLanded()
    {
        ShowProgress();
        // The count is lowered before this runs. With two pieces in the air the first landing sees
        // 1 and the second 0, so only the last one gets the final sound.
        if (week.IsEventCompleted() && jigsawProgressView.FlyingToBoard == 0) Sounds.jigsawPieceVeryLastPiecePlaced.Play();
        else PlayInTurn(Sounds.jigsawPieceTappedLands);
        soundPieceCounter++;
    }

    static void PlayShuffled(KTRAudioHook[] sounds) => KTRAudioManager.instance.PlayNextRandomAudioHook(sounds, reshuffleOnRestart: true);

    void PlayInTurn(KTRAudioHook[] sounds)
    {
        // Starts over after the last sound: with three sounds a counter of 4 plays the one at
        // index 1. An empty list is silent and would otherwise divide by zero.
        if (sounds.Length > 0) sounds[soundPieceCounter % sounds.Length].Play();
    }

    void ShowAwardedPieces(int count) => ForEachLayout(screen => screen.puzzleBox.SetAwardedPiecesNotifications(count));
}
