using System.Runtime.InteropServices;
using System.Text;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    // When the system doesn't know its monitor.
    const float UsualScreenDPI = 240;

    /// <summary>The program's version as players read it.</summary>
    public static string versionFull => Device.Version is "" or "0" ? "0.0.0" : Device.Version;

    /// <summary>The game was written for this one, and every player's files and tests go by it.</summary>
    public static DevicePlatform GetCompiledPlatform() => DevicePlatform.Android;

    public static float GetScreenDPI() => Screen.Density > 0 ? Screen.Density : UsualScreenDPI;
    public static float GetScreenVectorLengthInches(float screenX, float screenY) => new Vector2(screenX, screenY).Length() / GetScreenDPI();
    public static float GetScreenDiagonal() => GetScreenVectorLengthInches(Screen.Width, Screen.Height);
    public static float GetScreenAspectRatio() => (float)Math.Max(Screen.Width, Screen.Height) / Math.Min(Screen.Width, Screen.Height);

    /// <summary>Long screens must be larger to count as a tablet's.</summary>
    public static bool IsDeviceTablet() => GetScreenDiagonal() >= (GetScreenAspectRatio() < 1.4f ? 5 : 7);

    /// <summary>In pixels of the screen.</summary>
    public static Rect GetSafeAreaRect() => Screen.SafeArea;

    /// <summary>In the units of a canvas, which covers the screen and has this size.</summary>
    public static Rect GetSafeAreaInUISpace(Vector2 canvasSize)
    {
        var unit = canvasSize / new Vector2(Screen.Width, Screen.Height);
        return new(Screen.SafeArea.Min * unit, Screen.SafeArea.Size * unit);
    }

    /// <summary>Takes a rectangle that is stretched over its whole canvas back to what is free.</summary>
    public static void UpdateFullscreenRectTransformToSafeAreaSize(UIRect rectTransform)
    {
        var canvasSize = rectTransform.Size - rectTransform.SizeOffset;
        var free = GetSafeAreaInUISpace(canvasSize);
        rectTransform.OffsetMin = free.Min;
        rectTransform.OffsetMax = free.Max - canvasSize;
    }

    /// <summary>As a camera sees it whose world units are pixels.</summary>
    public static Rect GetSafeAreaInWorldSpace(Camera gameCamera)
    {
        var center = gameCamera.ScreenToWorld(Screen.SafeArea.Center);
        return new(new Vector2(center.X, center.Y) - Screen.SafeArea.Size / 2, Screen.SafeArea.Size);
    }

    /// <summary>Whether something keeps the picture from using the whole screen.</summary>
    public static bool DeviceHasSafeArea()
    {
        const float tolerance = 0.0001f;
        var free = Screen.SafeArea;
        return MathF.Abs(free.X) > tolerance || MathF.Abs(free.Y) > tolerance
            || MathF.Abs(free.Width - Screen.Width) > tolerance || MathF.Abs(free.Height - Screen.Height) > tolerance;
    }

    public static string GetCPUArchitecture() => RuntimeInformation.ProcessArchitecture.ToString();

    /// <summary>In megabytes.</summary>
    public static int GetDeviceRAMSize() => Device.MemoryMegabytes;

    // No advertising and no event pipeline are connected, so there are no ids to tell players by.
    public static string GetDeviceId() => "0000-0000-0000-0000";
    public static string GetTreasureId() => "";

    public static string GetDeviceOSVersion() => GetAndroidOSVersionString();
    public static string GetDeviceModel() => GetAndroidDeviceModel();
    public static bool IsInternetAvailable() => Device.Reachability != Reachability.None;

    /// <summary>Puts facts about program and machine into a link, in place of their names in brackets.</summary>
    public static void ReplaceStringBuilderDataParameters(StringBuilder link) => link
        .Replace("[appVersion]", EscapeLongDataString(versionFull))
        .Replace("[appLanguage]", EscapeLongDataString(Language.Code))
        .Replace("[deviceRegion]", EscapeLongDataString(GetCountryCode()))
        .Replace("[deviceOsVersion]", EscapeLongDataString(GetDeviceOSVersion()))
        .Replace("[treasureDataId]", EscapeLongDataString(GetTreasureId()))
        .Replace("[deviceId]", EscapeLongDataString(GetDeviceId()))
        .Replace("[deviceModel]", EscapeLongDataString(GetDeviceModel()));
}
