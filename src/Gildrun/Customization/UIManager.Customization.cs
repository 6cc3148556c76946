using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

// How the table is dressed.
public sealed partial class UIManager
{
    // So long the player sees that something happens, though it takes less.
    const float ApplyDelay = 0.5f;

    /// <summary>Lets the player choose between all looks. Null while that is open already.</summary>
    public KTRCustomizePickerController? ShowThemesPickerMenu(
        CustomizationType typeToShow, CustomizationPage pageToShow = CustomizationPage.BasicCustomization)
    {
        if (IsShowingUI<KTRCustomizePickerController>()) return null;

        var picker = InstantiateMultiLayoutUI<KTRCustomizePickerController>();
        picker.onCustomizationPageWillDisplay.Subscribe(KTRDynamicContentManager.instance.HandleCustomizationPageWillBeViewed);
        picker.Configure(pageToShow, typeToShow);
        picker.onPreviewCB = () => ShowCustomizePreviewer(
            PreviewOf(picker.currentType), picker.pendingBackground, picker.pendingCardFace, picker.pendingCardBack,
            picker.DismissUnseen, picker.ChooseWorn);
        ShowView(picker);
        if (typeToShow == CustomizationType.Backgrounds) KTRSponsoredAdManager.instance.OrNull()?.SetActiveCampaignRewardStatusSeen();
        return picker;
    }

    /// <summary>Shows looks on the table and takes them if the player says so. Null while others are shown.</summary>
    public KTRCustomizePreviewController? ShowCustomizePreviewer(
        PreviewType type, KTRBackgroundDefinition background, KTRCardFaceDefinition face, KTRResourceDefinition back,
        Action? onSetCallback = null, Action? onCancelCallback = null)
    {
        if (IsShowingUI<KTRCustomizePreviewController>()) return null;

        var previewer = InstantiateMultiLayoutUI<KTRCustomizePreviewController>();
        previewer.Configure(type, background, face, back);
        previewer.onCancelCB = () =>
        {
            DismissView(previewer);
            onCancelCallback.InvokeNullCheck();
        };
        previewer.onSetCB = () =>
        {
            var loading = StartLoading(showDelay: 0, cancelable: false);
            KTRTimerManager.instance.StartCountdownTimer(ApplyDelay, _ =>
            {
                TakeLooks(type, background, face, back);
                DismissView(previewer);
                StopLoading(loading);
                onSetCallback.InvokeNullCheck();
                KeepLooks();
            });
        };
        ShowView(previewer);
        return previewer;
    }

    /// <summary>Tells of card faces that came with a new version, and shows them on the table if the player likes.</summary>
    public void ShowNewCardFacePopup(KTRCardFaceDefinition face, bool useFourColorSuit)
    {
        CreateMessageBox()
            .SetTitle(LocKey.KTR.NEW_CARD_FACE_PROMPT_TITLE)
            .SetMainText(KTRLocalization.Get(LocKey.KTR.NEW_CARD_FACE_PROMPT_DESCRIPTION, Device.ProductName))
            .SetImage("Message Box Images/img_KTR_ui_v5_img_messagebox_new_card_face_split_ibm_plex_serif" + (useFourColorSuit ? "_4-color" : ""))
            .SetCancelable(false)
            .SetButton1(LocKey.KTR.MAYBE_LATER, static () => Report(KTRAnalyticsKeys.NEW_CARD_FRONT_CANCEL))
            .SetButton1OnEscape()
            .SetButton2(LocKey.KTR.PREVIEW, () =>
            {
                ShowCustomizePreviewer(PreviewType.CardFace, Logic.currentBackground, face, Logic.currentCardBack,
                    static () => Report(KTRAnalyticsKeys.NEW_CARD_FRONT_APPLY));
                Report(KTRAnalyticsKeys.NEW_CARD_FRONT_PREVIEW);
            })
            .Show();
        Report(KTRAnalyticsKeys.NEW_CARD_FRONT_SHOWN);

        static void Report(string name) => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, name);
    }

    /// <summary>Shows the looks for dark rooms. The caller remembers whether they were taken.</summary>
    public void AttemptToEnableDarkMode(Action onSet)
    {
        var options = Logic.playCustomizationOptions;
        Logic.CacheCurrentCustomizationOptions();
        ShowCustomizePreviewer(PreviewType.DarkModeTheme, options.GetDarkModeBackgroundDefinition(), options.GetDarkModeCardFaceDefinition(),
            options.GetDarkModeCardBackDefinition(), onSet);
    }

    /// <summary>Shows the looks that the player had before the dark ones.</summary>
    public void AttemptToDisableDarkMode(Action onSet) =>
        ShowCustomizePreviewer(PreviewType.DarkModeTheme, Logic.lastSavedBackground, Logic.lastSavedCardFace, Logic.lastSavedCardBack, onSet);

    /// <summary>Tells at the start that a chosen look has gone, such as a photo whose file was deleted.</summary>
    public bool AttemptToShowCustomizationOptionsReset()
    {
        if (!Logic.revertedBgToDefault && !Logic.revertedCardBackToDefault) return false;

        var missing = Logic.revertedBgToDefault ? CustomizationType.Backgrounds : CustomizationType.CardBack;
        CreateMessageBox()
            .SetTitle(LocKey.KTR.CUSTOMIZATION_LOAD_FAIL_TITLE)
            .SetMainText(LocKey.KTR.CUSTOMIZATION_LOAD_FAIL_DESCRIPTION)
            .SetImage(MessageBoxImages.Sad)
            .SetButton1(LocKey.KTR.MAYBE_LATER)
            .SetButton2(LocKey.KTR.CUSTOMIZE, () => ShowThemesPickerMenu(missing))
            .Show();
        return true;
    }

    void OpenDoorsToLooks()
    {
        doors.backgrounds = () => ShowThemesPickerMenu(CustomizationType.Backgrounds);
        doors.cardFaces = () => ShowThemesPickerMenu(CustomizationType.CardFace);
        doors.cardBacks = () => ShowThemesPickerMenu(CustomizationType.CardBack);
    }

    // What comes with the dark looks is not the player's own choice, to which they will return.
    static void TakeLooks(PreviewType type, KTRBackgroundDefinition background, KTRCardFaceDefinition face, KTRResourceDefinition back)
    {
        if (type != PreviewType.DarkModeTheme) Logic.CacheCurrentCustomizationOptions();
        Logic.ChangeBackground(background);
        Logic.ChangeCardVisuals(face, back);
        if (type != PreviewType.DarkModeTheme) Logic.CacheCurrentCustomizationOptions();
        KTRUserSettings.Current.isDarkModeEnabled = false;
    }

    static void KeepLooks()
    {
        SaveSettings();
        Logic.ReportAnalyticsForVisuals();
    }

    static PreviewType PreviewOf(CustomizationType type) => type switch
    {
        CustomizationType.Backgrounds => PreviewType.Background,
        CustomizationType.CardFace => PreviewType.CardFace,
        CustomizationType.CardBack => PreviewType.CardBack,
        _ => PreviewType.None,
    };
}
