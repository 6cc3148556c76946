
namespace Gildrun.Ui;

/// <summary>How the views that refer to it come and go.</summary>
public sealed class KTRPresentationParams : DataAsset
{
    public KTRPresentationParameter presentParameters { get; init; } = new(KTRPresentationParameter.DEFAULT_DURATION, Easing.Linear);

    public KTRPresentationParameter dismissParameters { get; init; } =
        new(KTRPresentationParameter.DEFAULT_DURATION, Easing.Linear, KTRAnchor.Center, KTRAnchor.Bottom);
}
