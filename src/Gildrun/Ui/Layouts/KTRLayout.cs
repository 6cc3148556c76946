/*
 * Describes a target or the present surroundings as four bit sets, and tells whether two such
 * descriptions go together. KTRMultiLayoutUI compares device and platform alone when it makes
 * element sets, so those for other orientations exist too, and uses the full IsMatch to choose the
 * one to show.
 */
namespace Gildrun.Ui;

/// <summary>What a screen is made for, or what the program runs on now. Every field is a set of values; -1 is any.</summary>
public sealed class KTRLayout(
    KTRLayout.LayoutDevices device = KTRLayout.LayoutDevices.Any,
    KTRLayout.LayoutOrientations orientation = KTRLayout.LayoutOrientations.Any,
    KTRLayout.LayoutAspectRatios aspectRatio = KTRLayout.LayoutAspectRatios.Any,
    KTRLayout.LayoutPlatforms platform = KTRLayout.LayoutPlatforms.Any)
{
    /// <summary>
    /// Each value is a bit of its own, so that they combine: Phone and Tablet together are 3. A
    /// further value needs the next free bit, 4.
    /// </summary>
    [Flags]
    public enum LayoutDevices { Any = -1, Phone = 1, Tablet = 2 }

    [Flags]
    public enum LayoutOrientations { Any = -1, Portrait = 1, Landscape = 2 }

    [Flags]
    public enum LayoutAspectRatios { Any = -1, FourThree = 1, SixteenNine = 2 }

    [Flags]
    public enum LayoutPlatforms { Any = -1, iOS = 1, Android = 2 }

    public LayoutDevices device { get; set; } = device;
    public LayoutOrientations orientation { get; set; } = orientation;
    public LayoutAspectRatios aspectRatio { get; set; } = aspectRatio;
    public LayoutPlatforms platform { get; set; } = platform;

    /// <summary>
    /// All four fields have to share a value. A null on either side matches nothing, and the order
    /// of the two makes no difference.
    /// </summary>
    public static bool IsMatch(KTRLayout? a, KTRLayout? b) => a is not null && b is not null &&
        a.IsDeviceMatch(b.device) && a.IsOrientationMatch(b.orientation) &&
        a.IsAspectRatioMatch(b.aspectRatio) && a.IsPlatformMatch(b.platform);

    /// <summary>The first template that fits the layout, or null.</summary>
    public static Template<T>? GetEligiblePrefabForLayout<T>(IEnumerable<Template<T>> templates, KTRLayout layout)
        where T : Component, KTRIMultiLayoutElement, new() =>
        templates.FirstOrDefault(template => IsMatch(template.Prototype.layoutType, layout));

    public bool IsDeviceMatch(LayoutDevices other) => Shares((int)device, (int)other);
    public bool IsOrientationMatch(LayoutOrientations other) => Shares((int)orientation, (int)other);
    public bool IsAspectRatioMatch(LayoutAspectRatios other) => Shares((int)aspectRatio, (int)other);
    public bool IsPlatformMatch(LayoutPlatforms other) => Shares((int)platform, (int)other);

    /// <summary>
    /// 3 and 2 share a bit, 1 and 2 do not. The sign is tested first because -1 &amp; 0 is 0, yet
    /// -1 has to match even an empty set.
    /// </summary>
    static bool Shares(int a, int b) => a < 0 || b < 0 || (a & b) != 0;
}
