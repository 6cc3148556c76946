using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>A card over the whole window. It goes by its own buttons alone, and then destroys itself.</summary>
public abstract class CardUI<T> : KTRMultiLayoutUI<T>, KTRIPresentableUIView, KTRIFullScreenCover where T : CardElements, new()
{
    /// <summary>Told once, when the card has gone, whoever has taken it away.</summary>
    public Action? gone { get; set; }

    public bool IsCovering => currentlyDisplayedElement.isCovering;

    public void Dismiss() => KTRUIManager.instance.DismissView(this);

    public virtual void ViewWillBeDismissed() { }

    public virtual void ViewWasDismissed()
    {
        Object.Destroy();
        gone.InvokeNullCheck();
    }

    // Nobody below gets the key.
    public virtual bool HandleBackButtonPressed() => true;

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;
}
