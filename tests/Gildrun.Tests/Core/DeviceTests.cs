/*
 * Checks what KTRUtil concludes from the device: whether it is a tablet, which edges to leave
 * free, which country's rules hold and what goes into a link. Screen facts come from an
 * OffscreenHost, which counts once a Loop is made on it. Country facts come from the static
 * IPhoneSystem.Current, which is replaced by a SystemIn and put back after each test.
 */
using System.Text;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Tests.Core;

public sealed class DeviceTests : IDisposable
{
    /// <summary>
    /// Naming IPhoneSystem again beside the base class lets this explicit method take the place of
    /// the inherited one when called through the interface.
    /// </summary>
    sealed class SystemIn(string country) : DesktopSystem, IPhoneSystem
    {
        string IPhoneSystem.GetCountryCode(bool byLanguageOnly) => country;
    }

    readonly IPhoneSystem system = IPhoneSystem.Current;

    public void Dispose() => IPhoneSystem.Current = system;

    /// <summary>
    /// The inches are those of the diagonal: 1536 by 2048 dots make 2560, and 2560 / 326 is 7.9.
    /// With density 0 the last row has 2203 / 240, or 9.2 inches.
    /// </summary>
    [Theory]
    [InlineData(1280, 800, 96, true)]    // a window on a usual monitor
    [InlineData(1170, 2532, 460, false)] // a phone of 6.1 inches
    [InlineData(1536, 2048, 326, true)]  // a small tablet of 7.9 inches
    [InlineData(1080, 1440, 340, true)]  // 5.3 inches, but not long
    [InlineData(1080, 1920, 0, true)]    // an unknown monitor counts as one of 240 dots
    public void Size_and_shape_make_a_tablet(int width, int height, float density, bool isTablet)
    {
        using var host = new OffscreenHost(width, height) { Density = density };
        _ = new Loop(host);
        Assert.Equal(isTablet, KTRUtil.IsDeviceTablet());
    }

    [Fact]
    public void What_the_system_covers_is_left_free()
    {
        using var host = new OffscreenHost(1000, 500);
        _ = new Loop(host);
        Assert.False(KTRUtil.DeviceHasSafeArea());

        _ = new Loop(host, new Arguments("--insets", "100,0,50,10"));
        Assert.True(KTRUtil.DeviceHasSafeArea());

        var canvas = SceneObject.ForInterface("Canvas", null);
        canvas.Rect.SizeOffset = new(2000, 1000);
        var whole = SceneObject.ForInterface("Whole", canvas).Rect;
        (whole.AnchorMin, whole.AnchorMax) = (Vector2.Zero, Vector2.One);
        KTRUtil.UpdateFullscreenRectTransformToSafeAreaSize(whole);
        // The second call shows that the margins are set anew and don't add up.
        KTRUtil.UpdateFullscreenRectTransformToSafeAreaSize(whole);

        // The canvas has twice the host's size, so the insets of 100 left, 50 right and 10 above
        // are doubled. The upper corner's offsets point inwards and are negative.
        Assert.Equal((new Vector2(200, 0), new Vector2(-100, -20)), (whole.OffsetMin, whole.OffsetMax));
        canvas.DestroyNow();
    }

    /// <summary>
    /// Case and the part after the hyphen don't matter. CH counts too, so the group is wider than
    /// the member states.
    /// </summary>
    [Theory]
    [InlineData("fr", true, false)]
    [InlineData("ES-CT", true, false)]
    [InlineData("CH", true, false)]
    [InlineData("us-CA", false, true)]
    [InlineData("", true, true)] // to be safe, unless told otherwise
    public void Rights_go_by_the_country(string code, bool isInEU, bool isUS)
    {
        IPhoneSystem.Current = new SystemIn(code);
        Assert.Equal((isInEU, isUS), (KTRUtil.IsCountryInEU(), KTRUtil.IsCountryUS()));
    }

    [Fact]
    public void A_link_tells_what_it_is_asked_for()
    {
        IPhoneSystem.Current = new SystemIn("US-CA");
        var link = new StringBuilder("https://example.org/?id=[deviceId]&again=[deviceId]&region=[deviceRegion]&v=[appVersion]");
        KTRUtil.ReplaceStringBuilderDataParameters(link);
        Assert.Equal($"https://example.org/?id=0000-0000-0000-0000&again=0000-0000-0000-0000&region=US-CA&v={KTRUtil.versionFull}", link.ToString());
    }
}
