/*
 * Turns hex text, bytes and vectors into colours and mixes them, with opacity treated as just
 * another channel. Hex text passes through one packed number, red in its highest byte. Channels
 * are not clamped, so results can leave 0 to 1.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Maths;

/// <summary>Red, green, blue and opacity from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", with or without the sign.</summary>
    public static Color FromHex(string text) =>
        TryFromHex(text, out var color) ? color : throw new FormatException($"Not a colour: \"{text}\"");

    public static bool TryFromHex(ReadOnlySpan<char> text, out Color color)
    {
        // A failed read leaves transparent black.
        color = default;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length is not (6 or 8)) return false;
        // Eight hex digits just fill a uint, so this fails only on characters that are not hex
        // digits.
        if (!uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value)) return false;

        // Six digits lack opacity, so full opacity is appended: FF8000 becomes FF8000FF.
        if (text.Length == 6) value = value << 8 | 0xFF;
        color = new((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }

    public static Color FromBytes(byte r, byte g, byte b, byte a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        // Halfway from White to Clear is grey at half opacity, (0.5, 0.5, 0.5, 0.5).
        return FromVector(from.ToVector() + (to.ToVector() - from.ToVector()) * t);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };
    public Vector4 ToVector() => new(R, G, B, A);
    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Scales opacity too: White * 0.5 is half transparent.
    /// </summary>
    public static Color operator *(Color a, float factor) => FromVector(a.ToVector() * factor);
}
