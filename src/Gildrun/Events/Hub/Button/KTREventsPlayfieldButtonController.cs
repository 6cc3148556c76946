using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Stands in the toolbar for the event that runs, with the time that is left, and leads to all events.</summary>
public sealed class KTREventsPlayfieldButtonController : KTRMultiLayoutUI<KTREventsPlayfieldButtonElements>, KTRIPersistentUI
{
    // A window less wide for its height has no room beside the buttons of the toolbar.
    const float PLAYFIELD_BUTTON_LANDSCAPE_TOOLBAR_OVERLAP_RATIO = 1.3f;

    const float Inset = 40;
    // In high windows it is the last in the row of the toolbar's buttons.
    const float InsetInRow = 84, RiseInRow = 52;
    const float ScaleOnTable = 1.25f;
    const float ToolbarDuration = 0.25f;

    // Around the words of the time: their plate, and a gap to the window's edge.
    const float TimerMargin = 28;

    // From the button's upper edge to the middle of a notice above the toolbar.
    const float NoticeHeight = 70, NoticeHeightInRow = 104;

    /// <summary>Set right after it was made.</summary>
    public IEventsButtonOwner owner = null!;

    KTRTweenerBase? way;
    ShownTime timeLeft;
    int badgeNumber;

    public KTRIEventInstance? eventToShow { get; private set; }

    protected override IReadOnlyList<Template<KTREventsPlayfieldButtonElements>> layoutPrefabs => [EventsPlayfieldButtonView.Any];

    /// <summary>Where rewards fly to.</summary>
    public UIRect buttonRoot => currentlyDisplayedElement.buttonRoot.Rect;

    /// <summary>Where notices come from.</summary>
    public UIRect noticeRoot => currentlyDisplayedElement.noticeRoot.Rect;
    public bool IsButtonVisible => currentlyDisplayedElement.buttonRoot.ActiveInTree;

    static UIManager Hud => UIManager.instance;
    static bool IsInToolbar => KTRUIManager.isPortrait || HasWideToolbar;
    static bool HasWideToolbar => (float)Screen.Width / Screen.Height >= PLAYFIELD_BUTTON_LANDSCAPE_TOOLBAR_OVERLAP_RATIO;

    static bool IsLeft => KTRGameManagerBase.instance.IsRightHandMode() == HasWideToolbar;
    static float SideInset => KTRUIManager.isPortrait ? InsetInRow : Inset;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        FindPlace();
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        FindPlace();
    }

    /// <summary>Where it stands above the toolbar, it goes down when that leaves, and up again.</summary>
    public void FollowToolbar() => way = buttonRoot.MoveTo(FindRest(), ToolbarDuration, Easing.IOSEaseInOut);

    public void SetEvent(KTRIEventInstance instance)
    {
        (eventToShow, timeLeft) = (instance, default);
        ForEachLayout(button => button.icon.Sprite = instance.GetPlayfieldButtonIcon());
        RefreshBadge();
    }

    /// <summary>To be called when the number of the event changes.</summary>
    public void RefreshBadge()
    {
        var number = eventToShow?.GetPlayfieldButtonBadgeNumber() ?? 0;
        if (number == badgeNumber) return;

        badgeNumber = number;
        ForEachLayout(button =>
        {
            if (number > 0) KTRBadge.Attach(button.playfieldButton.Object).SetContent(number.ToString());
            else KTRBadge.Remove(button.playfieldButton.Object);
        });
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        var isVisible = owner.ShouldShowPlayfieldButton();
        if (currentlyDisplayedElement.buttonRoot.Active != isVisible) SetVisible(isVisible);
        if (isVisible && eventToShow!.GetTimeRemainingInEvent() is var left && timeLeft.IsNew(left)) SetTimerText(EventTimes.Describe(left));
    }

    protected override void Connect(KTREventsPlayfieldButtonElements button) => button.playfieldButton.Clicked.Add(() => owner.HandlePlayfieldButtonPressed());

    /// <summary>
    /// Beside the buttons of the toolbar. In wide windows where these need its whole width, above it: there the table leaves room
    /// beside the piles, whatever is dealt, so that no card has to make way.
    /// </summary>
    void FindPlace()
    {
        var corner = new Vector2(IsLeft ? 0 : 1, 0);
        (buttonRoot.AnchorMin, buttonRoot.AnchorMax, buttonRoot.Pivot) = (corner, corner, corner);
        buttonRoot.LocalScale = new(IsInToolbar ? 1 : ScaleOnTable);
        way?.Remove();
        buttonRoot.AnchoredPosition = FindRest();
        PlaceNotices(corner.X);
        PlaceTimer();
    }

    // Some languages need more room for a time than there is beside the window's edge.
    void PlaceTimer() => ForEachLayout(button =>
    {
        var room = EventsPlayfieldButtonView.Size / 2 + SideInset / buttonRoot.LocalScale.X;
        var overhang = MathF.Max(0, button.timerText.PreferredSize.X / 2 + TimerMargin - room);
        button.timerText.Object.Parent!.Rect.AnchoredPosition = new(IsLeft ? overhang : -overhang, 0);
    });

    // Beside the button, or above the toolbar if that has others there.
    void PlaceNotices(float side)
    {
        noticeRoot.Fill();
        if (!IsInToolbar) return;

        (noticeRoot.AnchorMin, noticeRoot.AnchorMax) = (new(side, 1), new(side, 1));
        noticeRoot.AnchoredPosition = new(0, KTRUIManager.isPortrait ? NoticeHeightInRow : NoticeHeight);
    }

    // Not from where it is: it may be shaking.
    static Vector2 FindRest() => new(IsLeft ? SideInset : -SideInset, FindHeight());

    static float FindHeight() => (KTRUIManager.isPortrait ? RiseInRow : Inset)
        + (IsInToolbar ? Hud.toolBar.currentlyDisplayedElement.bannerAd.Height : Hud.toolBar.IsToolbarShowing() ? Hud.GetBottomBarHeight() : 0);

    void SetVisible(bool isVisible) => ForEachLayout(button => button.buttonRoot.Active = isVisible);

    void SetTimerText(string text)
    {
        ForEachLayout(button => button.timerText.Text = text);
        PlaceTimer();
    }
}
