using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
    readonly List<KTRTweenerBase> activeGenieEffectTweeners = [];

    /// <summary>Lets a view go by sucking it into a button, or whatever else stands there.</summary>
    /// <param name="beforeDismissal">Called when the view's picture has been taken, which covers it from then on.</param>
    public void DismissViewWithGenieEffect(
        KTRIPresentableUIView view, UIRect target, Action? onComplete = null, KTRAudioHook? sound = null, Action? beforeDismissal = null)
    {
        if (!IsViewDisplayed(view)) return;

        var effect = SceneObject.ForInterface("Genie", uiRoot.Object).Add<KTRUIGenieEffect>();
        effect.Object.SetParent(effect.SetupEffect((UIRect)TargetOf(view)!, argShowImmediately: true).Object, keepWorld: false);
        beforeDismissal.InvokeNullCheck();
        DismissView(view, addTweenIfMissing: false);
        (sound ?? KTRCoreAudioHooks.instance.windowOutSound_Genie).Play();
        effect.Object.MoveLast();
        KTRTweenerBase? tweener = null;
        tweener = effect.PlayEffectAnimation(target, () =>
        {
            effect.Object.Destroy();
            activeGenieEffectTweeners.Remove(tweener!);
            onComplete.InvokeNullCheck();
        });
        activeGenieEffectTweeners.Add(tweener);
    }

    /// <summary>The button has another place after a resize, so what is on its way there is gone at once.</summary>
    void EndGenieEffects()
    {
        foreach (var tweener in activeGenieEffectTweeners.ToArray()) tweener.Remove(callOnComplete: true);
    }
}
