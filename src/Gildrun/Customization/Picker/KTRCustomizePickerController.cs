using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>
/// Lets the player choose looks. It changes nothing itself: what is chosen waits here until it was seen on the table and
/// accepted there.
/// </summary>
public class KTRCustomizePickerController : PopupUI<KTRCustomizePickerElements>
{
    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRCustomizationOptions Options => Logic.playCustomizationOptions;

    /// <summary>Says how many looks of a type the player has, and of how many; false where that is not to be shown.</summary>
    public delegate bool TrackerDataProvider(CustomizationType type, KTRCustomizationOptions options, out int unlocked, out int total);

    CustomizationType[] currentTypes = TypesOf(CustomizationPage.BasicCustomization);
    TrackerDataProvider? trackerDataProvider;
    bool isOutdated;

    public CustomizationType currentType { get; private set; }

    public KTRBackgroundDefinition pendingBackground { get; private set; } = null!;
    public KTRCardFaceDefinition pendingCardFace { get; private set; } = null!;
    public KTRResourceDefinition pendingCardBack { get; private set; } = null!;

    // A tap that misses a look must not end the search.
    public override bool clickingDimmerDismissesView => false;

    /// <summary>The player has chosen something and wants to see it.</summary>
    public Action? onPreviewCB { get; set; }

    /// <summary>A tab was opened and is laid out. Whoever hears it may mark other tabs or scroll to a look.</summary>
    public readonly KTREvent<KTRCustomizePickerController, CustomizationType> onCustomizationPageWillDisplay = new();

    protected override IReadOnlyList<Template<KTRCustomizePickerElements>> layoutPrefabs => [CustomizePickerView.Any];

    public void Configure(CustomizationPage page, CustomizationType selectedType)
    {
        (currentTypes, currentType) = (TypesOf(page), selectedType);
        ForEachLayout(picker =>
        {
            picker.title.Text = GetTextTitleForPage(page);
            picker.tabView.Object.Active = currentTypes.Length > 1;
            if (currentTypes.Length == 1) return;

            picker.tabView.RepopulateWithOptions(
                [.. currentTypes.Select(type => KTRLocalization.Get(TabOf(picker, type).layout.TabName))], Array.IndexOf(currentTypes, selectedType));
        });
        ChooseWorn();
        ShowTab(selectedType);
    }

    /// <summary>Forgets what was only tried on.</summary>
    public void ChooseWorn()
    {
        (pendingBackground, pendingCardFace, pendingCardBack) = (Logic.currentBackground, Logic.currentCardFace, Logic.currentCardBack);
        MarkChosen();
    }

    /// <summary>For the moment in which a preview, which still covers it, gives way to the table.</summary>
    public void DismissUnseen() => KTRUIManager.instance.DismissViewImmediately(this);

    public void ScrollToItemWithId(int id) => TabOf(currentlyDisplayedElement, currentType).ScrollToId(id);

    /// <summary>The same at a pace that the player can follow.</summary>
    public void AnimateScrollToItemWithId(int id) => TabOf(currentlyDisplayedElement, currentType).AnimateScrollToId(id);

    /// <summary>Tells that there is something new.</summary>
    public void SetBadgeVisibleOnTab(CustomizationType type, bool show) => ForEachLayout(picker =>
    {
        if (picker.tabView.GetToggleAtIndex(Array.IndexOf(currentTypes, type))?.Object is not { } tab) return;

        if (!show) KTRBadge.Remove(tab);
        else if (!tab.GetInChildren<KTRBadge>(inactiveToo: true).Exists()) KTRBadge.Attach(tab);
    });

    public void SetTrackerDataProvider(TrackerDataProvider provider)
    {
        trackerDataProvider = provider;
        UpdateTrackerDisplay();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        isOutdated = true;
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // A preview may cover it, and what can't be seen is not laid out.
        if (!isOutdated || !IsLive) return;

        isOutdated = false;
        ForEachLayout(picker => TabOf(picker, currentType).FitToWindow());
    }

    public override void ViewWasDismissed()
    {
        foreach (var look in Options.GetCustomizationBackgrounds()) (look as KTRIDownloadableDefinition)?.MarkAsViewed();
        base.ViewWasDismissed();
    }

    protected virtual string GetTextTitleForPage(CustomizationPage page) =>
        page == CustomizationPage.SingleExtension ? "" : KTRLocalization.Get(LocKey.KTR.CUSTOMIZE);

    /// <summary>The looks on the page of a single extension, for a derived picker to name.</summary>
    protected virtual IEnumerable<KTRResourceDefinition> GetCustomizationOptionsForExtension(KTRCustomizationOptions options) => [];

    protected override void Connect(KTRCustomizePickerElements picker)
    {
        Bind(picker.tabView, () => Array.IndexOf(currentTypes, currentType), index => ShowTab(currentTypes[index]));
        foreach (var tab in picker.tabs)
        {
            (tab.itemSelected, tab.startDownload) = (Choose, KTRDynamicContentManager.instance.StartDownload);
            var type = tab.layout.Type;
            if (type is CustomizationType.Backgrounds or CustomizationType.CardBack)
                tab.onCustomImageButtonPressedCB = () => UIManager.instance.PickCustomImage(type, Dismiss);
        }
        picker.darkModeCheckBox.Object.Active = Logic.darkModeAvailable;
        Bind(picker.darkModeCheckBox, static () => KTRUserSettings.Current.isDarkModeEnabled, ChangeDarkMode);
    }

    void ShowTab(CustomizationType type)
    {
        currentType = type;
        ForEachLayout(picker =>
        {
            foreach (var tab in picker.tabs) tab.Object.Active = tab.layout.Type == type;
            TabOf(picker, type).Show(LooksOf(type), GetPendingCustomizationForType(type), Options);
        });
        onCustomizationPageWillDisplay.Trigger(this, type);
        UpdateTrackerDisplay();
        ShowSettings();
    }

    void UpdateTrackerDisplay()
    {
        if (trackerDataProvider is null) return;

        var isShown = trackerDataProvider(currentType, Options, out var unlocked, out var total);
        ForEachLayout(picker =>
        {
            picker.unlockedItemsTracker.Object.Active = isShown;
            picker.unlockedItemsTracker.Text = $"{unlocked} / {total}";
        });
    }

    void Choose(KTRResourceDefinition look)
    {
        switch (currentType)
        {
            case CustomizationType.Backgrounds: pendingBackground = (KTRBackgroundDefinition)look; break;
            case CustomizationType.CardFace: pendingCardFace = (KTRCardFaceDefinition)look; break;
            case CustomizationType.CardBack: pendingCardBack = look; break;
        }
        MarkChosen();
        onPreviewCB.InvokeNullCheck();
    }

    void MarkChosen() =>
        ForEachLayout(picker => TabOf(picker, currentType).SetSelectedItem(GetPendingCustomizationForType(currentType)));

    // The switch follows the setting, which changes only when the player accepts the look.
    void ChangeDarkMode(bool isWanted)
    {
        if (isWanted) UIManager.instance.AttemptToEnableDarkMode(TakeOver);
        else UIManager.instance.AttemptToDisableDarkMode(TakeOver);

        void TakeOver()
        {
            KTRUserSettings.Current.isDarkModeEnabled = isWanted;
            DismissUnseen();
        }
    }

    KTRResourceDefinition? GetPendingCustomizationForType(CustomizationType type) => type switch
    {
        CustomizationType.Backgrounds => pendingBackground,
        CustomizationType.CardFace => pendingCardFace,
        CustomizationType.CardBack => pendingCardBack,
        _ => null,
    };

    IEnumerable<KTRResourceDefinition> LooksOf(CustomizationType type) => type switch
    {
        CustomizationType.Backgrounds => Options.GetCustomizationBackgrounds(),
        CustomizationType.CardFace => Options.cardFaces,
        CustomizationType.CardBack => Options.GetCustomizationCardBacks(),
        _ => GetCustomizationOptionsForExtension(Options),
    };

    static CustomizeTab TabOf(KTRCustomizePickerElements picker, CustomizationType type) =>
        Array.Find(picker.tabs, tab => tab.layout.Type == type)!;

    static CustomizationType[] TypesOf(CustomizationPage page) => page switch
    {
        CustomizationPage.BackgroundsAndCardFacesOnly => [CustomizationType.Backgrounds, CustomizationType.CardFace],
        CustomizationPage.BackgroundsAndCardBacksOnly => [CustomizationType.Backgrounds, CustomizationType.CardBack],
        CustomizationPage.SingleExtension => [CustomizationType.Extension],
        _ => [CustomizationType.Backgrounds, CustomizationType.CardFace, CustomizationType.CardBack],
    };
}
