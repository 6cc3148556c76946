using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class KTREventsHubSagaMapScreenElements : SagaMapScreenElements
{
    public Label sagaMapNameText = null!;
    public Label textCountdownTimer = null!;
    public KTRTMPButton rewardsButton = null!;

    /// <summary>Around the button that begins a challenge.</summary>
    public Picture buttonPlayChallengeBorder = null!;
}
