using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class PickerTests : IDisposable
{
    GameStage stage = new(320, 200, "--deal", "12");

    public PickerTests() => stage.FinishDeal();

    static GameLogic Logic => GameManager.instance.gameLogic;

    static (int Background, int Face, int Back) Worn =>
        (Logic.currentBackground.UniqueId, Logic.currentCardFace.UniqueId, Logic.currentCardBack.UniqueId);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void What_the_player_accepts_is_worn_after_the_next_start_and_leaves_the_deal_as_it_is()
    {
        var cards = Cards();
        Choose(CustomizationType.CardBack, 19);
        // The second half of a double click.
        Preview.setButton.OnPointerClick(new());
        Press(preview => preview.cancelButton);
        Assert.Equal((0, 9, 0), Worn);

        // What was only tried on is forgotten.
        Choose(CustomizationType.CardFace, 1001);
        Press(preview => preview.setButton);
        Assert.Equal((0, 1001, 0), Worn);

        Choose(CustomizationType.CardBack, 19);
        Press(preview => preview.setButton);
        Assert.Equal((0, 1001, 19), Worn);
        Assert.Equal(cards, Cards());

        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        Assert.Equal((0, 1001, 19), Worn);
        Assert.Equal(cards, Cards());

        // It lies far down in the list.
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardBack)!;
        var back = picker.Object.AllInChildren<KTRCustomizeItem>().Find(static item => item.Model.UniqueId == 19)!;
        Assert.True(back.Object.GetInParents<ScrollView>()!.IsItemVisible(back.Rect));
    }

    [Fact]
    public void The_dark_look_is_taken_off_again_for_what_was_worn_before()
    {
        Choose(CustomizationType.Backgrounds, 14);
        Press(preview => preview.setButton);
        SwitchDarkMode();
        Press(preview => preview.cancelButton);
        Assert.False(Picker.currentlyDisplayedElement.darkModeCheckBox.IsOn);
        Assert.Equal((14, 9, 0), Worn);

        SwitchDarkMode();
        Press(preview => preview.setButton);
        Assert.True(GameManager.instance.gameSettings.isDarkModeEnabled);
        Assert.Equal((3, 10, 2), Worn);

        SwitchDarkMode();
        Press(preview => preview.setButton);
        Assert.False(GameManager.instance.gameSettings.isDarkModeEnabled);
        Assert.Equal((14, 9, 0), Worn);
    }

    [Fact]
    public void Who_hears_that_a_tab_opens_can_mark_another_and_lead_to_a_look()
    {
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardBack, CustomizationPage.BackgroundsAndCardBacksOnly)!;
        var tabs = picker.currentlyDisplayedElement.tabView;
        Assert.Equal(2, tabs.GetActiveToggleSize());
        picker.onCustomizationPageWillDisplay.Subscribe((opened, type) =>
        {
            opened.SetBadgeVisibleOnTab(CustomizationType.CardBack, show: type == CustomizationType.Backgrounds);
            if (type == CustomizationType.Backgrounds) opened.ScrollToItemWithId(19);
        });
        tabs.GetToggleAtIndex(0)!.IsOn = true;
        stage.RunFor(0.5f);
        Assert.True(HasBadge());
        Assert.True(IsVisible(19));
        Assert.False(IsVisible(0));

        picker.AnimateScrollToItemWithId(0);
        stage.RunFor(0.3f);
        Assert.False(IsVisible(0));
        stage.RunFor(1.5f);
        Assert.True(IsVisible(0));

        tabs.GetToggleAtIndex(1)!.IsOn = true;
        stage.RunFor(0.1f);
        Assert.False(HasBadge());

        bool HasBadge() => tabs.GetToggleAtIndex(1)!.Object.GetInChildren<KTRBadge>().Exists();
        bool IsVisible(int id)
        {
            var item = picker.Object.AllInChildren<KTRCustomizeItem>().Find(item => item.Model.UniqueId == id)!;
            return item.Object.GetInParents<ScrollView>()!.IsItemVisible(item.Rect);
        }
    }

    [Fact]
    public void A_look_that_is_not_here_is_fetched_by_one_tap_and_tried_on_by_the_next()
    {
        var look = new RemoteLook();
        Logic.playCustomizationOptions.AddDynamicBackgrounds([look]);
        Picker.ForEachLayout(picker => picker.tabs[0].startDownload = _ => look.isDownloading = true);
        Choose(CustomizationType.Backgrounds, look.UniqueId);
        Assert.True(look.isDownloading);
        var shown = Picker.Object.GetInChildren<DownloadOverlay>()!;
        look.onDownloadProgress.Trigger(0.985f);
        Assert.Equal(0.985f, shown.downloadProgress.FillAmount);

        // It failed, so it can be asked for again.
        look.isDownloading = false;
        look.onDownloadProgress.Trigger(1);
        Assert.True(shown.downloadIcon.Object.Active);

        (look.needsMainAssetDownload, look.shouldShowTapToView) = (false, true);
        look.onDownloadProgress.Trigger(1);
        Assert.False(shown.downloadIcon.Object.Active);
        Assert.False(UIManager.instance.IsShowingUI<KTRCustomizePreviewController>());
        Choose(CustomizationType.Backgrounds, look.UniqueId);
        Press(preview => preview.setButton);
        Assert.Equal(look.UniqueId, Worn.Background);
        Assert.False(look.shouldShowTapToView);
        // The window has gone, and hears no more of it.
        look.onDownloadProgress.Trigger(0.5f);
    }

    [Fact]
    public void What_is_still_to_be_won_is_not_tried_on()
    {
        Logic.playCustomizationOptions.cardBacks[1].IsLocked = true;
        Choose(CustomizationType.CardBack, 1);
        Assert.False(UIManager.instance.IsShowingUI<KTRCustomizePreviewController>());
    }

    static KTRCustomizePickerController Picker =>
        UIManager.instance.GetShowingUI<KTRCustomizePickerController>() ?? UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds)!;

    static KTRCustomizePreviewElements Preview => UIManager.instance.GetShowingUI<KTRCustomizePreviewController>()!.currentlyDisplayedElement;

    void Choose(CustomizationType type, int id)
    {
        var picker = Picker;
        stage.RunFor(0.5f);
        var tabs = picker.currentlyDisplayedElement.tabs;
        var place = Array.FindIndex(tabs, tab => tab.layout.Type == type);
        picker.currentlyDisplayedElement.tabView.GetToggleAtIndex(place)!.IsOn = true;
        tabs[place].Object.AllInChildren<KTRCustomizeItem>().Find(item => item.Model.UniqueId == id)!.targetButton.OnPointerClick(new());
    }

    void SwitchDarkMode()
    {
        var picker = Picker;
        stage.RunFor(0.5f);
        picker.currentlyDisplayedElement.darkModeCheckBox.OnPointerClick(new());
    }

    void Press(Func<KTRCustomizePreviewElements, KTRTMPButton> button)
    {
        stage.RunFor(0.5f);
        button(Preview).OnPointerClick(new());
        stage.RunFor(1.5f);
    }

    static string[] Cards() => [.. Logic.playfield.tableaus.Select(static stack => stack.GetTopCard() is { } card ? $"{card.suit} {card.rank}" : "")];

    sealed class RemoteLook : KTRBackgroundDefinition, KTRIDownloadableDefinition
    {
        public RemoteLook() => (UniqueId, assetBundleName, resourceName) = (3000, "Images/Interface/backgrounds", "birch");

        public bool needsMainAssetDownload { get; set; } = true;
        public bool isDownloading { get; set; }
        public bool shouldShowTapToView { get; set; }
        public KTREvent<float> onDownloadProgress { get; } = new();

        public void DoUpdate(KTRTimeVals timeVals) { }
        public void MarkAsViewed() => shouldShowTapToView = false;
    }
}
