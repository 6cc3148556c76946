/*
 * Checks the links that give back a player's level or the numbers of several events. A link
 * carries the data and an MD5 hash of the data followed by a constant, and it is taken only if
 * both agree. Level links are tried as a start argument and in a running game, each time on a new
 * GameStage, so that no level is carried over.
 */
using Gildrun.Core;
using Gildrun.Progression;

namespace Gildrun.Tests.Core;

public sealed class RestoreLinkTests
{
    const string LevelConstant = "6f0b92d5e1a74c38", MultiConstant = "q7Tz0vLw4KmXe9R";

    /// <summary>
    /// Level 1 is what a new game has, so it stands for a refused link. The name of the parameter
    /// may be in capitals but the hash may not, and 8 fails because the hash was made for 7.
    /// </summary>
    [Theory]
    [InlineData("gildrun://parameters?prgrst=7&prgrsth={0}", 7)]
    [InlineData("gildrun://launch%3Fx=%26&PRGRST=7&prgrsth={0}", 7)]
    [InlineData("gildrun://parameters?prgrst=7&prgrsth={1}", 1)]
    [InlineData("gildrun://parameters?prgrst=8&prgrsth={0}", 1)]
    [InlineData("gildrun://parameters?prgrst=7", 1)]
    [InlineData("gildrun://elsewhere?prgrst=7&prgrsth={0}", 1)]
    public void A_signed_link_gives_the_level_back_at_the_start_and_later(string form, int level)
    {
        var hash = KTRUtil.CalcMD5("7" + LevelConstant);
        var link = string.Format(form, hash, hash.ToUpperInvariant());
        using (new GameStage(arguments: [link])) Assert.Equal(level, (int)KTRProgressionManager.instance.GetPlayerLevel());

        using var stage = new GameStage();
        KTRGameManagerBase.instance.OnDeepLinkActivated(link);
        Assert.Equal(level, (int)KTRProgressionManager.instance.GetPlayerLevel());
    }

    /// <summary>
    /// The hash is made over the decoded text. %7C is the bar, and %257C becomes %7C and then the
    /// bar, so data encoded twice passes too. A key that occurs twice is refused in spite of its
    /// right hash.
    /// </summary>
    [Theory]
    [InlineData("a:1|b:2", "a:1%7Cb:2", null)]
    [InlineData("a:1|b:2", "a%3A1%257Cb%3A2", null)]
    [InlineData("a:1|a:2", "a:1|a:2", "Multi restore link contained multiple parameters with key a")]
    [InlineData("a:1|b:2", "a:1|b:3", "Data restore hash code does not match. Restore data = a:1|b:3")]
    public void Numbers_of_several_events_come_in_one_link(string signed, string sent, string? complaint)
    {
        using var stage = new GameStage();
        using var log = new LogLines();
        KTRGameManagerBase.instance.OnDeepLinkActivated($"gildrun://parameters?mrst={sent}&mrsth={KTRUtil.CalcMD5(signed + MultiConstant)}");
        // Without an expected complaint no line may contain "estore", the letters that Restore and
        // restore share, so either complaint would be noticed.
        Assert.Equal(complaint is null ? 0 : 1, log.Count(line => line.Contains(complaint ?? "estore")));
    }
}
