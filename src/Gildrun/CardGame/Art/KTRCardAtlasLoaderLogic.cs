using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.CardGame;

/// <summary>
/// Keeps an atlas of all card pictures, drawn in exactly the size in which they are shown. What was drawn is kept in the
/// data folder, once for each shape of the window.
/// </summary>
public sealed class KTRCardAtlasLoaderLogic
{
    const string LANDSCAPE_FILENAME = "CardAtlasLandscape.png";
    const string PORTRAIT_FILENAME = "CardAtlasPortrait.png";

    public KTRAtlas cardAtlas { get; } = new();

    /// <summary>Provides the pictures in this size, from the files if they fit. False when the atlas holds them already.</summary>
    public bool LoadForLayout(KTRCardArt art, int cardWidth, int cardHeight)
    {
        var code = GenerateValidationCode(art, cardWidth, cardHeight);
        if (cardAtlas.Validate(code)) return false;

        if (!cardAtlas.LoadFromFile(FileName, code)) Configure(art, cardWidth, cardHeight);
        return true;
    }

    /// <summary>Draws all pictures anew and keeps them.</summary>
    public void Configure(KTRCardArt art, int cardWidth, int cardHeight)
    {
        var pictures = DrawAll(art, cardWidth, cardHeight);
        cardAtlas.RegenerateAtlas(pictures, GenerateValidationCode(art, cardWidth, cardHeight));
        foreach (var picture in pictures) picture.DestroyNow();
        cardAtlas.SaveToFile(FileName);
    }

    static string FileName => Path.Combine(KTRUtil.GetPersistentDataPath(), KTRUIManager.isPortrait ? PORTRAIT_FILENAME : LANDSCAPE_FILENAME);

    static string GenerateValidationCode(KTRCardArt art, int width, int height) => $"{KTRUtil.versionFull}-{art.Digest}-{width}x{height}";

    static Texture[] DrawAll(KTRCardArt art, int width, int height)
    {
        var shadowHeight = (int)MathF.Round(height * KTRPlayfieldPositioner.CARD_SHADOW_HEIGHT);
        var pictures = art.CardSized
            .SelectMany(static look => look.GetResourceFileNames(), (look, name) => new Picture(look, name, width, height))
            .Append(new(art.Shadow, art.Shadow.resourceName, 0, shadowHeight));
        // Drawing takes long, and none needs another.
        return [.. pictures.AsParallel().AsOrdered().Select(static picture => picture.Draw()).OfType<Texture>()];
    }

    readonly record struct Picture(KTRResourceDefinition Look, string Name, int Width, int Height)
    {
        public Texture? Draw() => Look.DrawAsset(Name, Width, Height);
    }
}
