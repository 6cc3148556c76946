using Gildrun.Events;
using Gildrun.Ui;

namespace Gildrun.Expedition;

public sealed class SagaMapMainHubElements : SagaMapScreenElements
{
    /// <summary>Its words say when the next chest comes.</summary>
    public KTRTMPButton dailyLogInButton = null!;
}
