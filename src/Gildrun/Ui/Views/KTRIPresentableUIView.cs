namespace Gildrun.Ui;

/// <summary>A view that the stack can show and dismiss, and advances in each frame while it is there.</summary>
public interface KTRIPresentableUIView : KTRIUIView
{
    void ViewWillBeShown() { }
    void ViewWasShown() { }
    void ViewWillBeDismissed() { }
    void ViewWasDismissed() { }

    /// <summary>True when the view took the key for itself.</summary>
    bool HandleBackButtonPressed();

    /// <summary>How the view comes and goes; null without any movement.</summary>
    KTRPresentationParams? GetPresentationParams();

    /// <summary>What moves; the view itself when null.</summary>
    Transform? GetPresentationTarget();
}
