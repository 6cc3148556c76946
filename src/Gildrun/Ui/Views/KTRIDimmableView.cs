namespace Gildrun.Ui;

/// <summary>A view that darkens what is behind it.</summary>
public interface KTRIDimmableView : KTRIPresentableUIView
{
    KTRBackgroundDimmer? dimmer { get; }
    bool onlyDimTablet { get; }
    bool clickingDimmerDismissesView { get; }
    void ViewDismissedByClickingDimmer();
}
