using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>One of the first views that a player sees: some sentences, in which words may lead on, and one or two answers.</summary>
public sealed class KTRUserDataRightsConsentPopupController : Component, IPointerClick
{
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

    Group Group => Object.GetOrAdd<Group>();

    IEnumerator<Wait> Arrive()
    {
        Group.Interactable = false;
        yield return Wait.Seconds(SecondsToArrive);
        Group.Interactable = true;
    }
}
