
namespace Gildrun.Ui;

/// <summary>How the views that refer to it come and go.</summary>
public sealed class KTRPresentationParams : DataAsset
{
    /// <summary>Up from below the screen and down again.</summary>
    public static readonly KTRPresentationParams FromBelow = new();

    public KTRPresentationParameter presentParameters { get; init; } = new(KTRPresentationParameter.DEFAULT_DURATION, Easing.Linear);

    public KTRPresentationParameter dismissParameters { get; init; } =
        new(KTRPresentationParameter.DEFAULT_DURATION, Easing.Linear, KTRAnchor.Center, KTRAnchor.Bottom);
}
