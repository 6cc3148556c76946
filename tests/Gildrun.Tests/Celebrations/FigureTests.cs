/*
 * Tests the dancing figures that wear the cards: how a texture coordinate names a corner of a
 * card, how long dances last, where partners stand, and what becomes of the figures' materials.
 * Play starts an animation without a win and returns the controllers of its figures. ChangeBack
 * picks another card back, which has to show on the figures as long as they are there.
 */
using Gildrun.Celebrations;
using Gildrun.Game;

namespace Gildrun.Tests.Celebrations;

public sealed class FigureTests : IDisposable
{
    readonly GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, 0, 0, 0, 1)]            // the back of a card, upper left
    [InlineData(0.15f, 0, 0, 1, 0)]
    [InlineData(0.05f, 0.1f, 10, 1, 1)]    // the Ace of Spades: cell 41
    [InlineData(0.36f, 0.61f, 61, 1, 0)]   // the King of Hearts, not quite exact: cell 247
    [InlineData(0, 90, 256, 0, 1)]         // beyond the last cell
    public void Texture_coordinates_say_which_corner_of_which_card(float u, float v, int slot, float x, float y)
    {
        // The coordinates count in a grid of 20 by 20 cells, four to a card. For 0.36 and 0.61
        // that is column 7 and row 12, so cell 12 × 20 + 7 = 247, which is slot 61 with remainder
        // 3, the lower right corner.
        var corner = CardCorner.FromCode(new(u, v));
        Assert.Equal(new(slot, new(x, y)), corner);
        // The grid holds 100 slots, so one beyond them has no coordinates to go back to.
        if (slot < 100) Assert.Equal(corner, CardCorner.FromCode(corner.ToCode()));
    }

    [Theory]
    [InlineData("CardDancer", 1)]
    [InlineData("DanceForTwo", 2)]
    public void Figures_wear_what_the_player_chooses_until_they_are_gone(string name, int count)
    {
        var clothes = Play(KTRWinningAnimationsList.Default.Find(name)!).Select(static figure => figure.meshRenderer.Material!).ToArray();
        Assert.Equal(count, clothes.Length);

        ChangeBack(1);
        // The figures must take over the atlas in use after the change.
        Assert.All(clothes, static cloth => Assert.Same(GameManager.instance.cardLoader.atlasTexture, cloth.Texture));

        // The touch ends the animation, and the frame after it lets the figures go. The next
        // change of the back must then no longer reach their materials.
        Logic.OnTouchStarted(default);
        stage.RunFrame();
        ChangeBack(2);
        Assert.All(clothes, static cloth => Assert.True(cloth.IsDestroyed && cloth.Texture != GameManager.instance.cardLoader.atlasTexture));
    }

    [Theory]
    [InlineData(12, 0, 9)]
    [InlineData(12, 4, 4)]
    [InlineData(6, 0, 6)]
    public void A_dance_lasts_as_long_as_it_is_told_to_or_as_its_clip_and_ends_for_both(float clip, float wanted, float lasts)
    {
        var dancer = new Dancer(Ballerina.Template, new Clip("", clip), wanted);
        // With 0 wanted the clip decides: 6 s stay 6, but 12 s become 9. A wanted length of 4 s
        // goes before the clip.
        Assert.Equal(lasts, new KTRWinningAnimationRigged3DModel(dancer).GetDuration());
        // A pair ends with the shorter of its two dances, here 7 s at most.
        Assert.Equal(MathF.Min(lasts, 7), new KTRWinningAnimationMultipleRigged3DModels([dancer, new(Cavalier.Template, new Clip("", 7))], 1).GetDuration());
    }

    [Fact]
    public void Partners_keep_to_their_sides_whichever_way_they_are_turned()
    {
        var places = Play(new("", default)
        {
            animType = KTRWinningAnimationObject.AnimType.MULTIPLE_RIGGED_3D_MODELS, cameraSensorSize = 1,
            dancers = [new(Cavalier.Template, Dances.His, modelYRotation: 180), new(Ballerina.Template, Dances.Hers, modelYRotation: 90)],
        }).Select(static figure => figure.rigged3DModelTransform.Position).ToArray();
        // The dancers are turned by 180 and 90 degrees, yet they must stand as far left as right
        // of the middle.
        Assert.Equal(-places[0].X, places[1].X, 0.001f);
        Assert.InRange(places[1].X, 1, 2);
    }

    KTRWinningAnimationRigged3DModelController[] Play(KTRWinningAnimationObject kind)
    {
        stage.FinishDeal();
        // Ends the game by hand, so that an animation can play without the deal being won.
        Logic.logicState.gameInProgress = false;
        Logic.PlayWinningAnimation(kind);
        stage.RunFor(1);
        // The search begins at the parent of the deck, as the figures are not under the deck
        // itself.
        return [.. GameManager.instance.playfield.deck.Object.Parent!.AllInChildren<KTRWinningAnimationRigged3DModelController>()];
    }

    static void ChangeBack(int number) => Logic.ChangeCardVisuals(Logic.currentCardFace, Logic.playCustomizationOptions.cardBacks[number]);
}
