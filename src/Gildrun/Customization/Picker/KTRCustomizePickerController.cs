using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Customization;

/// <summary>
/// Lets the player choose looks. It changes nothing itself: what is chosen waits here until it was seen on the table and
/// accepted there.
/// </summary>
public sealed class KTRCustomizePickerController : PopupUI<KTRCustomizePickerElements>
{
    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRCustomizationOptions Options => Logic.playCustomizationOptions;

    public CustomizationType currentType { get; private set; }

    public KTRBackgroundDefinition pendingBackground { get; private set; } = null!;
    public KTRCardFaceDefinition pendingCardFace { get; private set; } = null!;
    public KTRResourceDefinition pendingCardBack { get; private set; } = null!;

    /// <summary>The player has chosen something and wants to see it.</summary>
    public Action? onPreviewCB { get; set; }

    protected override IReadOnlyList<Template<KTRCustomizePickerElements>> layoutPrefabs => [CustomizePickerView.Any];

    public void Configure(CustomizationType selectedType)
    {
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

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        ForEachLayout(static picker =>
        {
            foreach (var tab in picker.tabs) tab.Redraw();
        });
    }

    protected override void Connect(KTRCustomizePickerElements picker)
    {
        Bind(picker.tabView, () => Array.FindIndex(picker.tabs, IsCurrent), index => ShowTab(picker.tabs[index].layout.Type));
        foreach (var tab in picker.tabs)
        {
            tab.itemSelected = Choose;
            var type = tab.layout.Type;
            if (type != CustomizationType.CardFace) tab.onCustomImageButtonPressedCB = () => UIManager.instance.PickCustomImage(type, Dismiss);
        }
        picker.darkModeCheckBox.Object.Active = Logic.darkModeAvailable;
        Bind(picker.darkModeCheckBox, static () => KTRUserSettings.Current.isDarkModeEnabled, ChangeDarkMode);
    }

    void ShowTab(CustomizationType type)
    {
        currentType = type;
        ForEachLayout(picker =>
        {
            foreach (var tab in picker.tabs) tab.Object.Active = IsCurrent(tab);
            Array.Find(picker.tabs, IsCurrent)!.Show(LooksOf(type), GetPendingCustomizationForType(type), Options.IsResourceDefinitionForDarkMode);
        });
        ShowSettings();
    }

    bool IsCurrent(CustomizeTab tab) => tab.layout.Type == currentType;

    void Choose(KTRResourceDefinition look)
    {
        switch (currentType)
        {
            case CustomizationType.Backgrounds: pendingBackground = (KTRBackgroundDefinition)look; break;
            case CustomizationType.CardFace: pendingCardFace = (KTRCardFaceDefinition)look; break;
            default: pendingCardBack = look; break;
        }
        MarkChosen();
        onPreviewCB.InvokeNullCheck();
    }

    void MarkChosen() =>
        ForEachLayout(picker => Array.Find(picker.tabs, IsCurrent)!.SetSelectedItem(GetPendingCustomizationForType(currentType)));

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

    KTRResourceDefinition GetPendingCustomizationForType(CustomizationType type) => type switch
    {
        CustomizationType.Backgrounds => pendingBackground,
        CustomizationType.CardFace => pendingCardFace,
        _ => pendingCardBack,
    };

    static IEnumerable<KTRResourceDefinition> LooksOf(CustomizationType type) => type switch
    {
        CustomizationType.Backgrounds => Options.GetCustomizationBackgrounds(),
        CustomizationType.CardFace => Options.cardFaces,
        _ => Options.GetCustomizationCardBacks(),
    };
}
