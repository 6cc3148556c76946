using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Maths;

namespace Engine.Drawing;

/// <summary>A band around a shape: full next to it, then fading out. All lengths are texels.</summary>
public sealed record Halo(float Solid, float Fading)
{
    const int MostSamples = 127;

    const int Piece = 1 << 15;

    // Where the weights of a blur end, in standard deviations.
    const float Reach = 2.546f;

    /// <summary>The length over which the band ends where the shape itself is; null lets it cover the shape.</summary>
    public float? CutFade { get; init; } = 2;

    /// <summary>How far within the shape the band ends, so that no gap is left.</summary>
    public float CutInset { get; init; } = 1.5f;

    /// <summary>Draws the band in white. The shape is what is opaque in a readable texture, and has room for the band around it.</summary>
    public Texture Around(Texture shape)
    {
        var width = shape.Width;
        var pixels = shape.Pixels;
        var (isInside, isOutside) = (new bool[width * shape.Height], new bool[width * shape.Height]);
        for (var i = 0; i < isInside.Length; i++) isOutside[i] = !(isInside[i] = pixels[i * 4 + 3] > byte.MaxValue / 2);

        var band = TexelDistances.To(isInside, width, Solid);
        for (var i = 0; i < band.Length; i++) band[i] = Math.Clamp(Solid + 1 - band[i], 0, 1);
        // The room around the shape is empty, so rows may run on into the next one.
        if (Blur(2 * Fading) is { Length: > 1 } weights) band = Sum(Sum(band, weights, 1), weights, width);
        if (CutFade is { } fade) CutOut(band, TexelDistances.To(isOutside, width, fade + CutInset), fade);

        var result = new Texture(width, shape.Height) { Name = "Halo" };
        var colors = MemoryMarshal.Cast<byte, uint>(result.Pixels);
        for (var i = 0; i < band.Length; i++) colors[i] = Ink.ToBytes(Color.White.WithAlpha(band[i]));
        result.Upload(dropCopy: true);
        return result;
    }

    /// <summary>A weight for each texel within this length; only one where it is too short to blur anything.</summary>
    static float[] Blur(float length)
    {
        var samples = Math.Min((int)MathF.Round(length), MostSamples);
        if (samples < 2) return [1];

        var middle = (int)MathF.Ceiling(length / 2) + 1;
        var texels = new float[2 * middle + 1];
        var weights = Weights(samples);
        for (var i = 0; i < weights.Length; i++)
        {
            var place = (samples % 2 == 0 ? i - 0.5f : i) * length / samples;
            Share(place, weights[i] / (i == 0 ? 2 : 1));
            Share(-place, weights[i] / (i == 0 ? 2 : 1));
        }
        return texels;

        // A sample between two texels belongs to both.
        void Share(float place, float weight)
        {
            var texel = (int)MathF.Floor(place);
            texels[middle + texel] += weight * (texel + 1 - place);
            texels[middle + texel + 1] += weight * (place - texel);
        }
    }

    /// <summary>The weights of some samples in a row, from the middle one to the last. An even number has none in the middle.</summary>
    static float[] Weights(int samples)
    {
        var (weights, isEven) = (new float[samples / 2 + 1], samples % 2 == 0);
        var half = weights.Length - 0.5f;
        for (var i = isEven ? 1 : 0; i < weights.Length; i++)
        {
            var x = i / half * Reach;
            if (isEven) x = half / (weights.Length - 1) * (x - Reach) + Reach;
            weights[i] = MathF.Exp(-x * x / 2);
        }
        var sum = 2 * weights.Sum() - weights[0];
        for (var i = 0; i < weights.Length; i++) weights[i] /= sum;
        return weights;
    }

    static float[] Sum(float[] band, float[] weights, int step)
    {
        var sum = new float[band.Length];
        // Piece by piece: what fits beside the processor is added up several times as fast.
        for (var start = 0; start < band.Length; start += Piece)
        {
            for (var i = 0; i < weights.Length; i++)
            {
                var way = (i - weights.Length / 2) * step;
                var from = Math.Max(start, -way);
                var count = Math.Min(start + Piece, band.Length - Math.Max(0, way)) - from;
                if (count > 0) AddTo(sum.AsSpan(from, count), band.AsSpan(from + way, count), weights[i]);
            }
        }
        return sum;
    }

    static void AddTo(Span<float> sum, ReadOnlySpan<float> values, float weight)
    {
        var sums = MemoryMarshal.Cast<float, Vector<float>>(sum);
        var several = MemoryMarshal.Cast<float, Vector<float>>(values);
        for (var i = 0; i < sums.Length; i++) sums[i] += several[i] * weight;
        for (var i = sums.Length * Vector<float>.Count; i < sum.Length; i++) sum[i] += values[i] * weight;
    }

    void CutOut(float[] band, float[] depths, float fade)
    {
        // The edge lies half a texel before the middle of the outermost one.
        for (var i = 0; i < band.Length; i++) band[i] *= 1 - Math.Clamp((depths[i] - 0.5f - CutInset) / MathF.Max(fade, 1) + 0.5f, 0, 1);
    }
}
