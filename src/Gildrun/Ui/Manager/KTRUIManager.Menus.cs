/*
 * Turns row models into menus and shows long texts. CreateSettingsMenu hangs an analytics report
 * onto the models through ReportSelections, then hands them to a new controller, which the caller
 * has to show; ShowTextBlockMenu shows its menu itself. Selections are logged with the ID of the
 * row, the first scroll with the name of the menu.
 */
using Gildrun.Engagement;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
    /// <summary>A menu of these rows, not shown yet. What the player does there is reported under the menu's name.</summary>
    public KTRListViewController CreateSettingsMenu(Wording title, IReadOnlyList<KTRListViewEntryModelBase> entries, string menuName) =>
        CreateSettingsMenu<KTRListViewController>(title, entries, menuName);

    /// <summary>The same with a menu of a kind of its own.</summary>
    public T CreateSettingsMenu<T>(Wording title, IReadOnlyList<KTRListViewEntryModelBase> entries, string menuName) where T : KTRListViewController, new()
    {
        var menu = InstantiateMultiLayoutUI<T>();
        // This changes the models themselves: one that is passed in a second time would report
        // each selection twice.
        foreach (var entry in entries) ReportSelections(entry);
        menu.SetTitle(title);
        menu.AddEntries(entries);
        menu.delOnFirstScrolled = () => KTRAnalyticsManager.instance.LogEvent(
            AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SETTING_SCROLL, "MenuName", menuName);
        return menu;
    }

    /// <summary>Shows a text that may be long.</summary>
    public KTRTextBlockMenuController ShowTextBlockMenu(string argTitle, string argDescription)
    {
        var menu = InstantiateMultiLayoutUI<KTRTextBlockMenuController>();
        menu.PopulateText(argTitle, argDescription);
        ShowView(menu);
        return menu;
    }

    static void ReportSelections(KTRListViewEntryModelBase entry)
    {
        switch (entry)
        {
            // It derives from KTRListViewEntryModelToggle, so it has to be caught before that case
            // to stay without a report here.
            case KTRListViewEntryModelToggleLink: break;
            // A link without an action is left alone: a report added to it would make onSelected
            // non-null, and the row would show its arrow and take clicks.
            case KTRListViewEntryModelLink { onSelected: not null } link: link.onSelected += () => ReportSelection(link.ID); break;
            case KTRListViewEntryModelToggle toggle: toggle.setCheckBoxValue += value => ReportSelection(toggle.ID, value.ToString()); break;
            case KTRListViewEntryModelToggleGroup group: group.setSelection += index => ReportSelection(group.ID, index.ToString()); break;
        }
    }

    /// <summary>
    /// Links pass no value and the parameter is left out; a toggle sends "True" or "False", a group
    /// its index, such as "2".
    /// </summary>
    static void ReportSelection(string id, string? value = null)
    {
        var parameters = new Dictionary<string, string> { [KTRAnalyticsKeys.SETTING_SELECTION_PARAM_KEY] = id };
        if (value is not null) parameters[KTRAnalyticsKeys.SETTING_SELECTION_VALUE_PARAM_KEY] = value;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.SETTING_SELECTED, parameters);
    }
}
