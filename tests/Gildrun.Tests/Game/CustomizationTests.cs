/*
 * Checks the looks a player can choose from: that their pictures exist and can be read, and which
 * look is given when the wanted one is not to be had. xUnit builds a new instance for each test,
 * so a look switched off in one stays on in the others. The photo test writes real files where the
 * game looks for them and deletes them at its end.
 */
using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public class CustomizationTests
{
    readonly GildrunCustomizationOptions options = new();

    [Fact]
    public void Every_look_has_all_its_pictures()
    {
        KTRResourceDefinition[] looks =
            [.. options.cardFaces, .. options.cardBacks, .. options.backgrounds, .. options.cardspotBackgrounds, .. options.cardShadows, .. options.wildcards];
        // A missing picture becomes a text with its look and name, so a failure lists what is
        // lacking.
        var missing = from look in looks from name in look.GetResourceFileNames() where Resources.LoadBytes($"{look.assetBundleName}/{name}.svg") is null select $"{look.name}: {name}";

        Assert.Empty(missing);
        Assert.All(options.cardFaces, face => Assert.Equal(52, face.GetResourceFileNames().Length));
    }

    [Fact]
    public void Every_picture_can_be_drawn() =>
        Assert.All(Directory.EnumerateFiles(Path.Combine(Resources.Root, "Images"), "*.svg", SearchOption.AllDirectories),
            static file => new VectorArt(File.ReadAllBytes(file)).Dispose());

    [Fact]
    public void A_look_that_is_not_offered_gives_way_to_the_default_one()
    {
        options.cardFaces[1].IsActive = false;

        Assert.Equal(1001, options.GetCardFaceForIdOrDefault(1001).UniqueId);
        Assert.Equal(9, options.GetCardFaceForIdOrDefault(1).UniqueId);
        Assert.Equal(9, options.GetCardFaceForIdOrDefault(77).UniqueId);
        Assert.Equal("Night", options.GetDarkModeBackgroundDefinition().name);
    }

    [Fact]
    public void Photos_are_offered_while_they_can_be_read_and_fill_what_they_cover()
    {
        using var stage = new GameStage();
        const int photoId = int.MinValue;
        Assert.Equal(0, options.GetCardBackForIdOrDefault(photoId).UniqueId);
        // The order counts: below, files[0] is the card back and files[1] the landscape
        // background.
        string[] files =
        [
            KTRCustomCardBackDefinition.GetCustomCardBackFilePath(),
            KTRCustomBackgroundDefinition.GetLandscapeName(), KTRCustomBackgroundDefinition.GetPortraitName(),
        ];
        foreach (var file in files) File.WriteAllBytes(file, Striped.EncodePng());
        try
        {
            var back = options.GetCardBackForIdOrDefault(photoId).DrawAsset("CustomBack", 20, 30)!;
            Assert.Equal(("CustomBack", new Vector2(20, 30)), (back.Name, back.Size));
            var background = options.GetBackgroundForIdOrDefault(photoId);
            Assert.Equal(new Rect(0, 0, 1, 1), background.GetUVRectForBackground(1280, 800));

            // The middle of a photo that is too wide: its outer stripes are cut off.
            var shown = new Texture(1, 1);
            shown.CopyFrom(back);
            // To cover 20 by 30, the 400 by 100 photo shrinks to 120 by 30 and keeps source
            // columns 167 to 233, which are white. Merely squeezed, column 3 would come from about
            // column 60 and be black.
            Assert.Equal((Color.White, Color.White), (shown.GetPixel(3, 15), shown.GetPixel(16, 15)));

            // The portrait photo is still whole, yet one unreadable file is enough to fall back to
            // background 0.
            File.WriteAllText(files[1], "no photo");
            Assert.Equal(0, options.GetBackgroundForIdOrDefault(photoId).UniqueId);
            // FileShare.None makes reading fail while this stream is open. It is closed at the end
            // of the try block, before the finally block deletes the file.
            using var heldByAnother = new FileStream(files[0], FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            Assert.Null(options.GetCardBackForId(photoId));
        }
        finally
        {
            foreach (var file in files) File.Delete(file);
        }
    }

    /// <summary>Four by one: black, white, white, black.</summary>
    static Texture Striped
    {
        get
        {
            var photo = new Texture(400, 100);
            for (var i = 0; i < 40_000; i++) photo.SetPixel(i % 400, i / 400, i % 400 is >= 100 and < 300 ? Color.White : Color.Black);
            return photo;
        }
    }
}
