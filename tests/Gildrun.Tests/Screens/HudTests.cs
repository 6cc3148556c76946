/*
 * Tests what surrounds the table: draw button, toolbar, header, banner, notices, messages and the
 * dark behind windows. A deal is laid out completely before each test begins, and the tests then
 * click buttons and run the stage for as long as the animations need. Parts of the interface have
 * several layouts, so buttons are looked up in the one displayed at that moment. Several tests are
 * about order, such as a view opened while another leaves, or a hint while a notice is up.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class HudTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12"]);

    public HudTests() => stage.FinishDeal();

    static UIManager Hud => UIManager.instance;
    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRTMPButton DrawButton => Hud.drawButton.currentlyDisplayedElement.drawButton;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_draw_button_says_when_it_refills_the_stock_and_rests_when_nothing_is_left_to_draw()
    {
        Assert.Equal(KTRLocalization.Get(LocKey.KTR.DRAW_HINT), DrawButton.label.Text);

        while (!Logic.CanRefreshStock()) Press(DrawButton);
        // The stock is used up here: the button changes its label and tells how many refills are
        // left, before one is spent.
        Assert.Equal((KTRLocalization.Get(LocKey.Game.RECYCLE), "4"), (DrawButton.label.Text, Hud.drawButton.currentlyDisplayedElement.refillsLeft.Text));
        Press(DrawButton);
        stage.RunFor(0.5f);
        Assert.Equal("3", Hud.drawButton.currentlyDisplayedElement.refillsLeft.Text);

        // The limit of 200 ends the test with a failure instead of an endless loop should the
        // button never rest.
        for (var i = 0; i < 200 && DrawButton.Interactable; i++) Press(DrawButton);
        Assert.False(DrawButton.Interactable);
        Assert.False(Logic.CanDrawCard());
    }

    [Fact]
    public void Buttons_of_the_toolbar_rest_while_cards_are_dealt()
    {
        // Makes a move first, then starts the same deal again, so that the clicks below fall into
        // the dealing.
        Press(DrawButton);
        Logic.DealReplay();
        Press(Find(KTRToolbarButtons.Hint));
        Press(Find(KTRToolbarButtons.Undo));
        Assert.False(Logic.hintManager.ShowingHints());

        stage.FinishDeal();
        Press(Find(KTRToolbarButtons.Hint));
        Assert.True(Logic.hintManager.ShowingHints());
    }

    [Theory]
    [InlineData(KTRDealBase.Type.Winning)]
    [InlineData(KTRDealBase.Type.Daily)]
    public void The_header_opens_what_belongs_to_the_deal(KTRDealBase.Type type)
    {
        Assert.False(IsOffered());
        // Deals the same cards in the same layout again, changed only in type, so that the
        // header's button depends on nothing else.
        Logic.DealGame(Deal.CreateWinningDeal(new() { deck = Logic.currDeal!.GetEncodedDealOrder(), layout = Logic.currDeal.layoutId }, type), isReplay: false);
        stage.FinishDeal();
        Assert.True(IsOffered());

        Hud.inGameHeader.currentlyDisplayedElement.dealTypeButton.OnPointerClick(new());
        // A daily deal leads to the calendar of challenges, a winning deal to the leaderboard.
        stage.RunUntil(() => type == KTRDealBase.Type.Daily ? Hud.IsShowingUI<KTRDailyChallengesController>() : Hud.IsShowingUI<KTRLeaderboardController>());
        Logic.DealNewRandomGame();
        Assert.False(IsOffered());

        static bool IsOffered() => Hud.inGameHeader.currentlyDisplayedElement.dealTypeButton.Object.Active;
    }

    [Fact]
    public void What_the_player_does_to_the_table_is_heard_once()
    {
        // Hints that come by themselves could add a sound to those counted below.
        KTRUserSettings.Current.isAutoHintsEnabled = false;
        // The notice of new goals is heard, too, and passes first.
        stage.RunFor(8);
        KTRTMPButton[] buttons = [DrawButton, DrawButton, Find(KTRToolbarButtons.Undo), Find(KTRToolbarButtons.Hint)];
        Assert.All(buttons, button =>
        {
            // Lets the sound of the button before fade out, so that a single playing source
            // belongs to this click.
            stage.RunFor(1);
            button.OnPointerClick(new());
            Assert.Single(KTRAudioManager.instance.Object.Components, static sound => sound is SoundSource { IsPlaying: true });
        });
    }

    [Fact]
    public void Bars_that_are_asked_for_again_while_they_leave_stay()
    {
        Hud.ShowHUD(false);
        // Short enough that the bars are still on their way out. The end of that animation must
        // not switch off what was shown again.
        stage.RunFor(0.1f);
        Hud.ShowHUD(true);
        stage.RunFor(0.5f);
        Assert.True(Hud.toolBar.Object.ActiveInTree && Hud.inGameHeader.Object.ActiveInTree && DrawButton.Object.ActiveInTree);

        // Brings up the hint banner, which has to leave together with the bars.
        Press(Find(KTRToolbarButtons.Hint));
        Hud.ShowHUD(false);
        stage.RunFor(0.5f);
        Assert.False(Hud.hintBanner.Object.ActiveInTree);
        Assert.False(Hud.toolBar.Object.ActiveInTree || Hud.inGameHeader.Object.ActiveInTree || DrawButton.Object.ActiveInTree);
        // The place of the waste is not switched off but faded, so its transparency is read from
        // the colours of the mesh.
        Assert.Equal(0, Logic.playfield.wasteStacks[1].background.Mesh!.Colors![0].A);
    }

    [Fact]
    public void The_play_button_glows_while_no_game_is_in_progress_but_not_behind_a_window()
    {
        // The flasher puts a material on the graphic while it glows, so null means no glow.
        var flasher = Hud.toolBar.currentlyDisplayedElement.playButtonFlasher;
        Assert.Null(flasher.graphic.Material);

        // Set by hand, as the deal is still on the table. The glow has to be started after this.
        Logic.logicState.gameInProgress = false;
        Hud.StartPlayButtonGlow();
        Assert.NotNull(flasher.graphic.Material);

        Hud.ShowPlayMenu();
        stage.RunFor(0.5f);
        Assert.Null(flasher.graphic.Material);

        // Closing the menu without a choice must bring the glow back without another call to start
        // it.
        Hud.DismissPlayMenu();
        stage.RunFor(0.5f);
        Assert.NotNull(flasher.graphic.Material);
    }

    [Fact]
    public void A_notice_gives_way_to_hints_and_waits_until_none_stands_in_its_place()
    {
        Hud.toastManager.EnqueueToast(KTRToastManager.ToastType.DealInfo, new("12", 3));
        // The notice has just begun to appear when the hint is asked for.
        stage.RunFor(0.1f);
        Press(Find(KTRToolbarButtons.Hint));
        Assert.Null(Hud.uiRoot.Object.GetInChildren<KTRToastController>());
        // The hint holds the place, so no further notice may come until the draw below ends it.
        Assert.False(Hud.CanShowToast());

        Press(DrawButton);
        Assert.True(Hud.CanShowToast());
    }

    [Fact]
    public void A_sentence_that_comes_by_itself_waits_until_a_notice_has_left_its_place()
    {
        Hud.toastManager.EnqueueToast(KTRToastManager.ToastType.DealInfo, new("12", 3));
        stage.RunFor(1);
        // Comes while the notice is still up, so the banner has to stay invisible until it has
        // gone.
        GameManager.instance.gameLogic.hintManager.ShowSituationalHintText("Draw a card");
        // The body runs the frame itself, so the banner is checked in each frame that the notice
        // is showing.
        stage.RunWhile(() => Hud.toastManager.IsShowing, () =>
        {
            Assert.Equal(0, Hud.hintBanner.Get<Group>()!.Alpha);
            stage.RunFrame();
        });
        stage.RunFor(0.4f);
        Assert.Equal(1, Hud.hintBanner.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Words_over_the_table_outlast_a_bonus_that_has_none()
    {
        var words = Hud.message.Object.AllInChildren<Label>()[0];
        Hud.message.Show("Row cleared", "+ 500", default);
        stage.RunFor(0.5f);
        // Arrives while the words are still readable. It must neither clear them nor move the
        // message to its own place at 300.
        Hud.message.Show("", "+ 1,000", new(0, 300));
        stage.RunFor(0.5f);
        Assert.Equal(("Row cleared", 1f, 0f), (words.Text, words.Get<Group>()!.Alpha, Hud.message.Rect.AnchoredPosition.Y));

        // By now the words have gone, and the same bonus may take its own place.
        stage.RunFor(2);
        Hud.message.Show("", "+ 1,000", new(0, 300));
        Assert.Equal(300, Hud.message.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Badges_are_seen_in_every_window_but_not_on_buttons_that_rest()
    {
        Hud.toolBar.AttachBadge(KTRToolbarButtons.Hint, "3");
        // A tall window displays another layout with other button objects, and the badge has to be
        // on those as well.
        stage.Host.Resize(800, 1280);
        stage.RunFrame();
        Assert.True(IsBadged());

        Hud.toolBar.SetInteractionWithAllToolbarButtons(false);
        Assert.False(IsBadged());

        // Switching the buttons on again would bring the badge back, so it is removed afterwards
        // to show that it stays away.
        Hud.toolBar.SetInteractionWithAllToolbarButtons(true);
        Hud.toolBar.RemoveBadge(KTRToolbarButtons.Hint);
        Assert.False(IsBadged());

        static bool IsBadged() => Find(KTRToolbarButtons.Hint).Object.GetInChildren<KTRBadge>() is not null;
    }

    [Fact]
    public void The_toolbar_is_mirrored_for_the_left_hand()
    {
        // Compares places from left to right. With the left hand the same three buttons must stand
        // in reverse order.
        Assert.True(PlaceOf(KTRToolbarButtons.Play) < PlaceOf(KTRToolbarButtons.Hint) && PlaceOf(KTRToolbarButtons.Hint) < PlaceOf(KTRToolbarButtons.Undo));

        GameManager.instance.gameSettings.handedness.value = KTRHandedness.Left;
        stage.RunFrame();
        Assert.True(PlaceOf(KTRToolbarButtons.Undo) < PlaceOf(KTRToolbarButtons.Hint) && PlaceOf(KTRToolbarButtons.Hint) < PlaceOf(KTRToolbarButtons.Play));

        static float PlaceOf(KTRToolbarButtons button) => Find(button).Rect.Position.X;
    }

    [Fact]
    public void Whoever_comes_back_by_a_link_is_welcomed_when_no_other_window_is_open()
    {
        var help = Hud.ShowTutorialView(keepOpenUntilEnd: false, startingPage: 0);
        KTRLinkManager.instance.OnDeepLinkReceived("gildrun://launch?welcomeback");
        stage.RunFor(0.5f);
        // The link was received while the help was open, so the welcome is held back until that is
        // dismissed.
        Assert.False(Hud.IsShowingUI<KTRMessageBoxController>());

        help.Dismiss();
        stage.RunFor(0.5f);
        Assert.True(Hud.IsShowingUI<KTRMessageBoxController>());
    }

    [Fact]
    public void The_table_rests_behind_a_view_that_covers_it()
    {
        var cover = SceneObject.ForInterface("Cover", Hud.uiRoot.Object).Add<Cover>();
        Hud.ShowView(cover);
        // Holds at once, without a frame in between: showing and dismissing a covering view
        // switches the table within the call.
        Assert.False(Logic.playfield.Object.Active || Hud.toolBar.Object.Active);

        Hud.DismissView(cover);
        Assert.True(Logic.playfield.Object.Active && Hud.toolBar.Object.Active);
    }

    // A link may lead from a message to a garden, which lies in the world below all views.
    [Fact]
    public void The_dark_behind_a_message_goes_and_comes_with_it()
    {
        // One dimmer serves all messages, so it has to follow the topmost one that can be seen.
        var dimmer = Hud.sharedBackgroundDimmer!;
        Hud.CreateMessageBox().Show();
        stage.RunFor(0.5f);
        var cover = SceneObject.ForInterface("Cover", Hud.uiRoot.Object).Add<Cover>();
        Hud.ShowView(cover);
        Assert.False(dimmer.Object.Active);

        // This message lies above the cover, unlike the first one, and needs the dimmer again.
        Hud.CreateMessageBox().Show();
        stage.RunFor(0.5f);
        Assert.True(dimmer.Object.Active && dimmer.isVisible);
        // The cover is on top now. The first message is still open beneath it, but its dimmer must
        // not show.
        Hud.DismissViewImmediately(Hud.GetTopmostUI()!);
        Assert.False(dimmer.Object.Active);

        // With the cover gone, the first message is visible again and so is the dark behind it.
        Hud.DismissView(cover);
        stage.RunFor(0.5f);
        Assert.True(dimmer.Object.Active && dimmer.isVisible);
    }

    [Fact]
    public void A_button_that_only_looks_disabled_does_another_thing_then()
    {
        var heard = "";
        Hud.toolBar.SetToolbarButtonCallback(KTRToolbarButtons.Goals, () => heard += "goals ");
        Hud.toolBar.SetToolbarButtonDisabledCallback(KTRToolbarButtons.Goals, () => heard += "why ");
        foreach (var isOn in (bool[])[true, false, true])
        {
            // The button stays clickable when off, but then runs the other callback. On, off, on
            // gives "goals why goals ".
            Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.Goals, isOn);
            Press(Find(KTRToolbarButtons.Goals));
        }
        Assert.Equal("goals why goals ", heard);
    }

    [Fact]
    public void Whoever_takes_back_one_move_after_another_is_told_once_that_the_key_can_be_held()
    {
        KTRUserSettings.Current.backButtonUndo = true;
        // Together with the draw below this makes nine moves, just enough for the 3 + 3 + 1 + 2
        // undos.
        for (var i = 0; i < 8; i++) Press(DrawButton);
        Undo(3);
        // A move in between starts the count of undos in a row again, so the next three are not
        // enough.
        Press(DrawButton);
        Undo(3);
        Assert.False(Hud.IsShowingUI<KTRMessageBoxController>());

        // The fourth in a row brings the message. After it was closed, further undos stay without
        // one.
        Undo(1);
        Assert.True(Hud.IsShowingUI<KTRMessageBoxController>());
        Hud.DismissAllViewsImmediately();
        Undo(2);
        Assert.False(Hud.IsShowingUI<KTRMessageBoxController>());

        void Undo(int times)
        {
            for (var i = 0; i < times; i++) Press(Find(KTRToolbarButtons.Undo));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_guide_to_the_toolbar_never_takes_it_away(bool isResized)
    {
        var guide = Hud.InstantiateMultiLayoutUI<KTRToolbarFTUEController>();
        Hud.ShowView(guide);
        stage.RunFor(0.5f);
        Click();
        // This step of the guide hides the toolbar, and leaving the guide now must bring it back.
        Assert.False(Hud.toolBar.IsToolbarShowing());

        // A new window shape ends the guide just as the last click does.
        if (isResized) stage.Host.Resize(800, 1280);
        else Click();
        stage.RunFor(0.5f);
        Assert.True(Hud.toolBar.IsToolbarShowing());
        // The guide has to be destroyed, not merely hidden.
        Assert.False(guide.Exists());

        void Click()
        {
            guide.currentlyDisplayedElement.dimmer.Object.Get<Button>()!.OnPointerClick(new());
            stage.RunFor(0.5f);
        }
    }

    /// <summary>
    /// Gives the button of the layout now displayed, so look it up again after a resize. The
    /// toolbar must have that button.
    /// </summary>
    static KTRTMPButton Find(KTRToolbarButtons button) => Hud.toolBar.currentlyDisplayedElement.GetToolbarButton(button)!;

    void Press(KTRTMPButton button)
    {
        // Clicks like a pointer, then waits until the move or window that follows has settled.
        button.OnPointerClick(new());
        stage.RunFor(0.7f);
    }

    /// <summary>
    /// The least a view needs to count as covering the whole screen. It ignores the back button and
    /// asks for no special presentation.
    /// </summary>
    sealed class Cover : Component, KTRIPresentableUIView, KTRIFullScreenCover
    {
        public bool IsCovering => true;
        public void DoFirstUpdate() { }
        public void DoUpdate(KTRTimeVals timeVals) { }
        public bool HandleBackButtonPressed() => false;
        public KTRPresentationParams? GetPresentationParams() => null;
        public Transform? GetPresentationTarget() => null;
    }
}
