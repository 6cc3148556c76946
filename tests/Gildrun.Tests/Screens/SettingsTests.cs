/*
 * Checks the settings menu together with the game rules and stored preferences behind it. The
 * constructor opens the menu on a stage with a fixed deal, and the tests then change settings
 * through the rows or directly in the game settings. They read the outcome from the visible labels
 * and controls, from the hints or from the windows that appear. Preferences outlive a stage, which
 * one test relies on and which makes the cleanup at the end necessary.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class SettingsTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the test of the next start puts a second stage in its place.
    /// </summary>
    GameStage stage = new(arguments: ["--deal", "12"]);

    public SettingsTests() => Open();

    static GameLogic Logic => GameManager.instance.gameLogic;

    static KTRListViewController Menu => UIManager.instance.settingsMenu!;

    /// <summary>
    /// Found by its ID and not by its label, and `Single` throws unless exactly one such row
    /// exists.
    /// </summary>
    static KTRListViewEntryModelToggle HouseRule =>
        SettingsMenu.Rows.OfType<KTRListViewEntryModelToggle>().Single(static row => row.ID == "HOUSE_RULES_COVERED_CARDS");

    public void Dispose()
    {
        stage.Dispose();
        // Windows of other tests must not turn.
        Preferences.DeleteAll();
    }

    [Fact]
    public void What_the_player_sets_is_there_after_the_next_start()
    {
        var before = Values();
        // The controls are copied to an array first, so that the search through the menu is over
        // before a change can alter what it walks through.
        foreach (var toggle in Switches.ToArray()) toggle.IsOn = !toggle.IsOn;
        // A selector is moved by switching on the end that is off.
        foreach (var selector in Selectors.ToArray()) (selector.leftEndToggle.IsOn ? selector.rightEndToggle : selector.leftEndToggle).IsOn = true;
        var changed = Values();
        // Each pair holds a name and a value, so an empty intersection means that no control kept
        // its old value.
        Assert.Empty(before.Intersect(changed));

        UIManager.instance.OnAndroidBackButtonPressed();
        // The new stage stands for the next start and finds what the first one stored. The menu
        // has to be opened again there.
        stage = new(isNewPlayer: false);
        Open();
        Assert.Equal(changed, Values());
    }

    [Fact]
    public void Rules_that_hold_from_the_next_deal_on_say_so()
    {
        GameManager.instance.gameSettings.hardModeOption = true;
        Menu.Refresh();
        Assert.Contains("Applies from the next deal.", Texts());
        Assert.False(Logic.GetIsCurrGameHardMode());

        Logic.DealNewRandomGame();
        Menu.Refresh();
        Assert.DoesNotContain("Applies from the next deal.", Texts());
        Assert.True(Logic.GetIsCurrGameHardMode());

        // All players have the same rules there, whatever comes next.
        Logic.logicState.currDeal = new(KTRDealBase.Type.Daily);
        // The option now differs from what the last deal was made with, yet a daily deal must not
        // bring the note back.
        GameManager.instance.gameSettings.hardModeOption = false;
        Menu.Refresh();
        Assert.DoesNotContain("Applies from the next deal.", Texts());
    }

    [Fact]
    public void The_house_rule_holds_at_once()
    {
        LeaveOnePairOfTheHouseRule();
        // Without the rule a card can't be paired with the one that covers it, so the count goes
        // from 0 to 1 below.
        Assert.Equal(0, Logic.hintManager.numUsefulMoves);

        HouseRule.setCheckBoxValue(true);
        Assert.Equal(1, Logic.hintManager.numUsefulMoves);
    }

    [Fact]
    public void Whoever_gives_up_the_house_rule_hears_that_no_pair_is_left()
    {
        LeaveOnePairOfTheHouseRule();
        HouseRule.setCheckBoxValue(true);
        stage.RunFor(6);
        HouseRule.setCheckBoxValue(false);
        UIManager.instance.OnAndroidBackButtonPressed();
        // The message must wait: nothing shows four seconds after the menu closes, but a window is
        // there after six.
        stage.RunFor(4);
        Assert.False(UIManager.instance.IsViewDisplayed());
        stage.RunFor(2);
        Assert.True(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void A_feature_has_its_row_as_soon_as_it_is_there()
    {
        var doors = UIManager.instance.doors;
        var goals = (doors.goalAnimations, doors.goalNotifications);
        // Without its doors the feature has no row, and the menu is opened anew after each change
        // to build its rows again.
        doors.goalAnimations = doors.goalNotifications = null;
        Open();
        Assert.DoesNotContain("Goals", Texts());

        (doors.goalAnimations, doors.goalNotifications) = goals;
        Open();
        Assert.Contains("Goals", Texts());
    }

    void Open()
    {
        UIManager.instance.ShowSettingsMenu();
        stage.RunFor(0.5f);
    }

    /// <summary>A Seven that covers a Six.</summary>
    void LeaveOnePairOfTheHouseRule()
    {
        // The deal has to be finished before its stacks are cleared. The moves found for the old
        // table are dropped last, so that the hints count the two cards left.
        stage.FinishDeal();
        var table = Logic.playfield;
        table.ClearAllStacks();
        var lower = table.tableaus[15];
        lower.AddAlways(table.deck.GetCard(KTRCard.Rank.Six, KTRCard.Suit.Clubs));
        lower.stacksCoveringMe[0].AddAlways(table.deck.GetCard(KTRCard.Rank.Seven, KTRCard.Suit.Clubs));
        Logic.hintManager.ClearUsefulMovesList();
    }

    static IEnumerable<string> Texts() => Menu.Object.AllInChildren<Label>(inactiveToo: false).Select(static label => label.Text);

    /// <summary>
    /// The two ends of a selector are toggles as well. They are left out here because they lie in a
    /// group, and are counted through `Selectors`.
    /// </summary>
    static IEnumerable<KTRToggle> Switches =>
        Menu.Object.AllInChildren<KTRToggle>(inactiveToo: false).Where(static toggle => toggle.Object.GetInParents<KTRToggleGroup>() is null);

    static IEnumerable<KTRToggleGroup> Selectors => Menu.Object.AllInChildren<KTRToggleGroup>(inactiveToo: false);

    /// <summary>
    /// A switch gives its own state, a selector whether its left end is on. Hidden controls are not
    /// included.
    /// </summary>
    static List<(string Name, bool Value)> Values() =>
    [
        .. Switches.Select(static toggle => (NameOf(toggle), toggle.IsOn)),
        .. Selectors.Select(static selector => (NameOf(selector), selector.leftEndToggle.IsOn)),
    ];

    /// <summary>
    /// The first visible label below the control serves as its name, and a control without one
    /// makes `First` throw.
    /// </summary>
    static string NameOf(Component control) => control.Object.AllInChildren<Label>(inactiveToo: false).First().Text;
}
