/*
 * Drives a settings menu the way a player does, by clicking on the text of its rows, and checks
 * both the values behind the rows and what the labels say. The constructor builds one menu whose
 * rows read and write isOn and chosen through delegates, shows it and waits until it stands still.
 * xUnit makes a new instance for each test, so these values start afresh. Click and LabelsThatSay
 * find rows by their visible text, which therefore has to be unique where a test clicks.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class ListViewTests : IDisposable
{
    readonly GameStage stage = new();
    /// <summary>
    /// Kept apart from the other entries so that tests can read isCollapsed directly from the
    /// model.
    /// </summary>
    readonly KTRListViewEntryModelHeader heading;
    readonly KTRListViewController menu;
    bool isOn;
    int chosen = 1;

    public ListViewTests()
    {
        // The stage is created by its field initializer, before this body runs, so the manager's
        // instance is there to be used.
        heading = new() { header = "More" };
        menu = KTRUIManager.instance.CreateSettingsMenu("List",
        [
            new KTRListViewEntryModelToggle { ID = "switch", name = "Switch", getCheckBoxValue = () => isOn, setCheckBoxValue = value => isOn = value },
            new KTRListViewEntryModelStat { name = "Figure", stat = () => isOn ? "on" : "off" },
            heading,
            new KTRListViewEntryModelLink { ID = "link", name = "Link", onSelected = () => isOn = !isOn, visible = () => isOn },
            new KTRListViewEntryModelStat { ID = "another", name = "Another", stat = static () => "1" },
            .. Enumerable.Range(1, 2).Select(number => new KTRListViewEntryModelToggle
            {
                name = $"Choice {number}", displayAsRadioButton = true,
                getCheckBoxValue = () => chosen == number, setCheckBoxValue = _ => chosen = number,
            }),
        ], "Test");
        KTRUIManager.instance.ShowView(menu);
        stage.RunFor(0.5f);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void What_the_player_changes_is_written_and_shown_by_all_rows()
    {
        var height = Height;
        Click("Switch");
        Assert.True(isOn);
        Assert.Single(LabelsThatSay("on"));
        // Switching on also makes the "link" row visible, and one more row makes the content
        // higher.
        Assert.True(Height > height);
        Assert.Single(LabelsThatSay("Link"));
    }

    [Fact]
    public void A_heading_folds_its_rows_away_and_back()
    {
        var height = Height;
        Click("More");
        Assert.True(heading.isCollapsed);
        Assert.True(Height < height);

        Click("More");
        Assert.Equal((false, height), (heading.isCollapsed, Height));

        menu.SetAllHeadersCollapseState(true);
        Assert.True(heading.isCollapsed);
        // Reaching for a row beneath a folded heading unfolds that heading, which is why
        // isCollapsed turns false without a click.
        menu.ForEachEntryWithID("another", static row => row.AddBadgeToButton(0));
        Assert.False(heading.isCollapsed);
    }

    [Fact]
    public void Rows_that_unfold_at_the_end_of_a_long_list_come_into_sight()
    {
        // The first four models are used twice, once above the heading and once folded away
        // beneath it.
        var rows = Enumerable.Range(0, 20).Select(static _ => new KTRListViewEntryModelLink { name = "Row" }).ToArray();
        menu.AddEntries([.. rows, new KTRListViewEntryModelHeader { header = "Last", isCollapsed = true }, .. rows[..4]]);
        // Position 0 is the end of the list, where "Last" can be clicked. Unfolding adds four rows
        // below it, so the list must scroll on for the position to be 0 again.
        menu.ScrollPosition = 0;
        Click("Last");
        Assert.Equal(0, menu.ScrollPosition, 0.01f);
    }

    [Fact]
    public void One_of_several_rows_stays_chosen()
    {
        Click("Choice 2");
        Assert.Equal(2, chosen);
        // A second click on the chosen row must not clear it, as it would with a plain toggle.
        Click("Choice 2");
        Assert.Equal(2, chosen);
        Assert.Equal(["Choice 2"], menu.Object.AllInChildren<KTRToggle>(inactiveToo: false).Where(static row => row.IsOn).Select(static row => row.label!.Text));
    }

    [Fact]
    public void Rows_can_be_renamed_and_be_given_something_to_do()
    {
        menu.UpdateEntry<KTRListViewEntryModelStat>("another", static row => row.name = "Renamed");
        Assert.Single(LabelsThatSay("Renamed"));

        // The "link" row is visible only while isOn is true, so it has to be switched on before it
        // can be clicked.
        Click("Switch");
        menu.UpdateEntry<KTRListViewEntryModelLink>("link", static row => row.onSelected = null);
        Click("Link");
        Assert.True(isOn);
        menu.UpdateEntry<KTRListViewEntryModelLink>("link", row => row.onSelected = () => isOn = false);
        Click("Link");
        Assert.False(isOn);
    }

    float Height => menu.currentlyDisplayedElement.content.Rect.Size.Y;

    Label[] LabelsThatSay(string text) => [.. menu.Object.AllInChildren<Label>(inactiveToo: false).Where(label => label.Text == text)];

    /// <summary>
    /// Clicks the middle of the one active label with this text and fails if there is none or more
    /// than one. The 0.6 seconds also let rows finish folding.
    /// </summary>
    void Click(string text)
    {
        var place = LabelsThatSay(text).Single().Rect.GetScreenSpaceRect(KTRUIManager.instance.uiCamera).Center;
        stage.Host.Send(HostEvent.Move(place.X, place.Y), HostEvent.Press, HostEvent.Release);
        stage.RunFor(0.6f);
    }
}
