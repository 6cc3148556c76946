using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// The native calls of a frame. SkiaSharp's own wrappers make an object for every vertex list and shader, which
/// would be garbage in every frame.
/// </summary>
static unsafe partial class Skia
{
    const string Library = "libSkiaSharp";

    [LibraryImport(Library, EntryPoint = "sk_vertices_make_copy")]
    [SuppressGCTransition]
    public static partial nint MakeVertices(SKVertexMode mode, int count, void* points, void* coordinates, uint* colors, int indexCount, ushort* indices);

    [LibraryImport(Library, EntryPoint = "sk_vertices_unref")]
    [SuppressGCTransition]
    public static partial void FreeVertices(nint vertices);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_vertices")]
    public static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode colorMode, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_paint_set_shader")]
    public static partial void SetShader(nint paint, nint shader);

    [LibraryImport(Library, EntryPoint = "sk_paint_set_colorfilter")]
    public static partial void SetColorFilter(nint paint, nint filter);

    [LibraryImport(Library, EntryPoint = "sk_paint_set_blendmode")]
    public static partial void SetBlendMode(nint paint, SKBlendMode mode);
}
