/*
 * Pins the planting, saving and loading of royal gardens without starting a game. Gardens come
 * from the drawings of the definition, from the random generator, or from small drawings that
 * Planted turns into garden data. AssertPlanted holds the rules shared by drawn and random
 * gardens, and the remaining tests read the data directly, or send it through a dictionary storage
 * and back.
 */
using Gildrun.Core;
using Gildrun.Events;

namespace Gildrun.Tests.Events;

public sealed class GardenPlantingTests
{
    static readonly KTRRoyalGardenDefinition Definition = GildrunGardens.Definition;

    [Fact]
    public void Every_drawing_is_a_garden_whose_flowers_have_the_room_they_need()
    {
        // The tiers are flattened, so a failure does not say which tier the drawing belongs to,
        // only that one of them broke a rule.
        var drawings = Definition.tierDatas.SelectMany(static tier => tier).ToArray();
        Assert.NotEmpty(drawings);
        foreach (var drawing in drawings)
        {
            var garden = new KTRRoyalGardenMiniGameData();
            new KTRRoyalGardenLevelData(Definition, drawing).PlantIn(garden);

            AssertPlanted(garden);
            // White space only lays out the drawing, and each other character is one cell. The two
            // equalities below mean that flowers and ornaments fill the whole rectangle: a short
            // row or a cell left open would break one of them.
            var letters = drawing.Count(static letter => !char.IsWhiteSpace(letter));
            Assert.Equal(letters, garden.GetTotalNumBoardPiecePositions() + garden.boardDecorations.Count);
            Assert.Equal(letters, garden.gridWidth * garden.gridHeight);
        }
    }

    [Fact]
    public void What_grows_in_a_saved_garden_is_still_the_same()
    {
        // A saved piece holds only its index in this list, so the order must stay: L is the fifth
        // letter, and the saved form tested below has shapeIndex 4 for it. StartsWith lets new
        // kinds be appended at the end, while inserting or moving one would change what old
        // gardens show.
        Assert.StartsWith("dpcvLUFMSDPHGKVBCNRY", string.Concat(Definition.shapes.Select(static flower => flower.letter)));
        Assert.StartsWith("│─┌┐└┘┼*=+o^%", string.Concat(Definition.decorations.Select(static ornament => ornament.letter)));
    }

    [Fact]
    public void Random_gardens_keep_within_their_limits_and_are_never_empty()
    {
        // Random results are checked by repetition. One garden object serves all 300 rounds, so
        // anything that CreateNewGame left behind from the round before would count against the
        // limits too.
        var profile = Definition.gridSizeConfigs[0];
        var garden = new KTRRoyalGardenMiniGameData();
        for (var i = 0; i < 300; i++)
        {
            KTRRoyalGardenMiniGameLogic.CreateNewGame(Definition, garden, tierIndex: 0);

            AssertPlanted(garden);
            // The number of flowers may exceed maxNumPieces by up to three, while the cells they
            // cover and the number of different kinds must stay within the profile.
            Assert.InRange(garden.boardPieces.Count, 1, profile.maxNumPieces + 3);
            Assert.InRange(garden.GetTotalNumBoardPiecePositions(), 1, profile.totalNumFlowerSpots);
            Assert.InRange(garden.GetAllGamePieceShapeIndicesForCurrentBoard().Count(), 1, profile.maxUniquePieces);
        }
    }

    [Theory]
    [InlineData("S", 4, 2)] // in the middle, or with one mirrored beside it
    [InlineData("C", 4, 1)] // can't be mirrored: only in the middle
    [InlineData("d", 3, 2)] // in the middle column, alone or mirrored below
    public void Flowers_stand_in_the_middle_or_beside_their_mirror_image(string letter, int width, int most)
    {
        // Saved data and profiles name a flower by its index, so the letter is looked up first.
        // Allowing just this one shape lets the test judge where it is put.
        var shape = Definition.shapes.FindIndex(kind => kind.letter == letter[0]);
        var profile = new KTRRoyalGardenGridSizeConfig { width = width, height = 2, shapeIndicesAllowed = [shape], maxNumPieces = 1 };
        for (var i = 0; i < 100; i++)
        {
            var garden = new KTRRoyalGardenMiniGameData();
            // The generator is called directly in order to use the profile made here, so the
            // garden has to be given its size first.
            garden.Begin(width, 2);
            new GardenGenerator(Definition, garden, profile).Plant();

            Assert.InRange(garden.boardPieces.Count, 1, most * 2);
            var columns = garden.boardPieces.SelectMany(static flower => flower.positions).Select(static place => place.x).ToHashSet();
            // Mirrors each occupied column about the middle and expects the same set. In a width
            // of 4, columns 1 and 2 map to each other and pass, while columns 0 and 1 alone would
            // become 3 and 2 and fail. Rows are not compared.
            Assert.True(columns.SetEquals(columns.Select(x => width - 1 - x)));
        }
    }

    [Fact]
    public void A_flower_is_complete_with_its_last_cell_and_a_garden_with_its_last_flower()
    {
        // The S covers four cells and is boardPieces[0], the d is one cell at (2, 0), and the dot
        // at (2, 1) stays empty.
        var garden = Planted("S S d", "S S .");
        foreach (var place in garden.boardPieces[0].positions)
        {
            // Asserted before each cell is revealed, so the flower must still count as hidden with
            // three of its four cells open.
            Assert.False(garden.IsPieceFullyRevealed(garden.boardPieces[0]));
            garden.revealedSpots[place] = true;
        }
        Assert.True(garden.IsPieceFullyRevealed(garden.boardPieces[0]));
        Assert.False(garden.AreAllPiecesRevealed());

        garden.revealedSpots[2, 0] = true;
        Assert.True(garden.AreAllPiecesRevealed());
        // Five of the six cells are revealed. The one left is the dot, which does not keep the
        // garden from being complete.
        Assert.Equal(1, garden.GetNumberOfIncompleteCells());
    }

    [Fact]
    public void A_garden_is_saved_in_a_form_that_other_versions_read()
    {
        var garden = Planted("L L .", ". │ d");
        // The cells are written row by row. In a width of 3, (1, 0) is at index 1 and (0, 1) at
        // index 0 + 1 * 3 = 3, hence 010100 below.
        garden.revealedSpots[1, 0] = garden.revealedSpots[0, 1] = true;
        var store = new KTRDictionaryStorage();
        store.SaveMyDataWithPrefix(garden, "Garden.");

        // Compares the exact text, since names, order and spacing are all part of the form. The
        // key is the prefix, the kind of entry and its number.
        Assert.Equal("""{"positions":[{"x":0,"y":0},{"x":1,"y":0}],"shapeIndex":4}""", store.GetString("Garden.boardPiece0", null));
        Assert.Equal("""{"topLeftPosition":{"x":1,"y":1},"decorationIndex":0}""", store.GetString("Garden.boardDecoration0", null));
        Assert.Equal("010100", store.GetString("Garden.revealedSpots", null));

        var loaded = new KTRRoyalGardenMiniGameData();
        store.LoadMyDataWithPrefix(loaded, "Garden.");
        Assert.Equal((3, 2, 2, 1), (loaded.gridWidth, loaded.gridHeight, loaded.boardPieces.Count, loaded.boardDecorations.Count));
        Assert.Equal(garden.revealedSpots.GetData(), loaded.revealedSpots.GetData());
    }

    /// <summary>
    /// A bad size leaves no flowers at all. A piece that can't be parsed, or has a cell outside the
    /// width of 3, is dropped alone and the other one stays. Revealed spots of the wrong length,
    /// two instead of six, cost no flower but are ignored as a whole.
    /// </summary>
    [Theory]
    [InlineData("gridWidth", 9, 0)]
    [InlineData("gridHeight", 0, 0)]
    [InlineData("boardPiece0", "{\"positions\":", 1)]
    [InlineData("boardPiece0", "{\"positions\":[{\"x\":7,\"y\":0}],\"shapeIndex\":0}", 1)]
    [InlineData("revealedSpots", "11", 2)]
    public void A_damaged_garden_keeps_what_is_whole(string key, object damaged, int flowersLeft)
    {
        var store = new KTRDictionaryStorage();
        Planted("L L .", ". . d").SaveMyData(store);
        // Sizes are stored as numbers and all else as text, so the type of the damaged value
        // chooses the setter.
        if (damaged is int number) store.SetInt(key, number);
        else store.SetString(key, (string)damaged);

        var loaded = new KTRRoyalGardenMiniGameData();
        loaded.LoadMyData(store);
        Assert.Equal(flowersLeft, loaded.boardPieces.Count);
        Assert.Equal(loaded.gridWidth * loaded.gridHeight, loaded.GetNumberOfIncompleteCells());
        // With no flowers left, nothing is hidden, so an empty garden counts as revealed.
        Assert.Equal(flowersLeft == 0, loaded.AreAllPiecesRevealed());
    }

    /// <summary>
    /// Each argument is one row, the first being y = 0. Letters may be spaced out, and a dot is a
    /// cell with nothing on it.
    /// </summary>
    static KTRRoyalGardenMiniGameData Planted(params string[] rows)
    {
        var garden = new KTRRoyalGardenMiniGameData();
        new KTRRoyalGardenLevelData(Definition, string.Join('\n', rows)).PlantIn(garden);
        return garden;
    }

    static void AssertPlanted(KTRRoyalGardenMiniGameData garden)
    {
        Assert.True(garden.IsValid());
        Assert.InRange(Math.Max(garden.gridWidth, garden.gridHeight), 1, KTRRoyalGardenMiniGameData.MaxSide);
        var places = garden.boardPieces.SelectMany(static flower => flower.positions).ToArray();
        // Fewer distinct places than places would mean that two flowers share a cell.
        Assert.Equal(places.Length, places.Distinct().Count());
        Assert.All(places, place => Assert.True(garden.revealedSpots.Contains(place)));
    }
}
