/*
 * Shows a list of events on a pool of cards that only grows: Configure adds cards until there are
 * enough, fills the first ones in the order of the list and hides the rest, and a press on a card
 * passes its present event to eventSelected.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>One card below the other, and the way to the shelf.</summary>
public sealed class KTREventsHubElements : PanelElements
{
    readonly List<KTREventsHubEventCard> cards = [];

    public KTRTMPButton buttonRewardScreen = null!;
    public SceneObject hubCardsContainer = null!;
    public Action<KTRIEventInstance>? eventSelected;

    /// <summary>The same cards show others when the events change.</summary>
    public void Configure(IReadOnlyList<KTRIEventInstance> events)
    {
        while (cards.Count < events.Count) cards.Add(AddCard());
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].Object.Active = i < events.Count;
            if (i < events.Count) cards[i].Configure(events[i]);
        }
    }

    KTREventsHubEventCard AddCard()
    {
        // Cards keep their place, so the first one made stays on top and is the only green one.
        var card = EventsHubView.AddCard(hubCardsContainer, cards.Count == 0 ? ButtonStyle.Green : ButtonStyle.Ivory);
        card.playButton.Clicked.Add(Select);
        card.previewImageButton.Clicked.Add(Select);
        return card;

        // Reads the event at the moment of the press, because the card may show another one by
        // then than when it was made.
        void Select() => eventSelected?.Invoke(card.currentEventInstance);
    }
}
