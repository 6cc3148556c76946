using Engine.Maths;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>How the colour of a texture, of a material and of a vertex become the colour of a pixel.</summary>
public sealed class ShaderProgram
{
    internal static readonly int FlashTint = Material.Id("_ColorTint");
    internal static readonly int FlashAdd = Material.Id("_ColorAdd");
    internal static readonly int StripeAlpha = Material.Id("_StripeAlpha");

    /// <summary>Texture times vertex colour, for pictures of an atlas; triangles that turn their back are not drawn.</summary>
    public static readonly ShaderProgram CutOut = new("Cut out") { IsOneSided = true, HasClearSurroundings = true };

    /// <summary>Texture times material colour; covers what lies behind unless the colour's opacity lets it through.</summary>
    public static readonly ShaderProgram Background = new("Background");

    /// <summary>Texture times the colours of graphic, state and group.</summary>
    public static readonly ShaderProgram Picture = new("Picture");

    public static readonly ShaderProgram Text = new("Text");

    /// <summary>The picture times "_ColorTint" plus "_ColorAdd", within its own outline.</summary>
    public static readonly ShaderProgram Flash = new("Flash") { Values = [(FlashTint, Color.White), (FlashAdd, Color.Clear)] };

    /// <summary>The picture, and pale stripes that run over it as strongly as "_StripeAlpha" says. For bars that are being filled.</summary>
    public static readonly ShaderProgram Stripes = new("Stripes") { Values = [(StripeAlpha, Color.Clear)] };

    public static readonly ShaderProgram Particle = new("Particle");

    /// <summary>Texels as they are, also their alpha, in place of what was there.</summary>
    public static readonly ShaderProgram AtlasCopy = new("Atlas copy") { Blend = SKBlendMode.Src };

    /// <summary>The picture only where something was drawn before, which it replaces.</summary>
    public static readonly ShaderProgram Inlay = new("Inlay") { Blend = SKBlendMode.SrcIn };

    ShaderProgram(string name) => Name = name;

    public string Name { get; }

    internal bool IsOneSided { get; private init; }

    /// <summary>Whether clear texels lie around each picture that is drawn.</summary>
    internal bool HasClearSurroundings { get; private init; }

    /// <summary>What the program reads from a material, besides its main colour and texture, and at rest.</summary>
    internal (int Id, Color AtRest)[] Values { get; private init; } = [];

    internal SKBlendMode Blend { get; private init; } = SKBlendMode.SrcOver;
}
