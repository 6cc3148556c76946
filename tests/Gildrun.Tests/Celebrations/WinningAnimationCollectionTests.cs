/*
 * Follows one collection of two packs, a with b and c with d, through wins, a save, a load and a
 * restore by link. Progress is read from outside, by what ChooseAnimation offers, so Choices draws
 * many times and runs a frame before each draw.
 */
using Gildrun.Celebrations;
using Gildrun.Core;

namespace Gildrun.Tests.Celebrations;

public sealed class WinningAnimationCollectionTests : IDisposable
{
    const string RestoreConstant = "3e8c51f7a09d26";

    readonly GameStage stage = new(320, 200);
    readonly KTRWinningAnimations animations = new(new(
        new KTRWinningAnimationPack("1", [new("a", default), new("b", default)]), new KTRWinningAnimationPack("2", [new("c", default), new("d", default)])));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Packs_open_one_by_one_and_twenty_wins_without_a_new_animation_bring_one()
    {
        Assert.True(animations.HandleWinningAnimationPlayed("a"));
        for (var i = 0; i < 19; i++) Assert.False(animations.HandleWinningAnimationPlayed("a"));
        Assert.Equal("ab", Choices());

        // The twentieth repeat. From here only the uncollected b is offered, and this is the state
        // that is saved before b is won.
        animations.HandleWinningAnimationPlayed("a");
        using var store = new KTRDictionaryStorage();
        animations.SaveMyData(store);
        animations.HandleWinningAnimationPlayed("b");
        Assert.Equal("abcd", Choices());

        // Loading takes back the win of b, and with it the second pack.
        animations.LoadMyData(store);
        Assert.Equal("b", Choices());

        // One of the two packs comes back, for a player with a signed link.
        animations.AttemptWinningAnimPackRestoreFromUrl("2", KTRUtil.CalcMD5("1" + RestoreConstant));
        Assert.Equal("b", Choices());
        // The signature covers the pack's name, so the one made for pack 1 opened nothing when
        // sent with pack 2.
        animations.AttemptWinningAnimPackRestoreFromUrl("1", KTRUtil.CalcMD5("1" + RestoreConstant));
        Assert.True(animations.HasWinningAnimationBeenCollected("b") && !animations.HasWinningAnimationBeenCollected("c"));
    }

    string Choices() => string.Concat(Enumerable.Range(0, 100).Select(_ => ChooseLater()).Distinct().Order());

    // What is chosen depends on the time.
    string ChooseLater()
    {
        stage.RunFrame();
        return animations.ChooseAnimation().name;
    }
}
