/*
 * Checks the ways in which an unlockable card back becomes available: by a link, from a save and
 * by a cloud merge. Each test brings the reward in through the game's own entry point and then
 * asks whether the card back with id 1000 is active.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using static Gildrun.Tests.Packed;

namespace Gildrun.Tests.Progression;

public sealed class RewardTests : IDisposable
{
    const string Constant = "k3w8f0zq5mt7h1c";

    readonly GameStage stage = new(320, 200);

    static KTRVisualCustomizationUnlockableRewards Rewards => GameManager.instance.unlockableRewards;
    static bool IsOffered => GameManager.instance.gameLogic.playCustomizationOptions.GetCardBackForId(1000)!.IsActive;

    public static TheoryData<string, bool> Codes => new()
    {
        { Pack("gilt"), true },
        { Pack("gone|gilt"), true },
        { Pack(" "), false },
        { Pack("gilt" + new string('|', 50_000_000)), false },
        { "gilt", false },
        { Convert.ToBase64String("gilt"u8), false },
    };

    [Theory]
    [MemberData(nameof(Codes))]
    public void A_link_gives_lost_rewards_back(string code, bool isGivenBack)
    {
        Assert.False(IsOffered);
        // With a wrong checksum nothing may change, whatever the code holds.
        KTRGameManagerBase.instance.OnDeepLinkActivated($"gildrun://parameters?urwd={Uri.EscapeDataString(code)}&urwdh=0");
        Assert.False(IsOffered);

        // The checksum is taken over the code before it is escaped for the link.
        KTRGameManagerBase.instance.OnDeepLinkActivated($"gildrun://parameters?urwd={Uri.EscapeDataString(code)}&urwdh={KTRUtil.CalcMD5(code + Constant)}");
        Assert.Equal(isGivenBack, IsOffered);
    }

    [Theory]
    [InlineData("gilt=1", true)]
    [InlineData("gilt=0,gilt=1", false)]
    [InlineData("=1,gilt,DYNAMICREWARD%0%1000=1", true)]
    [InlineData("DYNAMICREWARD%0%1000%1=1,DYNAMICREWARD%7%1000=1", false)]
    public void Only_what_was_earned_is_offered(string saved, bool isOffered)
    {
        var save = new KTRDictionaryStorage();
        save.SetString("KTRVisualCustomizationUnlockableRewards", saved);
        // A later duplicate does not override the first entry. Entries without a name or a value
        // are skipped and the rest still counts, while a dynamic reward with a part too many or
        // with 7 in place of 0 gives nothing.
        Rewards.LoadMyData(save);
        Assert.Equal(isOffered, IsOffered);
    }

    [Fact]
    public void What_was_earned_on_another_device_is_offered_here()
    {
        using var cloud = new KTRDictionaryStorage();
        using var before = new KTRDictionaryStorage();
        cloud.SetString("KTRVisualCustomizationUnlockableRewards", "gilt=1");
        // The earlier cloud state is empty, so the reward is new since then.
        GameManager.instance.MergeNewDataFromCloud(cloud, before);
        Assert.True(IsOffered);
    }

    public void Dispose() => stage.Dispose();
}
