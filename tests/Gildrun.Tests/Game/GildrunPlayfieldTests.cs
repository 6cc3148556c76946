/*
 * Checks the table on a running stage: where the places and piles lie in windows of different
 * shapes, what a deal puts on them, which cards pair or are free, and how covered cards and the
 * background change over time. A test starts its own GameStage first and then reaches the table
 * through GameManager.instance, so nothing may be read before the stage exists. Around and OnTable
 * bring card places and interface elements into the same coordinates, so that their rectangles can
 * be compared.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Tests.Game;

public class GildrunPlayfieldTests
{
    [Theory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    [InlineData(640, 480)]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    [InlineData(900, 900)]
    [InlineData(1280, 800, "40,50,0,80")]
    public void Every_layout_fits_between_the_bars_of_every_window(int width, int height, string insets = "0,0,0,0")
    {
        using var stage = new GameStage(width, height, "--insets", insets);
        stage.FinishDeal();
        var table = GameManager.instance.playfield;
        foreach (var hand in Enum.GetValues<KTRHandedness>())
        {
            GameManager.instance.gameSettings.handedness.value = hand;
            foreach (var layout in Enum.GetValues<GildrunPlayfield.Layouts>())
            {
                table.ChangeLayout((int)layout);
                table.positioner.LayoutCardStacks();
                var free = table.positioner.GetPlayfieldRect();
                var places = table.tableaus.Select(tableau => Around(tableau, table)).ToArray();
                var piles = table.wasteStacks.Select(waste => Around(waste, table)).ToArray();
                // The places are measured straight after the layout call, but the draw button gets
                // a frame to follow the new hand before it is measured.
                stage.RunFrame();
                var drawButton = OnTable(UIManager.instance.drawButton.currentlyDisplayedElement.drawButton.Rect);
                Rect[] all = [.. places, .. piles, drawButton];

                // The free area may reach at most 1 below the top of the tool bar, and its bottom
                // must not lie above its own top.
                Assert.InRange(free.Bottom, OnTable(UIManager.instance.toolBar.currentlyDisplayedElement.toggleContainer.Rect).Top - 1, free.Top);
                Assert.All(all, place => Assert.True(free.Contains(place.Min) && free.Contains(place.Max), $"{layout}: {place}"));
                // The button is the last entry of the array, so the slice keeps it from being
                // compared with itself. Places may overlap one another, as cards of a layout do;
                // the checks below concern the piles.
                Assert.DoesNotContain(all[..^1], place => place.Overlaps(drawButton));
                Assert.All(piles, pile => Assert.DoesNotContain(places, place => place.Overlaps(pile)));
                Assert.False(piles[0].Overlaps(piles[1]));
            }
        }
    }

    [Fact]
    public void The_first_picture_in_another_window_shows_the_table_as_it_fits_there()
    {
        using var stage = new GameStage(1280, 800);
        stage.Host.Resize(800, 1280);
        stage.RunFrame();

        // The table's origin is the middle of the window: half of 800 to the left and half of 1280
        // down. One frame after the change must be enough.
        Assert.Equal(new(-400, -640, 800, 1280), GameManager.instance.playfield.positioner.cameraRect);
    }

    [Fact]
    public void Covered_cards_darken_little_by_little_and_leave_nothing_of_that_to_the_next_deal()
    {
        using var stage = new GameStage();
        stage.FinishDeal();
        var table = GameManager.instance.playfield;
        var covered = table.tableaus[0].GetTopCard()!;
        stage.RunFor(0.1f);
        // The limits leave out both ends, the full colour and the final dim one, so a jump to
        // either would fail.
        Assert.InRange(covered.GetLeftVertexColor().B, table.cardHighlightDimColor.B + 0.01f, 0.99f);

        // The same card is looked at through the replay. It must be white again while cards are
        // dealt, although it was half dark when the replay began, and dim fully only after the
        // deal.
        GameManager.instance.gameLogic.DealReplay();
        stage.RunFor(0.2f);
        Assert.Equal(Color.White, covered.GetLeftVertexColor());

        stage.FinishDeal();
        stage.RunFor(0.3f);
        Assert.Equal(table.cardHighlightDimColor, covered.GetLeftVertexColor());
    }

    [Fact]
    public void A_deal_fills_the_layout_the_stock_and_the_first_waste_pile()
    {
        using var stage = new GameStage();
        var table = GameManager.instance.playfield;

        Assert.All(table.tableaus, tableau => Assert.Single(tableau.cards));
        // Of 52 cards 28 lie in the layout and one opens the waste, which leaves 23.
        Assert.Equal(23, table.stock.cards.Count);
        Assert.Single(table.wasteStacks[0].cards);
        // Saved games refer to these numbers.
        KTRCardStack[] piles = [table.stock, .. table.wasteStacks, table.foundation, table.extraCardsStack, table.wildcardStack];
        // The 28 places take 0 to 27. The stock follows with 28, the two wastes with 29 and 30,
        // then foundation, extra cards and wildcards, so a pile put in between would shift the
        // later ones.
        Assert.Equal([28, 29, 30, 31, 32, 33], piles.Select(pile => pile.stackIndex));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], table.tableauRows.Select(row => row.Length));
        Assert.Equal(7, table.tableaus.Count(tableau => tableau.IsUncovered()));
        for (var group = 0; group < 3; group++)
        {
            // Cards 28 to 51 of the extra stack form three groups of eight, 36 to 43 being the
            // second. Eight different ranks in a set of eight cards means that no rank repeats
            // within a group.
            var ranks = table.extraCardsStack.cards.Skip(28 + group * 8).Take(8).Select(card => card.rank).ToHashSet();
            Assert.Equal(8, ranks.Count);
            Assert.DoesNotContain(KTRCard.Rank.King, ranks);
        }
    }

    [Fact]
    public void The_stock_looks_like_four_cards_and_takes_touches_no_further()
    {
        using var stage = new GameStage();
        stage.FinishDeal();
        var table = GameManager.instance.playfield;

        Assert.Equal(4, table.stock.cards.Count(card => card.GetVisibility()));
        Assert.Single(table.stock.cards, card => card.shadowComponents!.Enabled);
        // Three offsets between four visible cards make up the width; the other 19 cards of the
        // stock add nothing to it.
        Assert.Equal(table.positioner.cardRect.Width + 3 * table.stock.cardXOffset, table.stock.GetHitRect().Width, 0.01f);
    }

    /// <summary>
    /// A pair makes 13, as 1 + 12 or 6 + 7 do, while 6 + 6 is 12. Here 0 stands for a wildcard,
    /// which pairs with a Queen but neither with a King nor with a wildcard.
    /// </summary>
    [Theory]
    [InlineData(1, 12, true)]
    [InlineData(6, 7, true)]
    [InlineData(6, 6, false)]
    [InlineData(13, 0, false)]
    [InlineData(0, 12, true)]
    [InlineData(0, 0, false)]
    public void Cards_pair_by_their_sum_and_wildcards_with_all_but_kings(int a, int b, bool isPair)
    {
        using var stage = new GameStage();
        var table = GameManager.instance.playfield;

        // Both orders are asked, since either card may be the one that is moved onto the other.
        Assert.Equal(isPair, GildrunMatchCardStack.CardsMakeGildrunMatch(Card(a), Card(b)));
        Assert.Equal(isPair, GildrunMatchCardStack.CardsMakeGildrunMatch(Card(b), Card(a)));

        KTRCard Card(int rank) => rank == 0 ? table.wildcards[0] : table.deck.GetCard((KTRCard.Rank)rank, KTRCard.Suit.Clubs)!;
    }

    // Of the three lowest rows of the layout: a Six below two places, of which one holds a Seven.
    [Theory]
    [InlineData(false, 0, false)]
    [InlineData(true, 0, true)]
    [InlineData(true, 1, false)]
    public void The_house_rule_frees_a_card_under_its_own_partner(bool isOn, int cardsBeside, bool isFree)
    {
        using var stage = new GameStage();
        GameManager.instance.gameSettings.houseRulesCoveredCards = isOn;
        var table = GameManager.instance.playfield;
        // Dealt cards must go first, or those on the covering places would decide the outcome
        // instead of the ones put there.
        table.ClearAllStacks();
        // Places count row by row: 1 + 2 + 3 + 4 + 5 come before this one, so it is the first in
        // the row of six and lies under two places of the lowest row.
        var lower = table.tableaus[15];
        Put(lower, KTRCard.Rank.Six);
        Put(lower.stacksCoveringMe[0], KTRCard.Rank.Seven);
        if (cardsBeside > 0) Put(lower.stacksCoveringMe[1], KTRCard.Rank.Two);

        Assert.Equal(isFree, lower.CanRemove(lower.GetTopCard()!));
        // The Seven covers the Six in all three cases, so without the house rule the Six is never
        // free.
        Assert.False(lower.CanRemoveWithoutHouseRules(lower.GetTopCard()!));

        void Put(TableauCardStack place, KTRCard.Rank rank) => place.AddAlways(table.deck.GetCard(rank, KTRCard.Suit.Clubs));
    }

    /// <summary>
    /// Gives the room of a single card at the stack's position, so cards fanned out from there are
    /// not measured.
    /// </summary>
    static Rect Around(KTRCardStack stack, GildrunPlayfield table) =>
        table.positioner.cardRect.Moved(new(stack.Transform.Position.X, stack.Transform.Position.Y));

    [Fact]
    public void The_old_background_fades_in_front_of_the_new_one_and_behind_everything_else()
    {
        using var stage = new GameStage();
        var table = GameManager.instance.playfield;
        var options = new GildrunCustomizationOptions();
        // The first frames lay the table out for the window, which ends a fade.
        stage.RunFor(0.2f);
        // The transition puts another object into table.background, so the old one has to be kept
        // here to be watched.
        var old = table.background;
        var place = old.Transform.Position;

        table.TransitionBackground(options.backgrounds[0], options.backgrounds[1], 1);
        stage.RunFor(0.5f);
        Assert.Equal(place, table.background.Transform.Position);
        Assert.Equal(place.Z - 1, old.Transform.Position.Z);
        // Half of a fade that lasts 1 has passed, so the opacity should be near 0.5; the wide
        // limits allow for the length of frames.
        Assert.InRange(old.Get<MeshRenderer>()!.OwnMaterial.Color.A, 0.3f, 0.7f);

        stage.RunFor(1);
        Assert.False(old.Exists());
        // Only the old background may go at the end of the fade. Were its texture or layer
        // handling to touch the new one, the table would lose its picture.
        Assert.True(table.background.Get<MeshRenderer>()!.OwnMaterial.Texture.Exists());
        Assert.Equal(table.Object.Layer, table.background.Object.Layer);
    }

    static Rect OnTable(UIRect element) => element.GetWorldSpaceRectRelativeToCamera(UIManager.instance.uiCamera, GameManager.instance.gameCamera);
}
