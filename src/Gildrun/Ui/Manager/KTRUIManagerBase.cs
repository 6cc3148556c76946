using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>The stack of views: everything that is shown over the table is shown and dismissed here.</summary>
public abstract partial class KTRUIManagerBase<ManagerType> : KTRSingletonManagerBehaviour<ManagerType>, ILateFrame
    where ManagerType : KTRUIManagerBase<ManagerType>
{
    /// <summary>Raised each time a dismissal is complete.</summary>
    public readonly KTREvent OnViewDismissed = new();

    /// <summary>Raised when the player has changed a value in a view that stays open.</summary>
    public readonly KTREvent OnSettingChanged = new();

    // A view stays in the stack until its dismissal is complete; until then it is in both lists.
    readonly List<KTRIPresentableUIView> displayedViews = [];
    readonly List<KTRIPresentableUIView> dismissingViews = [];
    bool viewDismissedThisFrame;
    readonly HashSet<KTRIPersistentUI> persistentViews = [];

    public bool IsViewDisplayed() => displayedViews.Count > 0;
    public bool IsViewDisplayed(KTRIPresentableUIView view) => displayedViews.Contains(view) && !dismissingViews.Contains(view);
    public bool IsViewTypeDisplayed(Type type) => displayedViews.Exists(view => view.GetType() == type);
    public bool IsShowingUI<T>() where T : class, KTRIPresentableUIView => GetShowingUI<T>() is not null;
    public int GetDisplayedViewIndex(KTRIPresentableUIView view) => displayedViews.IndexOf(view);

    /// <summary>The lowest view of this type that is not on its way out, or null.</summary>
    public T? GetShowingUI<T>() where T : class, KTRIPresentableUIView
    {
        foreach (var view in displayedViews)
            if (view is T wanted && !dismissingViews.Contains(view)) return wanted;
        return null;
    }

    /// <summary>The highest view that is not on its way out, or null.</summary>
    public KTRIPresentableUIView? GetTopDisplayedView() => displayedViews.FindLast(view => !dismissingViews.Contains(view));

    /// <summary>The highest view, also while it goes, or null.</summary>
    public KTRIPresentableUIView? GetTopmostUI() => displayedViews.LastOrDefault();

    public KTRIDealPreferenceUI? GetTopmostDealPreferenceUI() => displayedViews.OfType<KTRIDealPreferenceUI>().LastOrDefault();

    public bool WillAnyViewBeShowing() => displayedViews.Exists(view => !dismissingViews.Contains(view));

    /// <summary>
    /// Puts a view on top and lets it come in. Does nothing for a view that is there, also while it goes.
    /// The completion may run before this returns.
    /// </summary>
    public virtual void ShowView(KTRIPresentableUIView view, KTRTweenerBase? tweener = null, Action? onComplete = null,
        bool addTweenIfMissing = true, bool playDefaultSound = true, bool forceInstantDim = false)
    {
        ForgetDestroyedViews();
        if (displayedViews.Contains(view)) return;

        var useCurrent = RemoveUITweenerForView(view, tweenToEnd: true);
        if (!useCurrent && viewTweenerIn is { } previous)
        {
            KTRTweenManager.instance.RemoveTweener(previous, tweenValueToEnd: true, callOnComplete: true);
            viewTweenerIn = null;
        }
        HandlePushedView(view, forceInstantDim);
        displayedViews.Add(view);

        if (tweener is null && addTweenIfMissing && view.GetPresentationParams() is { } parameters)
            tweener = CreateTweener(view, parameters.presentParameters, useCurrent);
        if (tweener is null)
        {
            Complete();
            return;
        }
        if (playDefaultSound) KTRCoreAudioHooks.instance.windowInSound.Play();
        viewTweenerIn = tweener;
        Start(tweener, Complete);

        void Complete()
        {
            viewTweenerIn = null;
            HandleShownView(view);
            onComplete.InvokeNullCheck();
        }
    }

    /// <summary>
    /// Lets a view go. False when it is not there or on its way out, or, with its state respected, not on top.
    /// </summary>
    public bool DismissView(KTRIPresentableUIView view, KTRTweenerBase? tweener = null, Action? onComplete = null,
        bool addTweenIfMissing = true, bool ignoreViewState = true, bool playDefaultSound = true)
    {
        ForgetDestroyedViews();
        if (dismissingViews.Contains(view) || !displayedViews.Contains(view)) return false;
        if (!ignoreViewState && displayedViews[^1] != view) return false;

        var useCurrent = RemoveUITweenerForView(view, tweenToEnd: false);
        dismissingViews.Add(view);
        HandleViewThatWillBeDismissed(view);

        if (tweener is null && addTweenIfMissing && view.GetPresentationParams() is { } parameters)
            tweener = CreateTweener(view, parameters.dismissParameters, useCurrent);
        if (tweener is null)
        {
            Complete();
            return true;
        }
        if (playDefaultSound) KTRCoreAudioHooks.instance.windowOutSound.Play();
        currentViewOutTweeners.RemoveAll(static running => running.tweenCompleted);
        currentViewOutTweeners.Add(tweener);
        Start(tweener, Complete);
        return true;

        void Complete()
        {
            if (tweener is not null) currentViewOutTweeners.Remove(tweener);
            HandlePoppedView(view);
            displayedViews.Remove(view);
            dismissingViews.Remove(view);
            viewDismissedThisFrame = true;
            onComplete.InvokeNullCheck();
            OnViewDismissed.Trigger();
        }
    }

    public virtual void DismissAllViewsImmediately()
    {
        foreach (var view in displayedViews.ToArray()) DismissView(view, addTweenIfMissing: false);
        FinishCurrOutTweener();
    }

    /// <summary>Dismisses all that lies above a view; everything when the view is not there.</summary>
    public void DismissToViewImmediately(KTRIPresentableUIView view)
    {
        var above = displayedViews.Skip(GetDisplayedViewIndex(view) + 1).Reverse().ToArray();
        foreach (var higher in above) DismissView(higher, addTweenIfMissing: false);
        FinishCurrOutTweener();
    }

    public void DismissViewImmediately(KTRIPresentableUIView view)
    {
        if (!dismissingViews.Contains(view)) DismissView(view, addTweenIfMissing: false);
        RemoveUITweenerForView(view, tweenToEnd: true);
    }

    /// <summary>The back key; false when no view took it.</summary>
    public virtual bool OnAndroidBackButtonPressed()
    {
        ForgetDestroyedViews();
        // While something moves the key counts as taken, so that a second press doesn't go past the view that leaves.
        return IsViewAnimating() || GetTopmostUI() is { } top && top.HandleBackButtonPressed();
    }

    protected void AddPersistentView(KTRIPersistentUI view) => persistentViews.Add(view);
    protected void RemovePersistentView(KTRIPersistentUI view) => persistentViews.Remove(view);

    protected virtual void HandlePushedView(KTRIPresentableUIView view, bool forceInstantDim)
    {
        if (view is Component shown)
        {
            shown.Object.Active = true;
            shown.Object.MoveLast();
            // The second half of a double click must not answer a question that nobody has read yet.
            shown.Object.GetOrAdd<Group>().Interactable = false;
            // Nor may a field below it go on taking the keys.
            EventSystem.Current.OrNull()?.Selected = null;
        }
        DimBackgroundForView(view as KTRIDimmableView, forceInstantDim);
        Guard(view.ViewWillBeShown);
    }

    protected virtual void HandleShownView(KTRIPresentableUIView view)
    {
        if (!view.Exists()) return;

        CheckForUIVisibility();
        if (view is Component shown) shown.Get<Group>()!.Interactable = true;
        Guard(view.ViewWasShown);
    }

    // Only now does everybody know whether another view follows.
    void ILateFrame.LateFrame()
    {
        if (viewDismissedThisFrame && KTRLinkManager.instance.Exists()) KTRLinkManager.instance.OnViewDismissed();
        viewDismissedThisFrame = false;
    }

    protected virtual void HandlePoppedView(KTRIPresentableUIView view)
    {
        if (!view.Exists()) return;

        if (view is Component shown) shown.Object.Active = false;
        Guard(view.ViewWasDismissed);
    }

    /// <summary>To be called by a view that covers the screen only now and then.</summary>
    public bool CheckForUIVisibility() => CheckForUIVisibility(displayedViews.Count - 1);

    /// <summary>
    /// Switches off what lies behind a view that covers the screen, and on what can be seen again.
    /// True when the table can be seen.
    /// </summary>
    protected virtual bool CheckForUIVisibility(int startIndex)
    {
        var isVisible = true;
        for (var i = startIndex; i >= 0; i--)
        {
            var view = displayedViews[i];
            var isLeaving = dismissingViews.Contains(view);
            if (!isLeaving && view is Component shown) shown.Object.Active = isVisible;
            // Only the highest view can still be on its way in.
            var isMoving = isLeaving || viewTweenerIn is not null && i == displayedViews.Count - 1;
            if (isVisible && view is KTRIFullScreenCover cover) isVisible = isMoving || !cover.IsCovering;
        }
        // The dark of a hidden view would lie over the cover's own world, and take its touches.
        SetSharedDimmerViewActive(sharedBackgroundDimmer.OrNull()?.IsCovered != true);
        foreach (var view in persistentViews)
            if (view is Component piece && piece.Exists()) piece.Object.Active = isVisible;
        return isVisible;
    }

    void HandleViewThatWillBeDismissed(KTRIPresentableUIView view)
    {
        ClearDimmerForView(view as KTRIDimmableView);
        Guard(view.ViewWillBeDismissed);
        // A second tap must not reach a view that is on its way out.
        if (view is Component shown) shown.Get<Group>()!.Interactable = false;
        // It may lie below another one that covers the screen.
        CheckForUIVisibility();
    }

    /// <summary>A view that was destroyed without being dismissed counts as gone.</summary>
    void ForgetDestroyedViews()
    {
        if (displayedViews.RemoveAll(static view => !view.Exists()) == 0) return;

        dismissingViews.RemoveAll(static view => !view.Exists());
        sharedBackgroundDimmer.OrNull()?.RemoveUsers(static user => !user.Exists());
        CheckForUIVisibility();
        OnViewDismissed.Trigger();
    }

    // A view that fails costs the others nothing.
    static void Guard(Action step) => step.InvokeNullCheck();
}
