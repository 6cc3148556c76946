namespace Gildrun.Ads;

public sealed class KTRInternalRewardVideoElements : CardElements
{
    /// <summary>Can be pressed once the film is over.</summary>
    public Picture image = null!;
    public Button videoButton = null!;

    /// <summary>Seconds left, in the place of the cross.</summary>
    public Label countdownText = null!;
}
