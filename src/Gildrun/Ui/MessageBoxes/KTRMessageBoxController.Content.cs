using Gildrun.Engagement;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

// Every call changes all layouts, so that a box stays the same when the window turns. Empty texts change nothing.
public sealed partial class KTRMessageBoxController
{
    public KTRMessageBoxController SetTitle(Wording title) => Apply(elements => elements.title.Text = title.Text);

    public KTRMessageBoxController SetMainText(Wording text) => text.IsEmpty ? this : Apply(elements =>
    {
        elements.mainText.Text = text.Text;
        elements.textArea.Active = true;
    });

    /// <summary>The pictures that the text can name.</summary>
    public KTRMessageBoxController SetMainTextSpriteAsset(SpriteSet sprites) =>
        Apply(elements => elements.mainText.Style = elements.mainText.Style with { Sprites = sprites });

    /// <summary>Two lines below the text, of which the second is quieter.</summary>
    public KTRMessageBoxController SetSecondaryText(Wording boldText, Wording greyText) =>
        boldText.IsEmpty || greyText.IsEmpty ? this : Apply(elements =>
        {
            Write(elements.secondaryTextBold, boldText);
            Write(elements.secondaryTextGrey, greyText);
        });

    public KTRMessageBoxController SetSecondaryGreyText(Wording text) => text.IsEmpty ? this : Apply(elements =>
    {
        elements.secondaryTextBold.Object.Active = false;
        Write(elements.secondaryTextGrey, text);
    });

    public KTRMessageBoxController SetCheckBox(Wording label, bool isChecked) => label.IsEmpty ? this : Apply(elements =>
    {
        Write(elements.checkBoxToggle.label!, label);
        elements.checkBoxToggle.Object.Active = true;
        elements.checkBoxToggle.SetSilently(isChecked);
    });

    /// <summary>A text below everything that can be pressed.</summary>
    public KTRMessageBoxController SetTextLink(Wording linkText, Action? action) =>
        Apply(elements => SetUp(elements.textLinkButton, linkText, action, () => elements.dismissOnTextLinkClick));

    public KTRMessageBoxController SetButton1(Wording label, Action? action = null, ButtonStyle style = ButtonStyle.Ivory) =>
        Apply(elements => SetUp(elements.button1, label, action, () => elements.dismissOnButton1Click, style));

    /// <summary>The main action, on the right.</summary>
    public KTRMessageBoxController SetButton2(Wording label, Action? action = null, ButtonStyle style = ButtonStyle.Green) =>
        Apply(elements => SetUp(elements.button2, label, action, () => elements.dismissOnButton2Click, style));

    /// <summary>As above; a press is reported, too.</summary>
    public KTRMessageBoxController SetButton1(Wording label, string popupName, string buttonName, Action? action = null,
        ButtonStyle style = ButtonStyle.Ivory, IReadOnlyDictionary<string, string>? extraParameters = null) =>
        SetButton1(label, action + (() => KTRAnalyticsManager.instance.FirePopupClickedEvent(popupName, buttonName, extraParameters)), style);

    public KTRMessageBoxController SetButton2(Wording label, string popupName, string buttonName, Action? action = null,
        ButtonStyle style = ButtonStyle.Green, IReadOnlyDictionary<string, string>? extraParameters = null) =>
        SetButton2(label, action + (() => KTRAnalyticsManager.instance.FirePopupClickedEvent(popupName, buttonName, extraParameters)), style);

    public void SetButton1Active(bool isActive) => Apply(elements => SetActive(elements.button1, isActive));
    public void SetButton2Active(bool isActive) => Apply(elements => SetActive(elements.button2, isActive));
    public void SetButton1Interactable(bool isInteractable) => Apply(elements => elements.button1.Interactable = isInteractable);
    public void SetButton2Interactable(bool isInteractable) => Apply(elements => elements.button2.Interactable = isInteractable);

    /// <summary>A badge over the corner of the button.</summary>
    public void SetButton2Badge(string text) => Apply(elements => KTRBadge.Attach(elements.button2.Object).SetContent(text));

    /// <summary>A picture in its own colours before the words of the button.</summary>
    public KTRMessageBoxController SetButton2Picture(Sprite picture) =>
        Apply(elements => elements.button2.Object.AddPicture(picture, Style.ButtonIcon, Style.ButtonIcon).Object.MoveFirst());

    /// <summary>The buttons one below the other, the main one first, where their words need room.</summary>
    public KTRMessageBoxController StackButtons() => Apply(static elements => MessageBoxView.Stack(elements.button1.Object.Parent!));

    /// <summary>Says that what the button gives costs a video.</summary>
    public KTRMessageBoxController SetButton1VideoMark() => Apply(static elements => KTRBadge.SetVideoMark(elements.button1.Object, isShown: true));
    public KTRMessageBoxController SetButton2VideoMark() => Apply(static elements => KTRBadge.SetVideoMark(elements.button2.Object, isShown: true));

    /// <summary>Whether the box goes when the button is pressed.</summary>
    public KTRMessageBoxController SetDismissOnButton1Click(bool dismisses) => Apply(elements => elements.dismissOnButton1Click = dismisses);
    public KTRMessageBoxController SetDismissOnButton2Click(bool dismisses) => Apply(elements => elements.dismissOnButton2Click = dismisses);

    /// <summary>What links within the text do, by the ids in their tags. They leave the box where it is.</summary>
    public void EnableTouchOnTextLinks(IReadOnlyDictionary<string, Action> actions) => Apply(elements => elements.textLinkActions = actions);

    /// <summary>May the box be closed by other means than its buttons?</summary>
    public KTRMessageBoxController SetCancelable(bool cancelable) => Apply(elements => elements.closeButton.Object.Active = cancelable);

    /// <summary>For a question without a cross: Escape says no, as the first button does.</summary>
    public KTRMessageBoxController SetButton1OnEscape()
    {
        isButton1OnEscape = true;
        return this;
    }

    public KTRMessageBoxController SetCancelAction(Action? action)
    {
        cancelAction = action;
        return this;
    }

    /// <summary>When the box begins to go.</summary>
    public KTRMessageBoxController SetOnDismissedAction(Action action)
    {
        onDismissedAction = action;
        return this;
    }

    /// <summary>When it has gone.</summary>
    public KTRMessageBoxController SetOnDismissedCompleteAction(Action action)
    {
        onDismissedCompleteAction = action;
        return this;
    }

    KTRMessageBoxController Apply(Action<KTRMessageBoxElements> change)
    {
        ForEachLayout(change);
        return this;
    }

    static void Write(Label label, Wording text)
    {
        label.Text = text.Text;
        label.Object.Active = true;
    }

    // A row without buttons would leave a hole.
    static void SetActive(KTRTMPButton button, bool isActive)
    {
        button.Object.Active = isActive;
        var row = button.Object.Parent!;
        row.Active = row.Children.Any(static other => other.Active);
    }

    // The box goes before the action runs, which may show the next one.
    void SetUp(KTRTMPButton button, Wording label, Action? action, Func<bool> dismisses, ButtonStyle? style = null)
    {
        if (label.IsEmpty) return;

        SetActive(button, isActive: true);
        button.label.Text = label.Text;
        if (style is { } wanted) button.Get<ButtonFace>()!.Skin = Skin.For(wanted);
        button.Clicked.Add(() =>
        {
            if (dismisses()) Dismiss();
            action?.Invoke();
        });
    }
}
