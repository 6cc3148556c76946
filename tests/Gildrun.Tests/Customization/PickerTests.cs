/*
 * Drives the customization picker and its preview window inside a simulated stage, by clicks and
 * by simulated time, and checks what the game logic then holds as worn. The constructor starts a
 * stage and finishes the deal before a test begins. A typical path is Choose, which opens the
 * picker if needed and taps a look, then Press, which clicks a button of the preview that this tap
 * opened, then a look at Worn. The helpers reach the windows through the static managers, so they
 * see whichever stage is running at the moment.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Customization;

public sealed class PickerTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the restart test disposes this stage and puts a second one here, which
    /// Dispose then ends.
    /// </summary>
    GameStage stage = new(320, 200, "--deal", "12");

    public PickerTests() => stage.FinishDeal();

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>
    /// Read from the game logic and not from a window, so a look that is only being previewed does
    /// not show up here. The tests expect (0, 9, 0) on a new stage.
    /// </summary>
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
        // The first click on the set button came with no time run since the preview opened, and
        // must not count. Had it been taken, back 19 would be worn here.
        Assert.Equal((0, 9, 0), Worn);

        // What was only tried on is forgotten.
        Choose(CustomizationType.CardFace, 1001);
        Press(preview => preview.setButton);
        Assert.Equal((0, 1001, 0), Worn);

        Choose(CustomizationType.CardBack, 19);
        Press(preview => preview.setButton);
        // Face 1001 stays from the step before: accepting a back replaces only the back.
        Assert.Equal((0, 1001, 19), Worn);
        Assert.Equal(cards, Cards());

        stage.Dispose();
        // Starts as a returning player, so the looks and the deal have to come from what the first
        // stage left behind.
        stage = new(isNewPlayer: false, 320, 200);
        Assert.Equal((0, 1001, 19), Worn);
        Assert.Equal(cards, Cards());

        // It lies far down in the list.
        UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardBack);
        // No time has run since the picker opened, so it must already open at the worn back
        // instead of scrolling there later.
        Assert.True(IsVisible(19));
    }

    [Fact]
    public void The_dark_look_is_taken_off_again_for_what_was_worn_before()
    {
        Choose(CustomizationType.Backgrounds, 14);
        Press(preview => preview.setButton);
        SwitchDarkMode();
        Press(preview => preview.cancelButton);
        // Cancelling has to reset the check box as well, or it would show a dark mode that is not
        // worn.
        Assert.False(Picker.currentlyDisplayedElement.darkModeCheckBox.IsOn);
        Assert.Equal((14, 9, 0), Worn);

        SwitchDarkMode();
        Press(preview => preview.setButton);
        Assert.True(GameManager.instance.gameSettings.isDarkModeEnabled);
        // The dark look is a set of three: face and back change too, although only the background
        // had been chosen before.
        Assert.Equal((3, 10, 2), Worn);

        SwitchDarkMode();
        Press(preview => preview.setButton);
        Assert.False(GameManager.instance.gameSettings.isDarkModeEnabled);
        // Background 14 returns, not the 0 of a new stage, so what was worn before the switch is
        // remembered while dark mode is on.
        Assert.Equal((14, 9, 0), Worn);
    }

    [Fact]
    public void Whoever_hears_that_a_tab_opens_can_mark_another_and_lead_to_a_look()
    {
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardBack, CustomizationPage.BackgroundsAndCardBacksOnly)!;
        var tabs = picker.currentlyDisplayedElement.tabView;
        Assert.Equal(2, tabs.GetActiveToggleSize());
        // Subscribed after the card backs were opened, so it first runs for the switch to the
        // backgrounds. It asks for the scroll while that page is still about to be displayed, and
        // the request must survive until the page is there.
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
        // After 0.3 seconds the list is still on its way and the first item is out of view; 1.5
        // seconds later it has arrived. An immediate jump would fail here.
        Assert.False(IsVisible(0));
        stage.RunFor(1.5f);
        Assert.True(IsVisible(0));

        tabs.GetToggleAtIndex(1)!.IsOn = true;
        stage.RunFor(0.1f);
        Assert.False(HasBadge());

        // Toggle 1 is the tab of the card backs, the one that the handler above marks.
        bool HasBadge() => tabs.GetToggleAtIndex(1)!.Object.GetInChildren<KTRBadge>().Exists();
    }

    [Fact]
    public void A_look_that_is_not_here_is_fetched_by_one_tap_and_tried_on_by_the_next()
    {
        var look = new RemoteLook();
        Logic.playCustomizationOptions.AddDynamicBackgrounds([look]);
        // Replaces the download in each layout of the picker by one that only sets the flag, so
        // the test decides how far it has come.
        Picker.ForEachLayout(picker => picker.tabs[0].startDownload = _ => look.isDownloading = true);
        Choose(CustomizationType.Backgrounds, look.UniqueId);
        Assert.True(look.isDownloading);
        var shown = Picker.Object.GetInChildren<DownloadOverlay>()!;
        look.onDownloadProgress.Trigger(0.985f);
        Assert.Equal(0.985f, shown.downloadProgress.FillAmount);

        // It failed, so it can be asked for again.
        look.isDownloading = false;
        // The event only prompts a redraw; the icon follows the flags. Progress is 1 here, but
        // needsMainAssetDownload is still true and isDownloading false, so the download is offered
        // again.
        look.onDownloadProgress.Trigger(1);
        Assert.True(shown.downloadIcon.Object.Active);

        (look.needsMainAssetDownload, look.shouldShowTapToView) = (false, true);
        look.onDownloadProgress.Trigger(1);
        Assert.False(shown.downloadIcon.Object.Active);
        // A finished download does not open the preview by itself; that takes the second tap
        // below.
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
        // Choose does tap the locked back, but the tap must not lead to a preview.
        Assert.False(UIManager.instance.IsShowingUI<KTRCustomizePreviewController>());
    }

    [Fact]
    public void The_chosen_look_is_in_view_after_the_window_has_changed_below_a_preview()
    {
        Choose(CustomizationType.CardBack, 19);
        Press(preview => preview.setButton);
        // There all of them have room.
        Resize(200, 320);
        // Opens a preview over the picker, so the next change of size reaches the picker while it
        // is covered. Cancelling leaves back 19 worn, and that is the one to be in view
        // afterwards.
        Choose(CustomizationType.CardBack, 0);
        Resize(320, 200);
        Press(preview => preview.cancelButton);
        // In the last row.
        Assert.Equal(0, List.VerticalPosition, 0.01f);
    }

    [Fact]
    public void The_list_keeps_its_place_in_another_window_while_the_chosen_look_is_in_view()
    {
        UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds);
        // Positions run from 1 at the top to 0 at the end, so this is a little below the top, with
        // the worn background 0 still in view.
        List.VerticalPosition = 0.9f;
        Resize(330, 200);
        Assert.Equal(0.9f, List.VerticalPosition, 0.01f);
    }

    [Fact]
    public void A_preview_of_a_background_alone_fades_in_over_the_window_below()
    {
        // Opens the picker, as none is showing yet. It is kept in a variable because the property
        // could open another one once this one is covered.
        var picker = Picker;
        var preview = UIManager.instance.ShowCustomizePreviewer(
            PreviewType.Background, Logic.currentBackground, Logic.currentCardFace, Logic.currentCardBack)!;
        preview.SetPreviewElementsVisibility(backgroundVisible: true, cardFacesVisible: false, cardBacksVisible: false);
        stage.RunFrame();
        // While the background fades in, the picker behind it can still be seen and has to stay
        // active. It is switched off only when the fade is over.
        Assert.True(picker.Object.Active);
        stage.RunFor(0.5f);
        Assert.False(picker.Object.Active);
    }

    [Fact]
    public void The_player_can_take_the_list_while_it_scrolls_by_itself()
    {
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardBack)!;
        stage.RunFor(0.5f);
        picker.AnimateScrollToItemWithId(19);
        stage.RunFor(0.6f);
        Assert.True(List.VerticalPosition < 1);
        // Moves the list as the player's hand would, in the middle of the animation. The animation
        // has to give up: if it went on, the position would have left 1 after the next 1.5
        // seconds.
        List.VerticalPosition = 1;
        stage.RunFor(1.5f);
        Assert.Equal(1, List.VerticalPosition);
    }

    [Fact]
    public void A_face_is_known_by_the_last_of_its_cards_and_not_offered_with_too_few()
    {
        var options = Logic.playCustomizationOptions;
        // An item shows eight cards. Face 27 has seven and is left out; face 30 has ten, so its
        // last eight, s3 to s10, are shown, here from s10 down.
        options.cardFaces = [.. options.cardFaces, Face(27, cards: 7), Face(30, cards: 10)];
        options.reverseCardFaceOrder = true;
        UIManager.instance.ShowThemesPickerMenu(CustomizationType.CardFace);
        Assert.Null(Item(27));
        Assert.Equal("s10 s9 s8 s7 s6 s5 s4 s3", PicturesOf(Item(30)!));

        static KTRCardFaceDefinition Face(int id, int cards) => new()
        {
            UniqueId = id, assetBundleName = "Images/Cards/plain", resourceName = "{0}{1}",
            previewCards = new([.. Enumerable.Range(1, cards).Select(static rank => $"s{rank}")]),
        };
    }

    [Fact]
    public void The_worn_look_is_marked_also_where_another_one_has_taken_its_place()
    {
        // The initializer runs after the constructor and replaces its id 3000 by 0, the id of the
        // worn background. The two are different objects, so the mark has to go by id.
        Logic.playCustomizationOptions.AddDynamicBackgrounds([new RemoteLook { UniqueId = 0 }]);
        Assert.True(Item(0)!.IsSelected);
    }

    [Fact]
    public void A_derived_picker_offers_looks_of_another_kind()
    {
        var picker = UIManager.instance.InstantiateMultiLayoutUI<WildcardPicker>();
        picker.Configure(CustomizationPage.SingleExtension, CustomizationType.Extension);
        // With a single kind of look there is nothing to switch between, so the row of tabs is
        // hidden.
        Assert.False(picker.currentlyDisplayedElement.tabView.Object.Active);
        var items = picker.Object.AllInChildren<KTRCustomizeItem>();
        Assert.Equal(["w1", "w2", "w3"], items.Select(PicturesOf));
    }

    /// <summary>
    /// Reading this can change the state: if no picker is showing, it opens one on the backgrounds.
    /// </summary>
    static KTRCustomizePickerController Picker =>
        UIManager.instance.GetShowingUI<KTRCustomizePickerController>() ?? UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds)!;

    /// <summary>
    /// Fails when no preview is showing, so Press also proves that the tap before it opened one.
    /// </summary>
    static KTRCustomizePreviewElements Preview => UIManager.instance.GetShowingUI<KTRCustomizePreviewController>()!.currentlyDisplayedElement;

    /// <summary>
    /// Takes the first match in the whole picker, while Choose searches a single tab. Ids are
    /// unique only within a kind: there is a background 0 and a card back 0.
    /// </summary>
    static KTRCustomizeItem? Item(int id) => Picker.Object.AllInChildren<KTRCustomizeItem>().Find(item => item.Model.UniqueId == id);

    static ScrollView List => Picker.Object.GetInChildren<ScrollView>()!;
    static bool IsVisible(int id) => List.IsItemVisible(Item(id)!.Rect);

    // They are drawn on other threads.
    string PicturesOf(KTRCustomizeItem item)
    {
        // The query is lazy and runs anew at each check, so RunUntil sees textures as they arrive.
        // An item without pictures gives an empty string at once.
        var pictures = item.pictures.Select(static picture => picture.Get<Picture>()!);
        stage.RunUntil(() => pictures.All(static picture => picture.Texture.Exists()));
        return string.Join(' ', pictures.Select(static picture => picture.Texture!.Name));
    }

    void Resize(int width, int height)
    {
        stage.Host.Resize(width, height);
        stage.RunFor(0.5f);
    }

    /// <summary>
    /// Runs no time after the tap, so a caller can test what happens in the very same moment, as
    /// with the double click.
    /// </summary>
    void Choose(CustomizationType type, int id)
    {
        var picker = Picker;
        stage.RunFor(0.5f);
        var tabs = picker.currentlyDisplayedElement.tabs;
        // Tabs and toggles share their index, but which kind has which place depends on the page,
        // so it is looked up by type.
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

    /// <summary>
    /// The wait before the click is needed because a preview ignores clicks right after it opens;
    /// the one afterwards lets the windows finish changing. The button comes as a function so that
    /// the preview is looked up only after the first wait.
    /// </summary>
    void Press(Func<KTRCustomizePreviewElements, KTRTMPButton> button)
    {
        stage.RunFor(0.5f);
        button(Preview).OnPointerClick(new());
        stage.RunFor(1.5f);
    }

    /// <summary>
    /// Compares deals by the top card of each tableau only; an empty one gives an empty string and
    /// so keeps its place in the array.
    /// </summary>
    static string[] Cards() => [.. Logic.playfield.tableaus.Select(static stack => stack.GetTopCard() is { } card ? $"{card.suit} {card.rank}" : "")];

    sealed class WildcardPicker : KTRCustomizePickerController
    {
        /// <summary>
        /// The cast demands the game's own options class and throws for any other.
        /// </summary>
        protected override IEnumerable<KTRResourceDefinition> GetCustomizationOptionsForExtension(KTRCustomizationOptions options) =>
            ((GildrunCustomizationOptions)options).wildcards;
    }

    /// <summary>
    /// Stands for a look that must be downloaded first. It fetches nothing: the test sets the flags
    /// and triggers the progress by hand.
    /// </summary>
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
