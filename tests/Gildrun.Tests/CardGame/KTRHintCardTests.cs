/*
 * Makes a hint from the top card of the waste and compares the two: rank, suit, picture and size
 * must agree.
 */
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Tests.CardGame;

public class KTRHintCardTests
{
    [Fact]
    public void A_hint_looks_like_its_card_and_changes_without_it()
    {
        using var stage = new GameStage();
        var card = GameManager.instance.playfield.wasteStacks[0].GetTopCard()!;

        var hint = KTRHintCard.CreateHintCardFromSource(card, new(ShaderProgram.Particle));
        // Colour and visibility are changed on the hint only. The card must still be white and
        // visible afterwards, so the two may not share this state.
        hint.SetVertexColor(Color.Black);
        hint.SetVisibility(false);

        Assert.True(hint.Equals(card.rank, card.suit));
        Assert.Equal(card.cardComponents!.Mesh!.Coordinates, hint.cardComponents!.Mesh!.Coordinates);
        Assert.Equal(card.Transform.LocalScale, hint.Transform.LocalScale);
        Assert.Equal(Color.White, card.GetLeftVertexColor());
        Assert.True(card.GetVisibility());
    }
}
