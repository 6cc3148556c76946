/*
 * Fills the window with a toggle for each theme and keeps at most one of them on. The index of the
 * chosen theme is the only state; the confirming button can be pressed only while there is one,
 * then hands its variantId to the manager and lets the next message follow.
 */
namespace Gildrun.Events;

/// <summary>Lets the player choose the theme of which the rewards come. There is no way around it.</summary>
public sealed class KTRCommunityEventChoiceController : KTRCommunityEventControllerBase<KTRCommunityEventChoiceElements>
{
    /// <summary>
    /// An index into the definition's variants, or -1 while nothing is chosen; the disabled button
    /// keeps -1 from being used as an index.
    /// </summary>
    int chosen = -1;

    protected override IReadOnlyList<Template<KTRCommunityEventChoiceElements>> layoutPrefabs => [CommunityChoiceView.Any];

    protected override void Connect(KTRCommunityEventChoiceElements popup)
    {
        popup.buttonDone.Interactable = false;
        popup.buttonDone.Clicked.Add(() =>
        {
            Sounds.pickChoiceConfirmation.Play();
            Dismiss();
            manager.OnVariantChosen(eventData, eventData.GetDefinition().variants[chosen].variantId);
            manager.AttemptToShowNextPopupInQueue();
        });
    }

    protected override void Fill(KTRCommunityEventChoiceElements popup)
    {
        var themes = eventData.GetDefinition().variants;
        for (var i = 0; i < themes.Length; i++)
        {
            // A copy for the handler, since all passes of the loop share one i, which ends as
            // themes.Length.
            var place = i;
            var row = CommunityChoiceView.AddChoice(popup.list, themes[i]);
            row.Clicked.RemoveAll();
            row.onToggleValueChanged = (_, isOn) => HandleVariantClicked(place, isOn);
            popup.choices.Add(row);
        }
    }

    void HandleVariantClicked(int place, bool select)
    {
        (select ? Sounds.pickChoiceCheckboxOn : Sounds.pickChoiceCheckboxOff).Play();
        chosen = select ? place : -1;
        ForEachLayout(popup =>
        {
            // Set silently, so that the handler isn't called again. With 0 chosen, a tap on 2
            // turns 0 off; a second tap on 2 makes chosen -1 and disables the button.
            for (var i = 0; i < popup.choices.Count; i++) popup.choices[i].SetSilently(i == chosen);
            popup.buttonDone.Interactable = select;
        });
    }
}
