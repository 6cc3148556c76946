using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Shows pictures in a text that exist only while the game runs, such as downloaded ones.</summary>
public static class KTRTMPDynamicSprites
{
    const string DYNAMIC_SPRITE_PREFIX = "DYNSPR_";

    // As parts of the letters' size: half as large again as they are, and a little below their line.
    const float Height = 1.5f, Depth = Height * (1 - 0.7167533f);

    /// <summary>Under an id that is taken, the first picture stays.</summary>
    public static void RegisterSprite(int argSpriteInstanceId, Sprite argSprite, bool argIgnoreDuplicateWarnings = false)
    {
        var set = new SpriteSet { Height = Height, Depth = Depth };
        set.Add(NameOf(argSpriteInstanceId), argSprite);
        if (!SpriteSet.Named.TryAdd(NameOf(argSpriteInstanceId), set) && !argIgnoreDuplicateWarnings)
            KTRLogger.LogWarning($"There is a picture {argSpriteInstanceId} for texts already");
    }

    /// <summary>Stands for the picture in a text.</summary>
    public static string GetSpriteTag(int argSpriteInstanceId) => $"<sprite=\"{NameOf(argSpriteInstanceId)}\" index=0>";

    static string NameOf(int id) => DYNAMIC_SPRITE_PREFIX + id;
}
