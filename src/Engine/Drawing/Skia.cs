/*
 * Calls Skia's C functions directly with raw handles and pointers. What a Make method returns
 * belongs to the caller, who gives it back once through the matching Free method. A paint holds
 * its own reference to a shader or filter set on it, so the caller may free a filter right after
 * SetFilter. A bare handle doesn't keep its SkiaSharp wrapper alive, so the wrapper must stay
 * reachable during the call.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The native calls of a frame. SkiaSharp's own wrappers make an object for every vertex list and filter, which would
/// be garbage in every frame.
/// </summary>
static unsafe partial class Skia
{
    const string Library = "libSkiaSharp";

    /// <summary>
    /// Copies the arrays, so they need to stay pinned only during the call. Indices have 16 bits
    /// and reach vertices 0 to 65535.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "sk_vertices_make_copy")]
    public static partial nint MakeVertices(
        SKVertexMode mode, int count, Vector2* points, Vector2* texels, uint* colors, int indexCount, ushort* indices);

    [LibraryImport(Library, EntryPoint = "sk_vertices_unref")]
    public static partial void FreeVertices(nint vertices);

    /// <summary>
    /// The mode mixes vertex colours with the paint's shader; the paint's own blend mode governs
    /// how the result meets the canvas.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_vertices")]
    public static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode colorMode, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_image")]
    public static partial void DrawImage(nint canvas, nint image, float x, float y, SKSamplingOptions* sampling, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_image_rect")]
    public static partial void DrawImage(nint canvas, nint image, SKRect* from, SKRect* to, SKSamplingOptions* sampling, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_rect")]
    public static partial void DrawRect(nint canvas, SKRect* area, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_paint_set_shader")]
    public static partial void SetShader(nint paint, nint shader);

    [LibraryImport(Library, EntryPoint = "sk_paint_set_colorfilter")]
    public static partial void SetFilter(nint paint, nint filter);

    /// <summary>
    /// Reads 20 floats, four rows of five, for red, green, blue and alpha.
    /// </summary>
    [LibraryImport(Library, EntryPoint = "sk_colorfilter_new_color_matrix")]
    public static partial nint MakeFilter(float* matrix);

    [LibraryImport(Library, EntryPoint = "sk_colorfilter_new_mode")]
    public static partial nint MakeFilter(uint color, SKBlendMode mode);

    [LibraryImport(Library, EntryPoint = "sk_colorfilter_unref")]
    public static partial void FreeFilter(nint filter);
}
