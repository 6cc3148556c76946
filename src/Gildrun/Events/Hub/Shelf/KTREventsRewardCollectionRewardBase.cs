using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A reward on the shelf, with the event that it comes from. Events whose rewards are no badges derive tiles of their own.</summary>
public abstract class KTREventsRewardCollectionRewardBase : Component
{
    public Label eventNameText = null!, dateText = null!;

    /// <summary>How near the next step is, while the event goes on.</summary>
    public KTRHorizontalFill progress = null!;

    /// <summary>Keeps its room when it is out of sight: all tiles have their words at the same height.</summary>
    public Group progressBar = null!;

    public virtual void Init(KTREventsRewardCollectionData data)
    {
        eventNameText.Text = data.eventDefinition!.GetEventName().Get();
        dateText.Text = KTRUtil.GetCultureAppropriateDateTimeString(data.startTime);
        if (data.running is not { } running) return;

        Object.Mark();
        if (running.GetNextReward() is not var (part, goal)) return;

        (progress.FillAmount, progressBar.Alpha, dateText.Text) = (part, 1, goal);
    }
}
