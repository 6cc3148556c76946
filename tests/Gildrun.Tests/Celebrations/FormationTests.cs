/*
 * Turns short SVG drawings and lines of model text into card places and compares card, position,
 * rotation and scale with values worked out by hand. Drawings pass through Read, which wraps them
 * in an SVG document, while model text goes straight to its parser. Both look their cards up in
 * the playfield deck of GameManager.instance, so the stage field has to live for as long as a case
 * runs.
 */
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Game;
using static Gildrun.CardGame.KTRCard;

namespace Gildrun.Tests.Celebrations;

public sealed class FormationTests : IDisposable
{
    /// <summary>
    /// The size that counts as scale 1. An image 43 wide therefore gives 43 / 86 = 0.5.
    /// </summary>
    static readonly Rect card = new(0, 0, 86, 128);

    readonly GameStage stage = new(320, 200);

    static KTRDeck Deck => GameManager.instance.playfield.deck;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("", "", false, 21.5f, -32, 0, 0.5f)]
    [InlineData("x='10' width='86' height='128'", "", false, 53, -64, 0, 1)]
    [InlineData("x='10' width='86' height='128'", "", true, 63, -64, 0, 1)]
    [InlineData("", "translate(10,20) rotate(90)", false, -22, -41.5f, 270, 0.5f)]   // what stands last comes first
    [InlineData("", "rotate(30 21.5 32)", false, 21.5f, -32, 330, 0.5f)]
    [InlineData("", "matrix(0 1 -1 0 .5 1e1)", false, -31.5f, -31.5f, 270, 0.5f)]
    [InlineData("", "matrix(1 0 0 1 5) spin(3)", false, 21.5f, -32, 0, 0.5f)]        // not enough numbers, and no such function
    [InlineData("", "scale(2 4)", false, 43, -128, 0, 1)]                            // cards keep their shape
    public void Drawings_run_down_and_cards_run_up(string attributes, string transform, bool isLegacy, float x, float y, float angle, float scale)
    {
        // Half a card, with its centre at (21.5, 32). Under translate(10,20) rotate(90) the centre
        // first turns to (-32, 21.5) and then moves to (-22, 41.5). Turning y upwards gives -41.5,
        // and makes the quarter turn 270 degrees.
        if (attributes == "") attributes = "width='43' height='64'";
        var place = Assert.Single(Read($"<image {attributes} transform='{transform}' xlink:href='2x/l12s@2x.png'/>", isLegacy));
        Assert.Equal((Rank.Queen, Suit.Spades), (place.card.rank, place.card.suit));
        Assert.Equal((x, y, angle, scale),
            (Round(place.position.X), Round(place.position.Y), Round(Angles.FromRotation(place.rotation).Z), Round(place.scale.X)));
    }

    /// <summary>
    /// The good picture at the end must not be read either. Capitals pass in 2X/L7h, but not in the
    /// suit letter.
    /// </summary>
    [Theory]
    [InlineData("<image/>")]
    [InlineData("<image xlink:href='2x/l14s@2x.png'/>")]
    [InlineData("<image xlink:href='2x/l7S@2x.png'/>")]
    public void A_drawing_ends_before_the_first_card_that_cannot_be_read(string faulty) =>
        Assert.Equal(Rank.Seven, Assert.Single(Read($"<image xlink:href='2X/L7h@2x.png'/>{faulty}<image xlink:href='2x/l1c@2x.png'/>")).card.rank);

    [Theory]
    [InlineData("0 0 0", 1, 2, 0)]
    [InlineData("1.5708 0 0", 1, 0, -2)]           // falls on its back, and its head lies towards the viewer
    [InlineData("0 1.5708 0", 2, -1, 0)]
    [InlineData("0 0 1.5708", 0, 2, 1)]
    [InlineData("1.5708 0 1.5708", 2, 0, 1)]       // about x first
    public void Models_stand_upright_and_turn_the_other_way(string turn, float x, float y, float z)
    {
        // The second line has too few numbers and gives no place.
        var place = Assert.Single(KTRWinningAnimationModel3DParser.ParseModel($"10h 4 5 6 {turn} 1 2 3\n10h 1 2 3", Deck));
        // Height is the third number in a model, so y and z change places: 4 5 6 becomes (4, 6,
        // 5).
        Assert.Equal((Rank.Ten, new Vector3(4, 6, 5), new Vector3(1, 3, 2)), (place.card.rank, place.position, place.scale));
        // A point of the card that has no twin: to the right, and twice as far up.
        var point = Vector3.Transform(new(1, 2, 0), place.rotation);
        Assert.Equal((x, y, z), (Round(point.X), Round(point.Y), Round(point.Z)));
    }

    static List<KTRWinningAnimationCardDestination> Read(string images, bool isLegacy = false) => KTRWinningAnimationSVGParser.ParseShape(
        $"<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink'>{images}</svg>", Deck, card, isLegacy);

    static float Round(float value) => MathF.Round(value, 2);
}
