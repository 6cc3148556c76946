/*
 * Plays the winning animations on a staged table and checks that they give the cards back. One
 * test compares the list of kinds with the classes in the assembly, one runs each listed kind
 * through four ways of ending, and one steps a small figure by hand to check its timing. The first
 * two rely on KTRWinningAnimationsList.Default, the last two on the playfield of
 * GameManager.instance.
 */
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Celebrations;

public sealed class WinningAnimationTests : IDisposable
{
    readonly GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>
    /// Read without an instance of the class, thus before a stage exists. Names are passed on, and
    /// the test finds the kind again by name.
    /// </summary>
    public static TheoryData<string> Kinds => [.. KTRWinningAnimationsList.Default.winningAnimationObjects.Select(static kind => kind.name)];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Every_kind_that_was_written_can_be_collected()
    {
        var kinds = KTRWinningAnimationsList.Default.winningAnimationObjects;
        var written = typeof(KTRWinningAnimationBase).Assembly.GetTypes().Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(KTRWinningAnimationBase)));
        // A new class that is missing from the list shows up here. Only the empty animation may be
        // absent.
        Assert.Equal([typeof(KTRWinningAnimationEmpty)], written.Except(kinds.Select(static kind => kind.GetWinningAnimation().GetType())));
        var withoutPicture = kinds.Where(static kind => kind.winningAnimationIcon is null).Select(static kind => kind.name);
        Assert.Empty(withoutPicture);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Whichever_way_it_ends_the_next_deal_finds_all_cards(string name)
    {
        var kind = KTRWinningAnimationsList.Default.Find(name)!;
        stage.FinishDeal();
        // Counted before the first animation, as the measure for the deals that follow.
        var visible = Deck.Count(static card => card.GetVisibility());
        // By itself in time, by a click while the cards come, by one while they perform, by the next deal.
        foreach (var (seconds, isClicked) in (ReadOnlySpan<(float, bool)>)[(5.5f, false), (0.5f, true), (3, true), (4.5f, false)])
        {
            // Nobody has won here, so the game is marked as over by hand before the animation
            // starts.
            Logic.logicState.gameInProgress = false;
            Logic.PlayWinningAnimation(kind);
            stage.RunFor(seconds);
            if (isClicked) Logic.OnTouchStarted(default);
            // Holds for 5.5 seconds and for both clicks. After 4.5 seconds without a click the
            // animation may still be running, and the new deal has to break it off.
            if (seconds > 5 || isClicked) Assert.False(Logic.IsDoingWinningSequence());

            Logic.DealNewRandomGame();
            stage.FinishDeal();
            stage.RunFor(1);
            Assert.All(Deck, static card => Assert.True(IsAtRest(card), $"{card} is left behind"));
            Assert.Equal(visible, Deck.Count(static card => card.GetVisibility()));
            Assert.DoesNotContain(KTRUIManager.instance.uiRoot.Object.Children, static view => view is { Name: "Tap to skip", Active: true });
        }
    }

    [Fact]
    public void A_figure_that_just_fits_into_its_time_limit_leaves_without_haste()
    {
        var table = GameManager.instance.playfield.positioner;
        var figure = new OneSecondFigure { timeLimit = 2 };
        figure.Initialize(GameManager.instance.playfield.deck, table.GetWinningRect(), table.cameraRect, table.cardRect);
        var isOver = false;
        figure.StartSequence(() => isOver = true);
        // Thirty steps of 0.05 make 1.5 seconds: the performance took one, and the exit is half
        // done. Fifteen more reach 2.25, past the limit of 2. An exit cut short to save time would
        // already be over at the first check.
        for (var i = 0; i < 30; i++)
        {
            figure.DoUpdate(new(0.05f, 0.05f));
            stage.RunFrame();
        }
        Assert.False(isOver);
        for (var i = 0; i < 15; i++) figure.DoUpdate(new(0.05f, 0.05f));
        Assert.True(isOver);
    }

    static List<KTRCard> Deck => GameManager.instance.playfield.deck.myCards;

    /// <summary>
    /// Scale and rotation are compared exactly, so a card that is only nearly back counts as left
    /// behind, as does one that still hangs under another parent.
    /// </summary>
    static bool IsAtRest(KTRCard card) =>
        card.Object.Parent == GameManager.instance.playfield.deck.Object && !card.IsMoving()
        && card.Transform.LocalScale == card.GetNormalScale() && card.Transform.LocalRotation == card.GetNormalRotation()
        && GameManager.instance.playfield.positioner.cameraRect.Contains(new(card.Transform.Position.X, card.Transform.Position.Y));

    sealed class OneSecondFigure : KTRWinningAnimationCascade
    {
        public OneSecondFigure() => (beginDuration, performanceDuration, endDuration) = (0, 1, 1);
        protected override void PlaceCards() => AddPlace(cards[0]);
    }
}
