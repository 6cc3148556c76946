/*
 * Tests turning pages and closing in a popup of several pages. The constructor creates a Pages
 * popup, ties its close button to DismissView, shows it and waits until it stands still. Tests
 * then press arrows, drag or call the popup directly, and read the result from its page index and
 * from Shown, its current elements. Page indexes count from 0, while the label on screen counts
 * from 1.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class PaginatedPopupTests : IDisposable
{
    readonly GameStage stage = new();
    readonly Pages popup;

    public PaginatedPopupTests()
    {
        popup = KTRUIManager.instance.InstantiateMultiLayoutUI<Pages>();
        popup.SetOnCloseButtonPressed(() => KTRUIManager.instance.DismissView(popup));
        KTRUIManager.instance.ShowView(popup);
        stage.RunFor(0.5f);
    }

    KTRPaginatedPopupElements Shown => popup.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_arrow_turns_one_page_at_a_time_and_stops_at_the_ends()
    {
        // The two ends differ: on the first page the previous arrow stays visible but can not be
        // used, while on the last page the next arrow is hidden.
        Assert.Equal(("1 of 3", false, true), (Shown.pageCount.Text, Shown.prevButton.Interactable, Shown.nextButton.Object.Active));
        Shown.nextButton.Clicked.Invoke();
        // This second click comes while the page is still turning and is lost, so the index ends
        // at 1 and not at 2.
        Shown.nextButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.Equal(1, popup.GetCurrentPageIndex());
        Assert.Equal([false, true, false], Shown.pages.Select(page => page.Object.Active));

        popup.ShowPage(2);
        // Index 3 lies beyond the last page, which is 2, and leaves the popup where it is.
        popup.ShowPage(3);
        Assert.Equal((2, false), (popup.GetCurrentPageIndex(), Shown.nextButton.Object.Active));
    }

    [Fact]
    public void A_drag_to_the_left_turns_on_by_one_page()
    {
        var middle = Shown.pages[0].Rect.GetScreenSpaceRect(KTRUIManager.instance.uiCamera).Center;
        stage.Host.Send(HostEvent.Move(middle.X, middle.Y), HostEvent.Press);
        stage.RunFrame();
        // Ten steps of 20 with a frame for each make a steady drag of 200 to the left, which still
        // turns only one page.
        for (var way = 20; way <= 200; way += 20)
        {
            stage.Host.Send(HostEvent.Move(middle.X - way, middle.Y));
            stage.RunFrame();
        }
        stage.Host.Send(HostEvent.Release);
        stage.RunFor(0.5f);
        Assert.Equal(1, popup.GetCurrentPageIndex());
    }

    [Fact]
    public void Nothing_closes_a_popup_whose_button_is_off()
    {
        popup.SetCloseButtonInteractable(false);
        // The key counts as used although nothing closes. The check below needs no waiting,
        // because a view stops counting as displayed as soon as its dismissal starts.
        Assert.True(KTRUIManager.instance.OnAndroidBackButtonPressed());
        popup.ViewDismissedByClickingDimmer();
        Assert.True(KTRUIManager.instance.IsViewDisplayed(popup));

        popup.SetCloseButtonInteractable(true);
        Assert.True(KTRUIManager.instance.OnAndroidBackButtonPressed());
        stage.RunFor(0.5f);
        Assert.False(popup.Exists());
    }

    [Fact]
    public void A_guide_that_must_be_read_closes_from_its_last_page_on()
    {
        popup.SetKeepOpenUntilEnd(true);
        // A last index of 1 leaves two of the three pages, so the page count becomes 2 and one
        // turn reaches the end.
        popup.SetLastPageIndex(1);
        Assert.False(popup.CanBeDismissed());

        Shown.nextButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        // Going back must not take away the right to close: the popup remembers that the last page
        // was seen. Each turn needs its pause, since clicks during a turn are lost.
        Shown.prevButton.Clicked.Invoke();
        stage.RunFor(0.5f);
        Assert.Equal((2, 0, true, 2), (popup.GetPageCount(), popup.GetCurrentPageIndex(), popup.CanBeDismissed(), popup.GetNumberPagesViewedBeforeClosing()));
    }

    /// <summary>
    /// Offers a single layout with three empty pages, which is where "1 of 3" comes from.
    /// </summary>
    sealed class Pages : KTRFTUEHelpController
    {
        static readonly Template<KTRPaginatedPopupElements> any = Template.For<KTRPaginatedPopupElements>("Pages", static popup =>
            PaginatedPopupView.Build(popup, "", 600, 0, static _ => { }, static _ => { }, static _ => { }));

        protected override IReadOnlyList<Template<KTRPaginatedPopupElements>> layoutPrefabs => [any];
    }
}
