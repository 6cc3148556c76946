/*
 * Checks that an atlas of card pictures can be kept on disk and that a bad copy is refused. An
 * atlas is saved as a picture with a .dat file of the same name beside it, and loading needs both,
 * along with the key under which the atlas was made. MakeAtlas builds a small one from two plain
 * cards, and each test object works in a temporary folder of its own, which Dispose removes.
 */
using Gildrun.CardGame;

namespace Gildrun.Tests.CardGame;

public class KTRAtlasTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    string FileName => Path.Combine(folder, "CardAtlas.png");

    [Fact]
    public void A_kept_atlas_has_the_same_pictures_in_the_same_places()
    {
        var atlas = MakeAtlas();
        Assert.True(atlas.SaveToFile(FileName));

        var read = new KTRAtlas();

        // The files are in order, but a different key must refuse them.
        Assert.False(read.LoadFromFile(FileName, "other cards"));
        Assert.True(read.LoadFromFile(FileName, "cards"));
        Assert.Equal(atlas["s1"], read["s1"]);
        Assert.Equal(atlas["h13"], read["h13"]);
        Assert.Equal(atlas.atlasTexture!.EncodePng(), read.atlasTexture!.EncodePng());
    }

    [Theory]
    [InlineData(".png", true)]
    [InlineData(".dat", true)]
    [InlineData(".dat", false)]
    public void Damaged_files_count_as_none(string ending, bool isCut)
    {
        MakeAtlas().SaveToFile(FileName);
        var file = Path.ChangeExtension(FileName, ending);
        var content = File.ReadAllBytes(file);
        // The changed byte is the first one that a cut leaves out, so the cut files are merely too
        // short. Only the last row tests a single wrong bit in a file of the right length.
        content[content.Length / 2] ^= 1;
        File.WriteAllBytes(file, isCut ? content[..(content.Length / 2)] : content);

        var atlas = new KTRAtlas();

        Assert.False(atlas.LoadFromFile(FileName, "cards"));
        Assert.False(atlas.Validate("cards"));
    }

    [Fact]
    public void An_atlas_that_cant_be_kept_is_as_good_as_before()
    {
        var atlas = MakeAtlas();

        // The folder "missing" does not exist, so writing fails. The atlas in memory must remain
        // usable.
        Assert.False(atlas.SaveToFile(Path.Combine(folder, "missing", "CardAtlas.png")));
        Assert.True(atlas.Validate("cards"));
        Assert.NotNull(atlas["s1"]);
    }

    [Fact]
    public void Other_drawings_under_the_same_names_are_other_art()
    {
        // The names within both folders follow the same pattern, so the digest has to depend on
        // more than those names.
        Assert.Equal(ArtIn("standard").Digest, ArtIn("standard").Digest);
        Assert.NotEqual(ArtIn("standard").Digest, ArtIn("modern").Digest);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static CardArt ArtIn(string folder) =>
        new(new() { assetBundleName = $"Images/Cards/{folder}", resourceName = "{0}{1}" }, new(), new());

    static KTRAtlas MakeAtlas()
    {
        var atlas = new KTRAtlas();
        atlas.RegenerateAtlas([Plain("s1", Color.White), Plain("h13", Color.Black)], "cards");
        return atlas;
    }

    static Texture Plain(string name, Color color)
    {
        var texture = new Texture(20, 30) { Name = name };
        // 600 is 20 × 30: the remainder gives the column and the quotient the row.
        for (var i = 0; i < 600; i++) texture.SetPixel(i % 20, i / 20, color);
        return texture;
    }
}
