/*
 * Checks how features read advert parameters from a JSON file and hear that they are ready. The
 * constructor writes the file before a test calls InitializeAds, and the news arrives with the
 * next frame.
 */
using Gildrun.Ads;
using Gildrun.Engagement;

namespace Gildrun.Tests.Ads;

public sealed class AdParameterTests : IDisposable
{
    readonly string file = Path.Combine(Folders.Data, "parameters.json");
    readonly OffscreenHost host = new();
    readonly Loop loop;
    readonly SceneObject managers;
    readonly KTRAdManager ads;

    public AdParameterTests()
    {
        loop = new(host);
        managers = new("Managers");
        managers.Add<KTRAnalyticsManager>();
        ads = managers.Add<KTRAdManager>();
        File.WriteAllText(file, """{"seconds": 12, "isOn": true, "name": "x"}""");
    }

    public void Dispose()
    {
        managers.DestroyNow();
        host.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Everybody_hears_of_the_parameters_once()
    {
        var heard = new List<string>();
        Action twice = () => heard.Add($"{ads.GetAdParamInt("seconds", 7)} {ads.GetAdParamBool("isOn", false)} {ads.GetAdParamString("name", "")}");
        // The same callback is registered on both sides of one that throws, yet it must run just
        // once and the failure must not stop the frame.
        ads.RegisterOnAdParamsReadyCB(twice);
        ads.RegisterOnAdParamsReadyCB(() => throw new InvalidOperationException("One feature fails"));
        ads.RegisterOnAdParamsReadyCB(twice);
        ads.InitializeAds();
        Assert.Empty(heard);

        loop.RunFrame();
        Assert.Equal(["12 True x"], heard);
        // Whoever registers after the parameters are ready is called at once. Initializing again
        // calls nobody, so the count stays at two.
        ads.RegisterOnAdParamsReadyCB(() => heard.Add("late"));
        Assert.Equal("late", heard[^1]);

        ads.InitializeAds();
        loop.RunFrame();
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void What_is_unknown_or_of_another_kind_has_the_readers_default()
    {
        Assert.Equal(7, ads.GetAdParamInt("seconds", 7));
        ads.InitializeAds();
        loop.RunFrame();
        // A text read as a number, a number read as a bool and a missing name each give the
        // default passed in.
        Assert.Equal((5, true, "none"), (ads.GetAdParamInt("name", 5), ads.GetAdParamBool("seconds", true), ads.GetAdParamString("other", "none")));
    }
}
