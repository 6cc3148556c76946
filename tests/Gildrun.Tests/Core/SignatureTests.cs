/*
 * Checks the digests, request signatures, URL parameters and token payloads that KTRUtil computes,
 * mostly by comparing them with fixed answers. The signature cases spell out the text that is
 * signed, so a mismatch points to the order or format of the parameters.
 */
using System.Diagnostics;
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class SignatureTests
{
    [Fact]
    public void Digests_are_those_of_the_servers()
    {
        Assert.Equal("d41d8cd98f00b204e9800998ecf8427e", KTRUtil.CalcMD5(null));
        // A letter outside ASCII is digested as a question mark.
        Assert.Equal(KTRUtil.CalcMD5("?"), KTRUtil.CalcMD5("é"));

        var file = Path.GetTempFileName();
        File.WriteAllText(file, "a?b");
        Assert.Equal(KTRUtil.CalcMD5("a?b"), KTRUtil.CalcMD5FromFile(file));
        File.Delete(file);
        Assert.Equal("", KTRUtil.CalcMD5FromFile(file));
    }

    /// <summary>
    /// The null entry is dropped and the rest sorted without regard to case: pf, Stat, v. An
    /// ordinal sort would put Stat first.
    /// </summary>
    [Theory]
    [InlineData(false, "", "x%20yTrue0")]
    [InlineData(false, "salt", "x%20yTrue0salt")]
    [InlineData(true, null, "&pf=x%20y&Stat=True&v=0")]
    public void A_signature_covers_the_sorted_parameters(bool withNames, string? salt, string signed)
    {
        var parameters = new Dictionary<string, object?> { ["v"] = 0, ["Stat"] = true, ["a"] = null, ["pf"] = "x y" };
        Assert.Equal(KTRUtil.CalcMD5(signed), KTRUtil.CalcServerSignatureFromDictionary(parameters, withNames, salt));
    }

    /// <summary>
    /// The name matches in either case but only as a whole, so grid is not id. The value stays
    /// percent-encoded, and a fragment after it gives null.
    /// </summary>
    [Theory]
    [InlineData("http://x/y?ID=42&x=1", "42")]
    [InlineData("http://x/y?a=1&id=4%202", "4%202")]
    [InlineData("http://x/y?id=42#top", null)]
    [InlineData("http://x/y?grid=42", null)]
    public void A_parameter_is_found_in_a_url(string url, string? value) => Assert.Equal(value, KTRUtil.GetUrlParamByName("id", url));

    // The game stands still meanwhile, and anyone can write a link.
    [Fact]
    public void An_odd_url_of_any_length_is_read_at_once()
    {
        // Each of the 15000 repeats could begin a match that the # spoils at the end, so a search
        // that rescans the rest each time would exceed the limit below.
        var url = string.Concat(Enumerable.Repeat("?id=", 15000)) + "#";
        var time = Stopwatch.StartNew();
        Assert.Null(KTRUtil.GetUrlParamByName("id", url));
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 4);
    }

    [Fact]
    public void A_token_gives_its_claims_and_a_broken_one_never_reaches_the_log()
    {
        var claims = KTRUtil.GetJsonWebTokenPayloadDictionary(KTRUtil.GenerateRandomJwt("ann+é@example.org"));
        Assert.Equal("ann+é@example.org", claims!["sub"]);
        Assert.IsType<long>(claims["iat"]);
        // This payload has + and / from plain base64 and lacks its padding; both must be accepted.
        Assert.Equal("~~~???", KTRUtil.GetJsonWebTokenPayloadDictionary("x.eyJhIjoifn5+Pz8/In0")!["a"]);
        Assert.Null(KTRUtil.GetJsonWebTokenPayloadDictionary("x." + KTRUtil.Base64UrlEncode("[1]")));

        using var log = new LogLines();
        foreach (var broken in new[] { "secret", "x.secre", "x." + KTRUtil.Base64UrlEncode("{secret") })
            Assert.Empty(KTRUtil.GetJsonWebTokenPayloadDictionary(broken)!);
        // Two lines for each of the three broken tokens.
        Assert.Equal(6, log.Count);
        Assert.DoesNotContain(log, line => line.Contains("secre"));
    }
}
