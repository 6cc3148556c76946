/*
 * Tests the avatar selector by opening it on a stage and clicking in it, and the wording of the
 * setting for solvable deals by a plain call.
 */
using Gildrun.Customization;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class SelectorTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_row_of_pictures_has_no_end_and_begins_where_the_player_left_off()
    {
        var chosen = 0;
        var selector = Open(startingIndex: 0);
        selector.onDoneButtonPressed = id => chosen = id;
        // On the left side of the row.
        stage.Host.Send(HostEvent.Move(400, 430), HostEvent.Press, HostEvent.Release);
        stage.RunFor(1);
        selector.currentlyDisplayedElement.doneButton.OnPointerClick(new());
        // Going left from index 0 wraps round to the end of the row, which is 24.
        Assert.Equal(24, chosen);

        stage.RunFor(0.5f);
        // A null index means the last accepted choice.
        Assert.Equal(24, Open(startingIndex: null).currentlyDisplayedElement.carousel.Chosen!.UniqueId);
    }

    /// <summary>
    /// 0.4 percent rounds to 0 and is worded as being asked; 0.6 gives 1. Exactly 12.5 gives 12, as
    /// halves go to the even number.
    /// </summary>
    [Theory]
    [InlineData(0.004f, "Ask me each time")]
    [InlineData(0.006f, "1% of new deals")]
    [InlineData(0.125f, "12% of new deals")]
    [InlineData(0.25f, "25% of new deals")]
    public void The_share_of_solvable_deals_is_told_in_whole_percent(float share, string text) =>
        Assert.Equal(text, KTRWinningDealsSettingMenuController.Describe(share));

    KTRAvatarSelectorController Open(int? startingIndex)
    {
        var selector = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRAvatarSelectorController>();
        selector.LoadWithAvatarDefinitions(Avatars.All, startingIndex);
        KTRUIManager.instance.ShowView(selector);
        stage.RunFor(0.5f);
        return selector;
    }
}
