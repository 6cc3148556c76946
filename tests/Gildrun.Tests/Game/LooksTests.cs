/*
 * Checks that the chosen face, back and background outlast a restart, and how they go together
 * with lent looks, dark mode and choices from another device. Choose sets all three by number and
 * Chosen reads them back. Logic and Options ask GameManager.instance each time, so after
 * StartAgain they belong to the new game.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public sealed class LooksTests : IDisposable
{
    GameStage stage = new(320, 200);

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRCustomizationOptions Options => Logic.playCustomizationOptions;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Chosen_looks_are_kept_and_lent_ones_are_given_back()
    {
        Choose(face: 1001, back: 3, background: 4);
        Logic.CacheCurrentCustomizationOptions();
        StartAgain();
        Assert.Equal((1001, 3, 4), Chosen);

        var lent = new KTRResourceDefinition { UniqueId = 70, IsTemporaryUnlockOption = true, assetBundleName = "Images/Cards/backs", resourceName = "b5" };
        Logic.ChangeCardVisuals(Logic.currentCardFace, lent);
        // Caching while a lent back is in use must not store it: what is restored next has to be
        // back 3, not 70.
        Logic.CacheCurrentCustomizationOptions();
        Logic.RestoreCachedCustomizationOptions();
        Assert.Equal((1001, 3, 4), Chosen);
    }

    /// <summary>
    /// The two rows differ only in the face, so one look that is not dark is enough to end the mode
    /// at the next start.
    /// </summary>
    [Theory]
    [InlineData(10, 2, 3, true)]
    [InlineData(9, 2, 3, false)]
    public void Dark_mode_lasts_as_long_as_all_looks_are_dark(int face, int back, int background, bool lasts)
    {
        GameManager.instance.gameSettings.isDarkModeEnabled = true;
        Choose(face, back, background);
        StartAgain();

        Assert.Equal(lasts, GameManager.instance.gameSettings.isDarkModeEnabled);
    }

    /// <summary>
    /// A new game has face 9 here. If the other device still has what it had before, nothing was
    /// chosen there and 9 stays; a change from 0 to 1 is taken over; 4711 belongs to no known face
    /// and is ignored.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 9)]
    [InlineData(1, 0, 1)]
    [InlineData(4711, 0, 9)]
    public void A_face_chosen_on_another_device_is_taken_over(int incoming, int former, int expected)
    {
        using var cloud = new KTRDictionaryStorage();
        using var before = new KTRDictionaryStorage();
        cloud.SetInt("KTRGameLogic.CurrentCardFaceID", incoming);
        before.SetInt("KTRGameLogic.CurrentCardFaceID", former);
        Logic.MergeNewDataFromCloud(cloud, before);

        Assert.Equal((expected, 0, 0), Chosen);
    }

    static (int Face, int Back, int Background) Chosen =>
        (Logic.currentCardFace.UniqueId, Logic.currentCardBack.UniqueId, Logic.currentBackground.UniqueId);

    static void Choose(int face, int back, int background)
    {
        Logic.ChangeCardVisuals(Options.GetCardFaceForId(face)!, Options.GetCardBackForId(back)!);
        Logic.ChangeBackground(Options.GetBackgroundForId(background)!);
    }

    void StartAgain()
    {
        // Saving must come before the old stage goes, and without regard to the time since the
        // last save, or the new stage, started for a known player, would not find the looks.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
    }
}
