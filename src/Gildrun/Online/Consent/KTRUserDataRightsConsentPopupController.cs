using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>One of the first views that a player sees: some sentences, in which words may lead on, and one or two answers.</summary>
public class KTRUserDataRightsConsentPopupController : Component, IPointerClick
{
    public readonly record struct Answer(LocKey.KTR Text, Action Action);

    // A double click on the view before is not meant for this one.
    const float SecondsToArrive = 0.5f;

    public SceneObject welcome = null!;
    public Label title = null!;
    public Label bodyText = null!;

    /// <summary>What the player most likely wants. The other button is hidden until it gets an answer.</summary>
    public KTRTMPButton mainButton = null!;
    public KTRTMPButton otherButton = null!;

    /// <summary>What the links in the text do.</summary>
    public IReadOnlyDictionary<string, Action> links = new Dictionary<string, Action>();

    /// <param name="body">May name the game as {0}.</param>
    public void Write(LocKey.KTR title, LocKey.KTR body, Answer main, Answer? other = null)
    {
        this.title.Text = KTRLocalization.GetEnglishString(title);
        bodyText.Text = string.Format(KTRLocalization.GetEnglishString(body), KTRLocalization.GetEnglishString(LocKey.Game.APP_TITLE));
        Offer(mainButton, main);
        if (other is { } second) Offer(otherButton, second);
    }

    /// <summary>Shows a page to read, and the way back.</summary>
    public void Write(LocKey.KTR title, string page, Answer back)
    {
        this.title.Text = KTRLocalization.GetEnglishString(title);
        (bodyText.Text, bodyText.Style) = (page, bodyText.Style with { Align = TextAlign.Left });
        welcome.Active = false;
        Offer(mainButton, back);
    }

    /// <summary>Keeps clear of what the system covers of the screen.</summary>
    public void UpdateView() => KTRUtil.UpdateFullscreenRectTransformToSafeAreaSize(Rect);

    public void ShowView()
    {
        Object.Active = true;
        UpdateView();
        Run(Arrive());
    }

    public void HideView() => Object.Active = false;
    public void DismissView() => Object.Destroy();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Group.Interactable && bodyText.LinkAt(pointer.Position) is { } link) links.GetValueOrDefault(link).InvokeNullCheck();
    }

    static void Offer(KTRTMPButton button, Answer answer)
    {
        button.label.Text = KTRLocalization.GetEnglishString(answer.Text);
        button.Clicked.Add(answer.Action);
        button.Object.Active = true;
    }

    Group Group => Object.GetOrAdd<Group>();

    IEnumerator<Wait> Arrive()
    {
        Group.Interactable = false;
        yield return Wait.Seconds(SecondsToArrive);
        Group.Interactable = true;
    }
}
