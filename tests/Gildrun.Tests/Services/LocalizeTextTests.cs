/*
 * Checks the components that put a localized text on a label or the picture of a state on an
 * image, right after they are added or changed and without running a frame.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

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

        // The 4 fills the place in the text, and the capitals set for the label hold for the
        // override too.
        text.SetOverrideId(LocKey.KTR.LEADERBOARD_RANK, 4);
        Assert.Equal("RANK 4", label.Text);

        text.RevertOverride();
        Assert.Equal("KING", label.Text);
    }

    [Fact]
    public void Capitals_follow_the_language_and_tags_do_not()
    {
        using var stage = new GameStage();
        using var turkish = new Language("TR");
        var label = SceneObject.ForInterface("Label").Add<Label>();

        // The letters between the tags get Turkish capitals such as İ, while the tags must stay in
        // small letters to keep working as markup.
        label.Object.Add<LocalizeText>(made => (made.id, made.stringMod) = (LocKey.KTR.TERMS_UPDATE_PROMPT_PRIVACY_LINK, LocalizeText.StringModification.ToUpper));

        Assert.Equal("<link=\"PP\"><color=blue><u>GİZLİLİK POLİTİKASI</u></color></link>", label.Text);
    }

    [Fact]
    public void A_picture_follows_the_state_it_stands_for()
    {
        using var stage = new GameStage();
        var picture = SceneObject.ForInterface("Picture").Add<Picture>();
        var swapper = picture.Object.Add<KTRHotSwapImage>(made => made.bank = ImageBanks.SettingsIcons);

        swapper.SwapTo(ImageBanks.SettingsIconType.DarkMode);
        var shown = picture.Sprite;
        // Swapping to 0 must change nothing: the sprite stays and the index remains the 7 that
        // dark mode gave.
        swapper.SwapTo(0);

        Assert.True(shown.Exists());
        Assert.Equal((shown, 7), (picture.Sprite, swapper.currentHotSwapIndex));
    }
}
