using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture in memory. Its pixels are counted from the lower left and have straight alpha.</summary>
public class Texture : EngineObject
{
    /// <summary>The longest side that every supported graphics device can take.</summary>
    public const int MaxSize = 8192;

    public static readonly Texture White = MakeWhite();

    byte[]? pixels;
    SKImage? image;
    ShrunkCopies? copies;
    readonly SKShader?[] shaders = new SKShader?[8];

    public Texture(int width, int height, TextureFormat format = TextureFormat.Rgba32)
    {
        (Width, Height, Format) = (width, height, format);
        pixels = new byte[width * height * BytesPerPixel];
    }

    /// <summary>Without pixels; its image is made when it is needed.</summary>
    private protected Texture(Vector2 size) => (Width, Height) = ((int)size.X, (int)size.Y);

    internal Texture(SKImage image)
    {
        (Width, Height) = (image.Width, image.Height);
        this.image = image;
    }

    /// <summary>Vector art that stays sharp in every size in which it is shown.</summary>
    public static Texture FromSvg(ReadOnlySpan<byte> file) => new VectorTexture(new(file));

    /// <summary>Draws vector art once. Where one side is 0 it follows from the other.</summary>
    public static Texture FromSvg(ReadOnlySpan<byte> file, int width, int height)
    {
        using var art = new VectorArt(file);
        return art.ToTexture(width, height);
    }

    /// <summary>A PNG or JPEG file in its own size, whose pixels can't be read; null when it holds no picture.</summary>
    public static Texture? FromPhoto(ReadOnlySpan<byte> file) => SkiaPixels.ReadImage(file) is { } image ? new(image) : null;

    public int Width { get; private set; }
    public int Height { get; private set; }
    public Vector2 Size => new(Width, Height);
    public TextureFormat Format { get; }

    public TextureWrap Wrap { get; set; }

    public TextureFilter Filter
    {
        get;
        set
        {
            if (value == field) return;

            field = value;
            DropShaders();
        }
    }

    /// <summary>Whether the pixels can be read and changed.</summary>
    public bool IsReadable => pixels is not null;

    /// <summary>
    /// The raw bytes, row by row from the bottom up. Changes show after <see cref="Upload"/>.
    /// </summary>
    public Span<byte> Pixels => pixels ?? throw new InvalidOperationException($"{this} kept no readable copy of its pixels");

    public Color GetPixel(int x, int y)
    {
        var at = Pixels[Offset(x, y)..];
        return Color.FromBytes(at[0], at[1], at[2], Format == TextureFormat.Rgba32 ? at[3] : (byte)255);
    }

    public void SetPixel(int x, int y, Color color)
    {
        var at = Pixels[Offset(x, y)..];
        var bytes = (ReadOnlySpan<byte>)[ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A)];
        bytes[..BytesPerPixel].CopyTo(at);
    }

    /// <summary>Makes changed pixels visible, and lets go of the readable copy on demand.</summary>
    public void Upload(bool dropCopy = false)
    {
        if (pixels is null) return;

        SetImage(MakeImage());
        if (dropCopy) pixels = null;
    }

    /// <summary>Takes over the picture in a PNG or JPEG file, with its size. False when the file holds none.</summary>
    public bool Decode(ReadOnlySpan<byte> file)
    {
        if (SkiaPixels.Decode(file, out var width, out var height) is not { } decoded) return false;

        (Width, Height) = (width, height);
        pixels = Format == TextureFormat.Rgba32 ? decoded : SkiaPixels.Narrowed(decoded);
        SetImage(null);
        return true;
    }

    public byte[] EncodePng() => pixels is null ? SkiaPixels.EncodePng(Image) : SkiaPixels.EncodePng(pixels, Width, Height, Format);

    public byte[] EncodeJpeg() => SkiaPixels.EncodeJpeg(Image);

    /// <summary>Takes over size and pixels of another texture, also of one that was drawn into.</summary>
    public void CopyFrom(Texture other)
    {
        (Width, Height) = (other.Width, other.Height);
        pixels = SkiaPixels.FromImage(other.Image, Format);
        SetImage(null);
    }

    /// <summary>
    /// Takes size and picture away from another texture, which is of no use then. Nothing is copied, so this is quick, but
    /// the pixels can't be read.
    /// </summary>
    public void TakeOver(Texture other)
    {
        var taken = other.Image;
        other.image = null;
        (Width, Height, pixels) = (other.Width, other.Height, null);
        SetImage(taken);
    }

    /// <summary>The texture to draw where the whole of it covers this many pixels.</summary>
    public virtual Texture InSize(Vector2 pixels) => this;

    /// <summary>For small pictures of an atlas; made when they are first needed.</summary>
    internal ShrunkCopies Copies => copies ??= new(this);

    /// <summary>What Skia draws.</summary>
    internal SKImage Image => image ??= MakeImage();

    /// <summary>Paints triangles with the texture; what lies beyond its border is up to the tiling.</summary>
    internal SKShader ShaderFor(SKShaderTileMode tiling, bool isShrunk) =>
        shaders[(int)tiling * 2 + (isShrunk ? 1 : 0)] ??= Image.ToShader(tiling, tiling, Sampling(isShrunk));

    private protected virtual SKImage MakeImage() => SkiaPixels.ToImage(Pixels, Width, Height, Format);

    private protected void SetImage(SKImage? next)
    {
        DropShaders();
        copies?.Dispose();
        copies = null;
        image?.Dispose();
        image = next;
    }

    protected override void OnFreed()
    {
        SetImage(null);
        pixels = null;
    }

    /// <summary>A picture drawn much smaller than it is takes its colours from smaller copies, so that it doesn't sparkle.</summary>
    internal SKSamplingOptions Sampling(bool isShrunk) =>
        Filter == TextureFilter.Point ? new(SKFilterMode.Nearest)
        : isShrunk ? new(SKFilterMode.Linear, SKMipmapMode.Nearest)
        : new(SKFilterMode.Linear);

    void DropShaders()
    {
        foreach (var shader in shaders) shader?.Dispose();
        Array.Clear(shaders);
        Redraw.Request();
    }

    int BytesPerPixel => Format == TextureFormat.Rgba32 ? 4 : 3;

    int Offset(int x, int y) => (y * Width + x) * BytesPerPixel;

    static byte ToByte(float part) => (byte)MathF.Round(Math.Clamp(part, 0, 1) * 255);

    static Texture MakeWhite()
    {
        var texture = new Texture(1, 1) { Name = "White" };
        texture.SetPixel(0, 0, Color.White);
        return texture;
    }
}
