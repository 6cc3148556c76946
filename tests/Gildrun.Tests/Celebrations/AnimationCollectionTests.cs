/*
 * Tests the collection of winning animations: a preview from the menu during a deal, and the popup
 * about a new animation after a win. For the preview, Describe writes down the table before and
 * after, and the two texts must be equal. The stage starts with the last pair on the table, so
 * that a single click on a card wins the game.
 */
using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Tests.Celebrations;

public sealed class AnimationCollectionTests : IDisposable
{
    readonly GameStage stage = new(320, 200, "--last-pair", "--win", "Fans");

    static GameLogic Logic => GameManager.instance.gameLogic;
    static GildrunPlayfield Table => Logic.playfield;
    static KTRAnimationCollectionMenuController? Menu => UIManager.instance.GetShowingUI<KTRAnimationCollectionMenuController>();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The seconds are how long the preview runs before the action. The first row does nothing and
    /// waits 5.5 s for the animation to end; the others break it off after one second.
    /// </summary>
    public static TheoryData<string, float, Action> Ends => new()
    {
        { "by itself", 5.5f, static () => { } },
        { "by Escape", 1, static () => UIManager.instance.OnAndroidBackButtonPressed() },
        { "with its window", 1, static () => UIManager.instance.DismissAllViewsImmediately() },
    };

    [Theory]
    [MemberData(nameof(Ends))]
    public void A_preview_leaves_the_deal_as_it_was(string way, float seconds, Action end)
    {
        // Counts "Gears" as played, so that the collection has an animation to preview. Below, all
        // cells are clicked, so the test needn't know where it stands.
        Logic.winningAnimations.HandleWinningAnimationPlayed("Gears");
        stage.RunFor(1);
        var before = Describe();
        UIManager.instance.ShowSettingsMenu();
        UIManager.instance.doors.winningAnimations!();
        stage.RunFor(0.5f);
        foreach (var cell in Menu!.Object.AllInChildren<KTRAnimationCollectionPackItemView>()) cell.collectedButton.OnPointerClick(new());
        stage.RunFor(0.5f);
        // While the preview plays, the deck is hidden but the game must still count as in
        // progress.
        Assert.True(Menu is { IsCovering: true } && !Table.deck.Object.ActiveInTree && Logic.IsGameInProgress(), $"The one that ends {way} does not play");

        stage.RunFor(seconds);
        end();
        stage.RunFor(0.5f);
        Assert.False(Menu is { IsCovering: true });
        // The menu may still be open when only the preview has ended, so it is closed before the
        // table is compared.
        UIManager.instance.DismissAllViewsImmediately();
        Assert.Equal(before, Describe());
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void Whoever_has_some_experience_hears_of_a_new_animation_and_can_not_miss_the_first_one(int level, bool hears)
    {
        // Sets the level by way of a restore request, which comes with a matching digest.
        KTRProgressionManager.instance.AttemptRestoreFromUrl($"{level}", KTRUtil.CalcMD5(level + "6f0b92d5e1a74c38"));
        Logic.HandleCardClicked(Table.tableaus[0].GetTopCard()!);
        stage.FinishCelebration();
        stage.RunFor(1);
        // This touch ends the celebration. At level 1 nothing follows, but at level 3 the popup is
        // on its way and must appear in spite of the touch. Only the next touch, once it has been
        // shown, closes it.
        Logic.OnTouchStarted(default);
        Assert.Equal(hears, Logic.showingCollectionPopupFlag);
        if (!hears) return;

        stage.RunFor(2.5f);
        Assert.True(UIManager.instance.IsShowingUI<KTRAnimationCollectionPopupController>());
        // Now it has been seen.
        Logic.OnTouchStarted(default);
        Assert.False(UIManager.instance.IsShowingUI<KTRAnimationCollectionPopupController>());
    }

    /// <summary>
    /// Covers the cards of both decks, including hidden ones. The number of the table's children
    /// would give away a figure left behind, and the time a clock that ran on.
    /// </summary>
    static string Describe() => string.Join('\n',
        Table.deck.myCards.Concat(Table.extraCardsDeck.myCards).Select(static card => $"{card} {card.GetVisibility()} {card.Object.ActiveInTree} {card.Transform.Position}")
            .Append($"{Table.Object.Children.Count} {Logic.gameplayTime} {Logic.IsGameInProgress()}"));
}
