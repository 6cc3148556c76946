using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    readonly HashSet<string> markedRows = [];

    /// <summary>Where the settings lead, besides what every game has.</summary>
    public Doors doors { get; } = new();

    public KTRListViewController? settingsMenu { get; private set; }

    /// <summary>Made anew each time, so that it has what there is now.</summary>
    public void ShowSettingsMenu()
    {
        settingsMenu = CreateSettingsMenu(LocKey.KTR.SETTINGS, SettingsMenu.Rows, "Settings");
        settingsMenu.delOnViewWillBeDismissed = SaveSettings;
        foreach (var id in markedRows) settingsMenu.ForEachEntryWithID(id, static row => row.AddBadgeToButton(0));
        ShowView(settingsMenu);
    }

    public void DismissSettingsMenu()
    {
        if (settingsMenu.Exists()) DismissView(settingsMenu);
    }

    /// <summary>Marks the way to support, where an answer waits.</summary>
    public void UpdateCustomerServiceBadging(bool show) => MarkSettingsRow("Support", show);

    /// <summary>Marks a row that has something new, and the settings themselves as long as there is one.</summary>
    public void MarkSettingsRow(string id, bool isMarked)
    {
        if (!(isMarked ? markedRows.Add(id) : markedRows.Remove(id))) return;

        if (markedRows.Count > 0) toolBar.AttachBadge(KTRToolbarButtons.Settings);
        else toolBar.RemoveBadge(KTRToolbarButtons.Settings);
        settingsMenu.OrNull()?.ForEachEntryWithID(id, row =>
        {
            if (isMarked) row.AddBadgeToButton(0);
            else row.RemoveBadgeFromButton();
        });
    }

    public void ShowStatisticsMenu()
    {
        var menu = CreateSettingsMenu<TwoColumnListViewController>(LocKey.KTR.STATISTICS, Logic.stats.GetEntriesForStatisticsMenu(), "Statistics");
        menu.ConfigureResetButton(() => AskToResetStatistics(menu));
        menu.delOnViewWillBeDismissed = SaveSettings;
        menu.delOnDoneButtonPressed = ShowFromSettings(menu);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SETTINGS_STATS);
    }

    /// <summary>A slider for how many deals can surely be won. Its owner reads and keeps the value.</summary>
    public void ShowWinningDealsSettingMenu(Func<float> getter, Action<float> setter)
    {
        var menu = InstantiateMultiLayoutUI<KTRWinningDealsSettingMenuController>();
        menu.SetWinningDealsSettingAccessors(getter, setter);
        menu.onDoneButtonPressed = ShowFromSettings(menu);
    }

    public void ShowHowToPlayFromSettings()
    {
        DismissSettingsMenu();
        ShowTutorialView(keepOpenUntilEnd: false, startingPage: 0);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.HOW_TO_PLAY_SHOWN_FROM_SETTINGS);
    }

    /// <summary>Privacy and terms, which are always in English.</summary>
    public void ShowLegalSettings()
    {
        var menu = CreateSettingsMenu(KTRLocalization.GetEnglishString(LocKey.KTR.GDPR_SETTINGS_LEGAL),
        [
            Page("PrivacyPolicy", LocKey.KTR.PRIVACY_POLICY, KTRGameManagerBase.ShowPrivacyPolicy),
            Page("TermsOfService", LocKey.KTR.TERMS_OF_SERVICE, KTRGameManagerBase.ShowDrellwickTermsOfService),
        ], "LegalSettings");
        menu.delOnDoneButtonPressed = ShowFromSettings(menu);

        static KTRListViewEntryModelLink Page(string id, LocKey.KTR name, Action show) =>
            new() { ID = id, name = KTRLocalization.GetEnglishString(name), onSelected = show };
    }

    public void ShowDisableSkipWinningAnimationsPrompt()
    {
        const string name = "DisableSkipWinningAnimationsPrompt";
        CreateMessageBox()
            .SetTitle(LocKey.KTR.WINNING_ANIMATION_COLLECTION_TITLE)
            .SetMainText(LocKey.KTR.WINNING_ANIMATION_COLLECTION_DISABLED_POPUP_BODY)
            .SetButton2(LocKey.KTR.OK, name, "OK")
            .Show(name);
    }

    void OnSettingsButtonPressed()
    {
        if (!IsToolbarButtonsActive() || IsViewAnimating()) return;

        ShowSettingsMenu();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.Flurry, KTRAnalyticsKeys.TOOLBAR_SETTINGS);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.SETTINGS_ENTER);
    }

    // On a large screen a menu takes the place of the settings and gives it back; on a small one it lies over them.
    // Returns what is to happen when the player leaves the menu.
    Action? ShowFromSettings(KTRIPresentableUIView menu)
    {
        if (!isTablet)
        {
            ShowView(menu);
            return null;
        }
        var place = settingsMenu.OrNull()?.ScrollPosition ?? 1;
        DismissSettingsMenu();
        ShowView(menu);
        return () =>
        {
            ShowSettingsMenu();
            settingsMenu!.ScrollPosition = place;
        };
    }

    void AskToResetStatistics(KTRListViewController menu) => CreateMessageBox()
        .SetTitle(LocKey.KTR.RESET)
        .SetMainText(LocKey.KTR.RESET_WARNING)
        .SetImage(MessageBoxImages.Warning)
        .SetButton1(LocKey.KTR.YES, () =>
        {
            Logic.stats.ResetAllRecords();
            menu.Refresh();
            KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.PLAYER_RESET_STATS);
        }, ButtonStyle.Red)
        .SetButton2(LocKey.KTR.NO, style: ButtonStyle.Blue)
        .Show();

    // Menus change what is kept, but don't save it.
    static void SaveSettings() =>
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
}
