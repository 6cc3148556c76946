/*
 * Fills the lists of card faces, backs, backgrounds, wildcards, card spots and shadows that make
 * up the looks of the game. The constructor builds all but the wildcards, partly from the name
 * tables and with the helpers Face and Look, and picks the dark mode set by id. An id has a
 * meaning only within its own list, so face 1001 and puzzle picture 1001 do not clash.
 */
using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The looks of this game.</summary>
public sealed class GildrunCustomizationOptions : KTRCustomizationOptions
{
    const string Cards = "Images/Cards";
    const string Backgrounds = "Images/Interface/backgrounds";

    /// <summary>The pictures that the player puts together are backgrounds, too; these are the numbers under which they are saved.</summary>
    public const int FirstPuzzlePicture = 1001, PuzzlePictures = 20;

    // They are lighter than the others.
    static readonly Color veil = new(0.75f, 0.75f, 0.75f);

    // Choices are saved by their places in these lists, so new ones come last.
    static readonly string[] backNames =
    [
        "Signature", "Leaves", "Knots", "Sun", "Frost", "Garden", "Spring", "Summer", "Autumn", "Winter", "Night sky", "Plait",
        "Woven", "Berries", "Feathers", "Waves", "Tiles", "Lantern", "Owl", "Moth", "Ferns", "Frosted window",
    ];
    /// <summary>
    /// A name here also gives the name of the picture, in lower case and with hyphens: "Northern
    /// lights" loads "northern-lights". Who renames one must rename its picture, too.
    /// </summary>
    static readonly string[] backgroundNames =
    [
        "Spruce", "Birch", "Garden", "Night", "Paper", "Winter", "Linen", "Harbour", "Orchard", "Rye", "Heather", "Library",
        "Northern lights", "Rain", "Lake", "Cellar", "Snow night", "Midsummer", "Autumn", "Quiet",
    ];

    /// <summary>What a wildcard can look like.</summary>
    public KTRResourceDefinition[] wildcards =
        [Look(1, "Sun", Cards + "/wild", "w1", isDefault: true), Look(2, "Star", Cards + "/wild", "w2"), Look(3, "Rose", Cards + "/wild", "w3")];

    public GildrunCustomizationOptions()
    {
        // Names and folders do not match: Standard, id 0, reads the folder "plain", while Gild, id
        // 9 and the default, reads "standard".
        cardFaces =
        [
            Face(0, "Standard", "plain"), Face(1, "Modern", "modern"),
            Face(9, "Gild", "standard", isDefault: true), Face(10, "Night", "night"), Face(1001, "Four colours", "fourcolour"),
        ];
        // The place in the table gives both id and picture, so the 22 names become 0 to 21 and b0
        // to b21. Gilt has 1000, far enough away for the table to grow.
        cardBacks =
        [
            .. backNames.Select(static (name, i) => Look(i, name, Cards + "/backs", $"b{i}", isDefault: i == 0)),
            Look(1000, "Gilt", Cards + "/backs", "gilt"),
        ];
        // The named backgrounds take the ids 0 to 19, the puzzle pictures 1001 to 1020: i = 0
        // gives Puzzle 1 with id 1001 and picture "1".
        backgrounds =
        [
            .. backgroundNames.Select(static (name, i) => new KTRBackgroundDefinition
            {
                UniqueId = i, name = name, assetBundleName = Backgrounds, resourceName = name.ToLowerInvariant().Replace(' ', '-'), IsDefault = i == 0,
            }),
            .. Enumerable.Range(0, PuzzlePictures).Select(static i => new KTRBackgroundDefinition
            {
                UniqueId = FirstPuzzlePicture + i, name = $"Puzzle {i + 1}", assetBundleName = "Images/Puzzles", resourceName = $"{i + 1}",
                IsPuzzleUnlockOption = true, backgroundTint = veil,
            }),
        ];
        (darkModeAvailable, darkModeCardFaceID, darkModeCardBackID, darkModeBackgroundID) = (true, 10, 2, 3);
        cardspotBackgrounds = [new() { assetBundleName = Cards + "/suits", backgroundAssetNames = ["spot", "spot_again", "spot_closed"], IsDefault = true }];
        cardShadows = [new() { assetBundleName = Cards, resourceName = "shadow", emptyMiddlePercent = new(0.12f, 0.1f, 0.76f, 0.8f), IsDefault = true }];
    }

    public KTRResourceDefinition GetWildcardDefinitionForIdOrDefault(int idToFind) => GetDefinitionForIdOrDefault(wildcards, idToFind);

    /// <summary>
    /// The braces in resourceName are not interpolated: "{0}{1}" is stored as it stands, a pattern
    /// with two places still to be filled.
    /// </summary>
    static KTRCardFaceDefinition Face(int id, string name, string folder, bool isDefault = false) =>
        new() { UniqueId = id, name = name, assetBundleName = $"{Cards}/{folder}", resourceName = "{0}{1}", IsDefault = isDefault };

    static KTRResourceDefinition Look(int id, string name, string folder, string picture, bool isDefault = false) =>
        new() { UniqueId = id, name = name, assetBundleName = folder, resourceName = picture, IsDefault = isDefault };
}
