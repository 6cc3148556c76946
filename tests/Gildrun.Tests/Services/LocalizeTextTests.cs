using Gildrun.Services;

namespace Gildrun.Tests.Services;

public class LocalizeTextTests
{
    [Fact]
    public void A_label_shows_its_own_text_or_the_one_that_took_its_place()
    {
        using var stage = new GameStage();
        var label = SceneObject.ForInterface("Label").Add<Label>();

        var text = label.Object.Add<LocalizeText>(made => (made.id, made.stringMod) = (LocKey.KTR.KING, LocalizeText.StringModification.ToUpper));
        Assert.Equal("KING", label.Text);

        text.SetOverrideId(LocKey.KTR.LEADERBOARD_RANK, 4);
        Assert.Equal("RANK 4", label.Text);

        text.RevertOverride();
        Assert.Equal("KING", label.Text);
    }

    [Fact]
    public void A_picture_follows_the_state_it_stands_for()
    {
        using var stage = new GameStage();
        var picture = SceneObject.ForInterface("Picture").Add<Picture>();
        var swapper = picture.Object.Add<KTRHotSwapImage>(made => made.bank = ImageBanks.SettingsIcons);

        swapper.SwapTo(ImageBanks.SettingsIconType.DarkMode);
        var shown = picture.Sprite;
        swapper.SwapTo(0);

        Assert.True(shown.Exists());
        Assert.Equal((shown, 7), (picture.Sprite, swapper.currentHotSwapIndex));
    }
}
