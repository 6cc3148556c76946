using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Lines of text on the whole window. It stays until whoever shows it lets it go.</summary>
public abstract class LinesUI<T> : KTRMultiLayoutUI<T>, KTRIPresentableUIView, KTRIFullScreenCover where T : KTRScrollViewElements, new()
{
    /// <summary>Called for Escape, too.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    public bool IsCovering => true;

    public virtual void ViewWillBeShown() { }
    public void ViewWasDismissed() => Object.Destroy();

    public bool HandleBackButtonPressed()
    {
        delOnDoneButtonPressed.InvokeNullCheck();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(T lines) => lines.doneButton.Clicked.Add(() => delOnDoneButtonPressed.InvokeNullCheck());
}
