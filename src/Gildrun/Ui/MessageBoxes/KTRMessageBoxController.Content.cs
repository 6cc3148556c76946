using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

// Every call changes all layouts, so that a box stays the same when the window turns. Empty texts change nothing.
public sealed partial class KTRMessageBoxController
{
    const string ImageFolder = "Images/";

    public KTRMessageBoxController SetTitle(string title) => Apply(elements => elements.title.Text = title);

    public KTRMessageBoxController SetMainText(string text) => Show(text, elements => elements.mainText);

    /// <summary>A quieter line below the text.</summary>
    public KTRMessageBoxController SetSecondaryGreyText(string text) => Show(text, elements => elements.secondaryText);

    /// <summary>A picture by its name below the folder of images, such as "Message Box Images/img_messagebox_success".</summary>
    public KTRMessageBoxController SetImage(string imageName)
    {
        imageAsset?.Unload();
        imageAsset = KTRResourcesAssetLoader.LoadAsset<Sprite>(ImageFolder + imageName);
        return SetImage(imageAsset?.asset);
    }

    public KTRMessageBoxController SetImage(Sprite? image) => Apply(elements => elements.medallion.Sprite = image);

    public KTRMessageBoxController SetCheckBox(string label, bool isChecked) => string.IsNullOrEmpty(label) ? this : Apply(elements =>
    {
        elements.checkBoxRow.Active = true;
        elements.checkBoxText.Text = label;
        elements.checkBox.SetSilently(isChecked);
    });

    /// <summary>A text below everything that can be pressed.</summary>
    public KTRMessageBoxController SetTextLink(string linkText, Action? action) => Apply(elements => SetUp(elements.textLink, linkText, action, () => true));

    public KTRMessageBoxController SetButton1(string label, Action? action = null, ButtonStyle style = ButtonStyle.Ivory) =>
        Apply(elements => SetUp(elements.button1, label, action, () => elements.dismissOnButton1Click, style));

    /// <summary>The main action, on the right.</summary>
    public KTRMessageBoxController SetButton2(string label, Action? action = null, ButtonStyle style = ButtonStyle.Green) =>
        Apply(elements => SetUp(elements.button2, label, action, () => elements.dismissOnButton2Click, style));

    /// <summary>As above; a press is reported, too.</summary>
    public KTRMessageBoxController SetButton1(
        string label, string popupName, string buttonName, Action? action = null, ButtonStyle style = ButtonStyle.Ivory) =>
        SetButton1(label, action + (() => Report(popupName, buttonName)), style);

    public KTRMessageBoxController SetButton2(
        string label, string popupName, string buttonName, Action? action = null, ButtonStyle style = ButtonStyle.Green) =>
        SetButton2(label, action + (() => Report(popupName, buttonName)), style);

    public void SetButton1Interactable(bool isInteractable) => Apply(elements => elements.button1.Interactable = isInteractable);
    public void SetButton2Interactable(bool isInteractable) => Apply(elements => elements.button2.Interactable = isInteractable);

    /// <summary>Whether the box goes when the button is pressed.</summary>
    public KTRMessageBoxController SetDismissOnButton1Click(bool dismisses) => Apply(elements => elements.dismissOnButton1Click = dismisses);
    public KTRMessageBoxController SetDismissOnButton2Click(bool dismisses) => Apply(elements => elements.dismissOnButton2Click = dismisses);

    /// <summary>What links within the text do, by the ids in their tags. They leave the box where it is.</summary>
    public void EnableTouchOnTextLinks(IReadOnlyDictionary<string, Action> actions) => Apply(elements => elements.textLinkActions = actions);

    public KTRMessageBoxController SetCancelable(bool cancelable)
    {
        isCancelable = cancelable;
        return Apply(elements => elements.closeButton.Object.Active = cancelable);
    }

    public KTRMessageBoxController SetCancelAction(Action action)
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

    KTRMessageBoxController Show(string text, Func<KTRMessageBoxElements, Label> find) => string.IsNullOrEmpty(text) ? this : Apply(elements =>
    {
        var label = find(elements);
        label.Text = text;
        label.Object.Active = true;
    });

    // The box goes before the action runs, which may show the next one.
    void SetUp(KTRTMPButton button, string label, Action? action, Func<bool> dismisses, ButtonStyle? style = null)
    {
        if (string.IsNullOrEmpty(label)) return;

        button.Object.Active = true;
        button.Object.Parent!.Active = true;
        button.label.Text = label;
        if (style is { } wanted) button.Get<ButtonFace>()!.Skin = Skin.For(wanted);
        button.Clicked.Add(() =>
        {
            if (dismisses()) Dismiss();
            action?.Invoke();
        });
    }

    static void Report(string popupName, string buttonName) => KTRAnalyticsManager.instance.LogEvent(
        AnalyticsServices.TreasureData, "PopupClicked", new Dictionary<string, string> { ["popup"] = popupName, ["button"] = buttonName });
}
