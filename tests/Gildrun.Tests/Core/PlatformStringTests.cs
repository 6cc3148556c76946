/*
 * Checks how a text is picked from a list by store, server or platform. For stores and servers the
 * first entry that covers both wins, so the general entry has to stand last. For platforms an
 * entry of the running platform wins wherever it stands, and the last entry serves as the
 * fallback.
 */
using Gildrun.Core;
using static Gildrun.Core.KTRPlatformSchemeString;

namespace Gildrun.Tests.Core;

public sealed class PlatformStringTests
{
    /// <summary>
    /// Amazon with Dev fits neither of the two specific entries and falls through to the one that
    /// names no store or server.
    /// </summary>
    [Theory]
    [InlineData(PlatformTypeAndroid.Google, EnvironmentType.Prod, "X")]
    [InlineData(PlatformTypeAndroid.Amazon, EnvironmentType.Prod, "Y")]
    [InlineData(PlatformTypeAndroid.Amazon, EnvironmentType.Dev, "Z")]
    public void The_first_text_that_covers_store_and_server_is_taken(PlatformTypeAndroid store, EnvironmentType server, string text)
    {
        var strings = new KTRPlatformSchemeStrings
        {
            platformSchemeStrings =
            [
                new() { platformTypeAndroid = PlatformTypeAndroid.Google, environmentType = EnvironmentType.Prod, value = "X" },
                new() { platformTypeAndroid = PlatformTypeAndroid.Amazon, environmentType = EnvironmentType.Prod, value = "Y" },
                new() { value = "Z" },
            ],
        };
        Assert.Equal(text, strings.GetValue(PlatformTypeiOS.Free, store, server));
        // Without arguments the lookup goes by the running program's own store and server, which
        // the first entry covers here.
        Assert.Equal("X", strings.value);
    }

    [Fact]
    public void Without_an_own_text_a_platform_has_the_last_one()
    {
        var strings = new KTRPlatformStrings { values = [new(DevicePlatform.iOS, "B"), new(DevicePlatform.iOS, "C")] };
        Assert.Equal("C", strings.platformValue);
        // The Android text is put first, so finding it shows that the platform decides and not the
        // position.
        strings.values = [new(DevicePlatform.Android, "A"), .. strings.values];
        Assert.Equal("A", strings.platformValue);
    }
}
