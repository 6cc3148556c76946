/*
 * Skia draws into a surface in ordinary memory, and SDL's renderer brings the result to the
 * window. Prepare makes surface and texture as a pair of equal size, and Show copies one into the
 * other, so Prepare must have run before Show.
 */
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Hosting;

/// <summary>Draws into memory and shows that as a texture, where no graphics card can draw.</summary>
sealed unsafe class CpuSurface : WindowSurface
{
    readonly SDL_Renderer* renderer;
    SDL_Texture* texture;
    SKSurface? surface;
    int width, height;

    CpuSurface(SDL_Renderer* renderer) => this.renderer = renderer;

    public static CpuSurface? TryCreate(SDL_Window* window)
    {
        var renderer = SDL_CreateRenderer(window, (byte*)null);
        return renderer is null ? null : new(renderer);
    }

    public override void Dispose()
    {
        surface?.Dispose();
        // Frees the renderer's textures as well, so the texture needs no call of its own.
        SDL_DestroyRenderer(renderer);
    }

    protected override SKSurface Prepare(int newWidth, int newHeight)
    {
        if (surface is not null && (width, height) == (newWidth, newHeight)) return surface;

        (width, height) = (newWidth, newHeight);
        surface?.Dispose();
        if (texture is not null) SDL_DestroyTexture(texture);
        // SDL names these formats from the highest bits down: on a little-endian machine ARGB8888
        // lies in memory as blue, green, red, alpha.
        var format = SkiaPixels.IsBlueFirst ? SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 : SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888;
        texture = SDL_CreateTexture(renderer, format, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, width, height);
        return surface = SKSurface.Create(SkiaPixels.NativeInfo(width, height));
    }

    protected override SKSurface MakeAside(SKImageInfo info) => SKSurface.Create(info);

    protected override void Show()
    {
        using var pixels = surface!.PeekPixels();
        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        // Without rectangles the whole texture is stretched over the whole target.
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }
}
