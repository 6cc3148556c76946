using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Tells in the results of a game what there is for an event's board, and leads there.</summary>
public abstract class EarningsResultsElement : Component, KTRResultsController.IModularContent
{
    public Picture icon = null!;
    public Label counterLabel = null!, timeLabel = null!;
    public KTRTMPButton button = null!;

    public KTRLayout layoutType { get; } = new();

    public abstract void Init(KTRResultsController results);

    protected void Show(Sprite picture, int count, KTRIEventInstance active, Action pressed)
    {
        icon.Sprite = picture;
        counterLabel.Text = count.ToDelimitedString();
        timeLabel.Text = EventTimes.Describe(active.GetTimeRemainingInEvent());
        button.Clicked.Add(pressed);
    }
}
