using System.Text.RegularExpressions;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>
/// Provides an atlas of all card pictures, drawn in exactly the size in which they are shown. Those drawn last are kept in
/// the data folder, since the first drawing after a start takes long.
/// </summary>
/// <param name="deck">Stands before the names of its files. Each deck needs a name of its own.</param>
public sealed partial class KTRCardAtlasLoaderLogic(string deck = "")
{
    const string ALL_FILENAMES_REQUIRED_PREFIX = "CardAtlas";

    // The layouts need up to five sizes in each window.
    const int MostKept = 12;

    Task background = Task.CompletedTask;

    public KTRAtlas cardAtlas { get; private set; } = new();

    /// <summary>All pictures of cards in the data folder, of every deck, with their tables.</summary>
    public static string[] KeptFiles => [.. FilesIn(KTRUtil.GetPersistentDataPath()).Select(static file => file.FullName)];

    /// <summary>Provides the pictures in this size. False when the atlas holds them already.</summary>
    public bool LoadForLayout(CardArt art, int cardWidth, int cardHeight)
    {
        var code = $"{KTRUtil.versionFull}-{art.Digest}-{cardWidth}x{cardHeight}";
        if (cardAtlas.Validate(code)) return false;

        var next = new KTRAtlas();
        var file = Path.Combine(KTRUtil.GetPersistentDataPath(), $"{deck}{ALL_FILENAMES_REQUIRED_PREFIX}{cardWidth}x{cardHeight}.png");
        if (next.LoadFromFile(file, code))
        {
            // The next size will have to be drawn, perhaps.
            RunInBackground(art.ReadAhead);
        }
        else
        {
            next.RegenerateAtlas(DrawAll(art, cardWidth, cardHeight), code);
            RunInBackground(() => Keep(next, file));
        }
        Replace(next);
        return true;
    }

    /// <summary>Lets go of the pictures until they are needed again.</summary>
    public void Unload() => Replace(new());

    void Replace(KTRAtlas next)
    {
        var former = cardAtlas;
        cardAtlas = next;
        // It may still be on its way into its file.
        RunInBackground(() => MainThread.Post(former.Dispose));
    }

    // One after the other, so that nothing is written twice at once.
    void RunInBackground(Action action) => background = background.ContinueWith(_ => action(), TaskScheduler.Default);

    void Keep(KTRAtlas atlas, string file)
    {
        atlas.SaveToFile(file);
        var kept = FilesIn(Path.GetDirectoryName(file)!).Where(one => one.Extension == ".png" && one.Name.StartsWith(deck + ALL_FILENAMES_REQUIRED_PREFIX, StringComparison.Ordinal));
        foreach (var old in kept.OrderByDescending(static one => one.LastWriteTimeUtc).Skip(MostKept)) KTRAtlas.DeleteAtlasFilesForPath(old.FullName);
    }

    static IEnumerable<FileInfo> FilesIn(string folder) => new DirectoryInfo(folder).GetFiles().Where(static file => OwnName().IsMatch(file.Name));

    // Players may keep pictures of their own there, with names that are like these.
    [GeneratedRegex($@"^[A-Za-z]*{ALL_FILENAMES_REQUIRED_PREFIX}\d+x\d+\.(png|dat)\z")]
    private static partial Regex OwnName();

    static Texture[] DrawAll(CardArt art, int width, int height)
    {
        var shadowHeight = (int)MathF.Round(height * KTRPlayfieldPositioner.CARD_SHADOW_HEIGHT);
        Picture[] pictures =
        [
            .. art.CardSized.SelectMany(static look => look.GetResourceFileNames(), (look, name) => new Picture(look, name, width, height)),
            new(art.Shadow, art.Shadow.resourceName, 0, shadowHeight),
        ];
        // None needs another.
        var drawn = new Texture?[pictures.Length];
        Parallel.For(0, drawn.Length, i => drawn[i] = pictures[i].Draw());
        return [.. drawn.OfType<Texture>()];
    }

    readonly record struct Picture(KTRResourceDefinition Look, string Name, int Width, int Height)
    {
        public Texture? Draw() => Look.DrawAsset(Name, Width, Height);
    }
}
