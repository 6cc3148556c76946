using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A reward on the shelf, with the event that it comes from. Events whose rewards are no badges derive tiles of their own.</summary>
public abstract class KTREventsRewardCollectionRewardBase : Component
{
    public Label eventNameText = null!, dateText = null!;

    public virtual void Init(KTREventsRewardCollectionData data)
    {
        eventNameText.Text = data.eventDefinition!.GetEventName().Get();
        dateText.Text = KTRUtil.GetCultureAppropriateDateTimeString(data.startTime);
    }
}
