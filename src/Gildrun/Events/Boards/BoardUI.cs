using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Stands around a board that lies in the world: says which event it is and how long it lasts, and leads from there.</summary>
public abstract class BoardUI<T> : KTRMultiLayoutUI<T>, KTRIPresentableUIView, KTRIFullScreenCover where T : BoardElements, new()
{
    const float MessageFadeTime = 0.3f, MessageGrowTime = 0.6f, MessageGrowth = 2;

    KTRIEventInstance shown = null!;
    WorldBackdrop? backdrop;
    ShownTime timeLeft;

    /// <summary>Whether the board is there, and takes touches. Before and after that it fades.</summary>
    public bool IsCovering => backdrop.OrNull()?.IsWorldShown ?? currentlyDisplayedElement.isCovering;

    public override void DoUpdate(KTRTimeVals timeVals) => UpdateTimeLeftLabel();

    /// <summary>Whether the button of the shelf says that there is something new.</summary>
    public void MarkShelf(bool isNew) => ForEachLayout(header => KTRBadge.SetShown(header.badgeButton.Object, isNew));

    public void SetPlayButtonText(string text) => ForEachLayout(header => header.playButton.label.Text = text);

    /// <param name="gleams">It is what leads on now.</param>
    public void UpdatePlayButton(bool isEnabled, bool gleams) => ForEachLayout(header =>
    {
        header.playButton.Interactable = isEnabled;
        header.playButtonGleam.SetFlashing(isEnabled && gleams);
    });

    /// <summary>Words over a finished board.</summary>
    public void ShowMessage(string text, bool bursts) => ForEachLayout(header =>
    {
        header.messageText.Text = text;
        header.message.FadeTo(1, MessageFadeTime);
        if (!bursts) return;

        header.messageText.Transform.LocalScale = new(new Vector2(MessageGrowth), 1);
        header.messageText.Transform.ScaleTo(1, MessageGrowTime, Easing.BackOut);
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) header.messageBurst.Play();
    });

    public void HideMessage() => ForEachLayout(static header => header.message.FadeTo(0, MessageFadeTime));

    public virtual void ViewWillBeShown() => backdrop.OrNull()?.ShowPicture();

    public virtual void ViewWasShown()
    {
        backdrop.OrNull()?.ShowWorld();
        KTRUIManager.instance.CheckForUIVisibility();
    }

    public virtual void ViewWillBeDismissed() => backdrop.OrNull()?.ShowPicture();
    public virtual void ViewWasDismissed() => Object.Destroy();

    /// <summary>Leaves as the exit button does.</summary>
    public virtual bool HandleBackButtonPressed()
    {
        OnExitButtonPressed();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => null;

    /// <param name="cameras">They see the board. None, when it is part of the interface.</param>
    protected void Configure(KTRIEventInstance active, Sprite? badge, params Camera[] cameras)
    {
        shown = active;
        if (cameras.Length > 0) backdrop = WorldBackdrop.AddTo(Object, cameras);
        ForEachLayout(header =>
        {
            header.headerText.Text = active.GetDefinition()!.GetEventName().Get();
            header.badge.Sprite = badge;
        });
        UpdateTimeLeftLabel();
    }

    protected override void Connect(T header)
    {
        header.exitButton.Clicked.Add(OnExitButtonPressed);
        header.playButton.Clicked.Add(OnPlayButtonPressed);
        header.badgeButton.Clicked.Add(OnBadgeButtonPressed);
        header.infoButton.Clicked.Add(OnInfoButtonPressed);
        header.settingsButton.Clicked.Add(OnSettingsButtonPressed);
    }

    protected abstract void OnExitButtonPressed();
    protected abstract void OnPlayButtonPressed();
    protected abstract void OnBadgeButtonPressed();
    protected abstract void OnInfoButtonPressed();
    protected abstract void OnSettingsButtonPressed();

    void UpdateTimeLeftLabel()
    {
        var left = shown.GetTimeRemainingInEvent();
        if (timeLeft.IsNew(left)) SetTimerText(EventTimes.Describe(left));
    }

    void SetTimerText(string text) => ForEachLayout(header => header.timerText.Text = text);
}
