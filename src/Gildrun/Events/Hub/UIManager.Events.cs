using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

// Events beside the table, and questions about them.
public sealed partial class UIManager
{
    /// <summary>Null in a game without events.</summary>
    public KTREventsPlayfieldButtonController? eventsPlayfieldButton { get; private set; }

    /// <summary>Once, also when the first update fails and begins anew.</summary>
    public void CreateEventsPlayfieldButton(IEventsButtonOwner owner)
    {
        if (eventsPlayfieldButton.Exists()) return;

        eventsPlayfieldButton = InstantiateMultiLayoutUI<KTREventsPlayfieldButtonController>(hud);
        eventsPlayfieldButton.owner = owner;
        AddPersistentView(eventsPlayfieldButton);
    }

    /// <summary>Where rewards fly to; null while it is hidden.</summary>
    public UIRect? GetEventsPlayfieldButton() => eventsPlayfieldButton.OrNull() is { IsButtonVisible: true } button ? button.buttonRoot : null;

    /// <summary>Where notices of events come from; null while the button is hidden.</summary>
    public UIRect? GetPlaceOfEventNotices() => GetEventsPlayfieldButton() is null ? null : eventsPlayfieldButton!.noticeRoot;

    /// <summary>Over all windows, for what flies into it.</summary>
    public void BringEventsPlayfieldButtonToFront() => eventsPlayfieldButton.OrNull()?.Object.SetParent(uiRoot.Object, keepWorld: false);
    public void SendEventsPlayfieldButtonToBack() => eventsPlayfieldButton.OrNull()?.Object.SetParent(hud, keepWorld: false);

    public void OnPlayMenuEventsPressed()
    {
        DismissPlayMenu();
        if (KTREventsHubManager.IsFeatureAvailable()) KTREventsHubManager.instance.ShowEventsHub();
        else KTRWeeklyEventsManager.instance.ShowWeeklyEvent();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.EVENT_HUB_IN_MENU);
    }

    /// <summary>Lets the settings lead to the badges, and switch events off.</summary>
    public void OpenDoorsToEvents(Action showBadges)
    {
        doors.events = new(static () => KTRUserSettings.Current.eventsEnabled, static value => KTRUserSettings.Current.eventsEnabled = value);
        doors.badgeCollection = showBadges;
    }

    /// <summary>Whoever has closed the last view and has nothing to play chooses something else.</summary>
    public void ShowPlayMenuOnEmptyTable()
    {
        if (!Logic.IsGameInProgress() && !WillAnyViewBeShowing()) ShowPlayMenu();
    }

    /// <summary>Asks something about an event. Only an answer closes it.</summary>
    public KTRMessageBoxController ShowEventsPrompt(EventPrompt prompt)
    {
        var box = CreateMessageBox()
            .SetTitle(prompt.Title)
            .SetMainText(prompt.Text)
            .SetImage(prompt.Picture)
            .SetCancelable(false);
        if (prompt.No is { } no) box.SetButton1(no.Text, () => Answer(no)).SetButton1OnEscape();
        box.SetButton2(prompt.Yes.Text, () => Answer(prompt.Yes));
        if (prompt.Year is { } year) box.AddImageCaption(year.ToString());
        if (prompt.Ends is { } end) box.SetCountdown(end, EventTimes.DescribeExactly);
        if (prompt.Silenced is not null) box.SetCheckBox(LocKey.KTR.DONT_SHOW_AGAIN, isChecked: false);
        box.Show(prompt.Name);
        return box;

        void Answer(PromptButton button)
        {
            if (prompt.Silenced is { } silenced) silenced.InvokeNullCheck(box.IsChecked);
            KTRAnalyticsManager.instance.FirePopupClickedEvent(prompt.Name, box.IsChecked ? button.SilencedName ?? button.Name : button.Name);
            button.Pressed.InvokeNullCheck();
        }
    }
}
