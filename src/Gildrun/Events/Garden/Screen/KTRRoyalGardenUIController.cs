/*
 * Shows the interface around the garden in a landscape and a portrait layout, and sends nearly
 * every change to both through ForEachLayout, so that the one out of sight is right when the
 * window turns. KTRRoyalGardenScreen calls Configure before it shows the view, then asks for
 * updates as flowers are found and gardens finished. Clicks take the way back: the handlers here
 * only pass them to the screen, which decides whether they count. Flights to the shelf are the
 * exception, as they run in the displayed layout alone.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Events.KTRRoyalGardenScreenAnimationParameters;

namespace Gildrun.Events;

/// <summary>Shows around the garden what is found, what is left to find, and where to go from here.</summary>
public sealed class KTRRoyalGardenUIController : BoardUI<KTRRoyalGardenScreenHeaderElements>
{
    const float FadeTime = 0.2f;

    KTRRoyalGardenScreen screen = null!;

    protected override IReadOnlyList<Template<KTRRoyalGardenScreenHeaderElements>> layoutPrefabs => [GardenHeaderView.Landscape, GardenHeaderView.Portrait];

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    KTRRoyalGardenEventInstance Week => screen.week;

    public void Configure(KTRRoyalGardenScreen owner)
    {
        // Has to come first: Week reads the event through screen, and both the call below and the
        // two syncs need it.
        screen = owner;
        Configure(Week, Week.eventDefinition!.finishedBadgeSprite, screen.screenCamera, screen.foregroundCamera);
        SyncBoardPieceProgressViews();
        SyncRewardViews();
    }

    /// <summary>Fits the bands and columns to the room that the garden leaves.</summary>
    /// <param name="signHeight">Where the sign stands. Words over a finished garden take its place.</param>
    public void UpdateLayout(KTRRoyalGardenScreenLayoutValues values, float signHeight) => ForEachLayout(header =>
    {
        header.Fit(values);
        header.message.Rect.AnchoredPosition = new(0, signHeight);
    });

    /// <summary>Only flowers of the garden that is being watered are still to be found.</summary>
    public void SyncBoardPieceProgressViews()
    {
        var garden = Week.gardenGameData;
        // The order of the kinds gives each its place: place i shows kinds[i]. With three kinds
        // and four places, the last one is hidden and skipped, since kinds[3] does not exist.
        var kinds = garden.GetAllGamePieceShapeIndicesForCurrentBoard().ToArray();
        ForEachLayout(header =>
        {
            for (var i = 0; i < header.boardPieceProgressViews.Length; i++)
            {
                var view = header.boardPieceProgressViews[i];
                view.Object.Active = i < kinds.Length;
                if (i >= kinds.Length) continue;

                var flowers = garden.GetAllGamePiecesForShapeIndex(kinds[i]).ToArray();
                // Counts flowers, not cells: a flower that is only partly uncovered adds nothing
                // yet. Two whole ones among three give 2 of 3.
                view.SyncState(GildrunGardens.Definition.shapes[kinds[i]].progressViewSprite, flowers.Count(garden.IsPieceFullyRevealed), flowers.Length);
            }
        });
    }

    public void PlayProgressViewFullyRevealedTween(int shapeIndex)
    {
        // Looks the kind up in the same sequence that SyncBoardPieceProgressViews uses, so the
        // tween plays on the view that shows it. The kind must belong to the garden being watered.
        var place = Week.gardenGameData.GetAllGamePieceShapeIndicesForCurrentBoard().ToList().IndexOf(shapeIndex);
        ForEachLayout(header => header.boardPieceProgressViews[place].PlayFullyRevealedTween());
    }

    public void ShowProgressViews(bool areShown) => ForEachLayout(header => header.boardPieceProgressViewsCanvasGroup.FadeTo(areShown ? 1 : 0, FadeTime));

    /// <summary>Shows which gardens are in bloom, and whether there is something new on the shelf.</summary>
    public void SyncRewardViews()
    {
        var (flower, current) = (Week.eventDefinition!.plantSprite, Week.currentTierIndex);
        ForEachLayout(header =>
        {
            // Pots are numbered from 1, gardens from 0. When the current index is 1, pot 0 is in
            // bloom, pot 1 is the one being worked for, and pot 2 still waits.
            for (var i = 0; i < header.rewardFlowerPots.Length; i++) header.rewardFlowerPots[i].Show(flower, i + 1, i < current, i == current);
        });
        MarkShelf(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
    }

    public void GrowFlowerForGardenIndex(int tier)
    {
        // Takes the index of a garden, from 0. The sound stays outside the loop, or it would play
        // once for each layout.
        ForEachLayout(header => header.rewardFlowerPots[tier].Grow());
        Sounds.royalGardenNewChestHighlighted.Play();
    }

    public void SetHeaderButtonsEnabled(bool areEnabled) => ForEachLayout(header =>
    {
        // Flowers and pots are not among these buttons. A click on a flower still reaches the
        // screen, where TryShowTooltipForTouchInput turns it away while input is blocked.
        foreach (var button in (ReadOnlySpan<Button>)[header.settingsButton, header.infoButton, header.badgeButton, header.exitButton, header.playButton])
            button.Interactable = areEnabled;
    });

    /// <summary>Takes the news of a finished garden to the shelf.</summary>
    public void AnimateSparkleToBadge(int tier, Action done)
    {
        // Kept for the whole flight, so that start, end and hiding concern the same layout even if
        // another is displayed meanwhile.
        var header = currentlyDisplayedElement;
        var sparkle = header.sparkleEffects.Transform;
        sparkle.Object.Active = true;
        sparkle.Position = header.rewardFlowerPots[tier].Transform.Position;
        Sounds.royalGardenSparklesAppear.Play();
        // The shelf's button has another parent than the sparkle, so its place is translated into
        // the coordinates in which the sparkle moves.
        var shelf = sparkle.Parent!.ToLocal(header.badgeButton.Transform.Position);
        sparkle.MoveTo(shelf, sparkleMovementDuration, Easing.QuadInOut, sparkleMovementIntroDelay, then: () =>
        {
            Sounds.royalGardenSparklesLand.Play();
            // The garden may have been closed during the flight; its objects must not be touched
            // then.
            if (!this.Exists()) return;

            sparkle.Object.Active = false;
            MarkShelf(true);
        });
        // Runs beside the movement and ends sparkleMovementFinishedDelay after the landing. It
        // does not ask whether the view still exists, so done may be called after the garden has
        // closed.
        KTRTimerManager.instance.StartCountdownTimer(sparkleMovementIntroDelay + sparkleMovementDuration + sparkleMovementFinishedDelay, _ => done());
    }

    /// <summary>The last garden of the week is finished.</summary>
    public void ShowFinalFlowerEarnedAnimation(Action done) =>
        BadgeFlight.Start(currentlyDisplayedElement.Object, Week, currentlyDisplayedElement.badgeButton, done);

    public void ShowTooltip(string text, Vector2 tip) => ForEachLayout(header => header.tooltip.Show(text, tip));

    /// <summary>False when there was none.</summary>
    public bool DismissTooltip()
    {
        // The displayed layout can answer for both, because the tooltip is shown and dismissed in
        // all of them together. False lets the back button go on to its usual work.
        if (!currentlyDisplayedElement.tooltip.isShown) return false;

        ForEachLayout(static header => header.tooltip.Dismiss());
        return true;
    }

    public void SetDark(bool isDark) => ForEachLayout(header => header.ftueDimmer.FadeTo(isDark ? Style.Dim.A : 0, FadeTime));

    public override void ViewWillBeDismissed()
    {
        base.ViewWillBeDismissed();
        // Whoever dismisses the view leaves the garden.
        KTRRoyalGardenEventsManager.instance.HandleGardenViewDismissed();
    }

    /// <summary>Closes the bubble, or leaves as the exit button does.</summary>
    public override bool HandleBackButtonPressed() => DismissTooltip() || base.HandleBackButtonPressed();

    protected override void OnExitButtonPressed() => screen.OnExitButtonPressed();
    protected override void OnPlayButtonPressed() => screen.OnPlayButtonPressed();
    protected override void OnBadgeButtonPressed() => screen.OnBadgeButtonPressed();
    protected override void OnInfoButtonPressed() => screen.ShowInfoScreen();
    protected override void OnSettingsButtonPressed() => screen.OnSettingButtonPressed();

    protected override void Connect(KTRRoyalGardenScreenHeaderElements header)
    {
        base.Connect(header);
        // What to say is chosen at the click, not here, so it follows areAllFound as flowers are
        // found. Screen, too, is read only then.
        foreach (var view in header.boardPieceProgressViews)
            view.progressViewButton.Clicked.Add(() => screen.TryShowTooltipForTouchInput(
                view.areAllFound ? LocKey.KTR.ROYAL_GARDEN_TOOLTIP_FLOWER_TAPPED : LocKey.KTR.ROYAL_GARDEN_TOOLTIP_SEED_PACKET_TAPPED));
        for (var i = 0; i < header.rewardFlowerPots.Length; i++)
        {
            // Each handler needs its own copy: the loop's variable is shared, and with three pots
            // every click would ask for garden 3.
            var tier = i;
            header.rewardFlowerPots[i].flowerPotButton.Clicked.Add(() => screen.TryShowGardenAtIndex(tier));
        }
    }
}
