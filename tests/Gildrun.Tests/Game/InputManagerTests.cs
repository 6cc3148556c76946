/*
 * Plays through the pointer, with events sent to the host, to see that touches do what was meant
 * even while cards fly. Send passes the events on and runs a few frames, so a test can stop
 * between press and release and look at the state. MoveTo aims at a card, and Tap and Drag combine
 * the two. One test plays a whole winnable deal in several manners of touching; the others hold or
 * drop single cards at awkward moments.
 */
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public sealed class InputManagerTests : IDisposable
{
    readonly GameStage stage = new();

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    public enum Hand { Drags, TapsOnce, TapsTwice, TapsBothCards }

    [Theory]
    [InlineData(Hand.Drags, 0)]
    [InlineData(Hand.TapsOnce, 0)]
    [InlineData(Hand.TapsTwice, 0.1f)]
    [InlineData(Hand.TapsTwice, 0.35f)]
    [InlineData(Hand.TapsBothCards, 0.1f)]
    [InlineData(Hand.TapsBothCards, 0.5f)]
    public void A_deal_is_won_with_the_moves_that_were_meant(Hand hand, float untilSecondTap)
    {
        var line = stage.DealWinnable(GildrunPlayfield.Layouts.Gildrun);
        var hasDrawn = true;
        foreach (var step in line)
        {
            // Cards still fly when the next tap comes. Only what has just come in sight on a pile, and was not drawn, must be looked at.
            stage.RunFor(hasDrawn || !IsOnPile(step.First) && !IsOnPile(step.Second) ? 0.15f : 0.6f);
            // A card of this step may still be on its way from the first pile to the second, where
            // it can not be taken yet.
            stage.RunWhile(() => IsMakingRoom(step.First) || IsMakingRoom(step.Second));
            hasDrawn = step.First is null;
            if (step.First is not { } first)
            {
                // Must be asked before the button is pressed, which changes the answer. Turning
                // the pile over takes longer than a draw, hence the extra wait.
                var beginsAnew = !Logic.CanDrawCard();
                Logic.OnMoveStockButtonPressed();
                if (beginsAnew) stage.RunFor(1);
                continue;
            }
            var (card, partner) = (Find(first), step.Second is { } second ? Find(second) : null);
            // A tapped card chooses its partner; where that is another one than wanted, it must be dragged.
            if (partner is not null && Logic.FindBestMatchForCard(card) != partner) (card, partner) = (partner, card);
            // By now both cards have been tried as the tapped one. If a Six would choose another
            // Seven, its own Seven is tapped, provided that it chooses this Six; if neither
            // chooses the other, dragging is left.
            if (partner is not null && (hand == Hand.Drags || Logic.FindBestMatchForCard(card) != partner))
            {
                Drag(card, partner);
                continue;
            }
            // Taken before the first tap, because the card flies off afterwards and the second tap
            // is meant for the spot it has left.
            var secondPlace = MoveTo(hand == Hand.TapsBothCards && partner is not null ? partner : card);
            // A pair of the two piles is only made on a second tap, so it needs one more here.
            if (card.myStack is WasteCardStack && partner?.myStack is WasteCardStack) Tap(card);
            Tap(card);
            if (untilSecondTap == 0) continue;

            // The step itself is counted by now, so a second tap that made any move would raise
            // the number.
            var moves = Logic.logicState.movesMade;
            stage.RunFor(untilSecondTap);
            Send(secondPlace, HostEvent.Press, HostEvent.Release);
            // What the solution wants next may lie there, too.
            Assert.Equal(moves, Logic.logicState.movesMade);
        }
        stage.RunFor(2);
        // Draws are steps of the solution and count as moves too, so equal numbers mean that no
        // touch was lost and none did more than it should.
        Assert.Equal((1, line.Length), (Logic.stats.numGamesEverWon, Logic.logicState.movesMade));
    }

    [Fact]
    public void A_card_can_be_taken_on_its_way_to_the_first_pile_but_not_to_the_second()
    {
        stage.FinishDeal();
        // Remembered before the draw, which sends this card to the second pile and a new one to
        // the first. Both are still flying when they are pressed.
        var makesRoom = Logic.playfield.wasteStacks[0].GetTopCard()!;
        Logic.OnMoveStockButtonPressed();
        Send(MoveTo(makesRoom), HostEvent.Press);
        Assert.False(KTRTouchInputManager.instance.IsTouchingCardGroup());
        Send(HostEvent.Release);
        Send(MoveTo(Logic.playfield.wasteStacks[0].GetTopCard()!), HostEvent.Press);
        Assert.True(KTRTouchInputManager.instance.IsTouchingCardGroup());
    }

    [Fact]
    public void A_card_without_a_partner_under_it_goes_back()
    {
        stage.FinishDeal();
        // Both places are in the lowest row, which begins at 21, and 8 + 9 is 17, so the drop
        // makes no pair.
        var (eight, nine) = (Logic.playfield.tableaus[22].GetTopCard()!, Logic.playfield.tableaus[24].GetTopCard()!);
        Drag(eight, onto: nine);
        AssertUntouched(eight);

        // The window changes while the card is held.
        Send(MoveTo(eight), HostEvent.Press, MoveTo(nine));
        // The change alone must send the card home, which is checked before the release; the
        // release must then find nothing to drop.
        stage.Host.Resize(800, 1280);
        AssertUntouched(eight);
        Send(HostEvent.Release);
        AssertUntouched(eight);

        // Another program takes the focus, and hears of the release.
        Send(MoveTo(eight), HostEvent.Press, MoveTo(nine), new(HostEventKind.Unfocused), MoveTo(eight), MoveTo(nine));
        AssertUntouched(eight);
    }

    [Fact]
    public void A_card_that_waits_for_its_partner_to_leave_can_not_be_held_back()
    {
        stage.FinishDeal();
        var card = Logic.hintManager.GetUsefulMovesList()[0].Card!;
        var partner = Logic.FindBestMatchForCard(card)!;
        Tap(card);
        // Pulls the partner away to the top of the layout while the tapped card is on its way. The
        // pair must leave all the same.
        Send(MoveTo(partner), HostEvent.Press, MoveTo(Logic.playfield.tableaus[0].GetTopCard()!));
        stage.RunFor(0.6f);
        Send(HostEvent.Release);
        stage.RunFor(1);
        Assert.False(partner.GetVisibility());
    }

    /// <summary>
    /// Half a second lets the card fly home. Usable only as long as the test has made no move,
    /// since the count must be 0.
    /// </summary>
    void AssertUntouched(KTRCard card)
    {
        stage.RunFor(0.5f);
        Assert.Equal(card.myStack!.GetPositionForCard(card), card.Transform.LocalPosition);
        Assert.Equal(0, Logic.logicState.movesMade);
    }

    /// <summary>
    /// A draw has no card and gives false. The var pattern always matches and only gives the card a
    /// name.
    /// </summary>
    static bool IsMakingRoom(int? dealtCard) =>
        dealtCard is { } dealt && Find(dealt) is var card && card.myStack == Logic.playfield.wasteStacks[1] && card.IsMoving();

    static bool IsOnPile(int? dealtCard) => dealtCard is { } dealt && Find(dealt).myStack is WasteCardStack;

    static KTRCard Find(int dealtCard) => Logic.currDeal!.GetCard(dealtCard)!;

    void Tap(KTRCard card) => Send(MoveTo(card), HostEvent.Press, HostEvent.Release);
    void Drag(KTRCard card, KTRCard onto) => Send(MoveTo(card), HostEvent.Press, MoveTo(onto), HostEvent.Release);

    void Send(params ReadOnlySpan<HostEvent> events)
    {
        stage.Host.Send(events);
        for (var i = 0; i < 4; i++) stage.RunFrame(0.01f);
    }

    /// <summary>
    /// Aims at where the card will come to rest, not where it is now, so a flying card is touched
    /// at its goal.
    /// </summary>
    static HostEvent MoveTo(KTRCard card)
    {
        var place = GameManager.instance.gameCamera.WorldToScreen(card.GetLocalPositionAfterAnimationCompletes());
        return HostEvent.Move(place.X, place.Y);
    }
}
