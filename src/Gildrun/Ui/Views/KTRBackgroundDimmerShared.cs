using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>
/// One dimmer for several stacked views; it lies right below the newest. Where it was, it leaves a shade that fades as
/// fast as it darkens its new place, so that nothing jumps and what lies below both stays as dark as it is.
/// </summary>
public sealed class KTRBackgroundDimmerShared : KTRBackgroundDimmer
{
    readonly record struct DimUser(KTRIDimmableViewShared user, Action<KTRBackgroundDimmer>? delOnTouch);

    readonly List<DimUser> users = [];
    Picture shade = null!;
    KTRGenericTweener? move;

    /// <summary>Whether a view that covers the screen hides the newest user.</summary>
    public bool IsCovered => users.Count > 0 && !((Component)users[^1].user).Object.Active;

    public void AddUser(KTRIDimmableViewShared view, Action<KTRBackgroundDimmer>? onTouch = null, bool forceInstant = false)
    {
        Object.Active = true;
        users.Add(new(view, onTouch));
        MoveBelowNewestUser(forceInstant);
    }

    public void RemoveUser(KTRIDimmableViewShared view) => RemoveUsers(user => user == view);

    public void RemoveUsers(Predicate<KTRIDimmableViewShared> isGone)
    {
        var newest = users.LastOrDefault().user;
        users.RemoveAll(user => isGone(user.user));
        if (users.LastOrDefault().user == newest) return;

        if (users.Count > 0) MoveBelowNewestUser();
        else
        {
            EndMove();
            Clear();
        }
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (users.Count > 0) users[^1].delOnTouch.InvokeNullCheck(this);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var left = SceneObject.ForInterface("Shade", Object.Parent);
        left.Rect.Fill();
        left.Transform.LocalScale = new(OVER_SIZE_DIM_SCALE, OVER_SIZE_DIM_SCALE, 1);
        shade = left.Add<Picture>(static picture => (picture.TakesHits, picture.Enabled) = (false, false));
    }

    void MoveBelowNewestUser(bool instant = false)
    {
        EndMove();
        var start = target.Enabled ? target.Color.A : 0;
        shade.Object.ChildIndex = Object.ChildIndex;
        LieBelowNewestUser();
        Dim(instant: true);
        if (instant) return;

        shade.Enabled = true;
        var dark = target.Color;
        move = new((float progress) => Show(dark, start, progress), new(tweenDuration, tweenDelay, tweenEasingTypeIn, () => shade.Enabled = false));
        move.Start();
    }

    void Show(Color dark, float start, float progress)
    {
        var left = start * (1 - progress);
        shade.Color = dark.WithAlpha(left);
        // Two shades let through what is left of the light that the first one lets through.
        target.Color = dark.WithAlpha(1 - (1 - float.Lerp(start, dark.A, progress)) / (1 - left));
    }

    void EndMove()
    {
        if (move is not { tweenRunning: true }) return;

        move.Remove();
        target.Color = target.Color.WithAlpha(1 - (1 - target.Color.A) * (1 - shade.Color.A));
        shade.Enabled = false;
    }

    // Its place is looked up each time: views below it may have come and gone since it was shown.
    void LieBelowNewestUser()
    {
        Object.MoveLast();
        var newest = ((Component)users[^1].user).Object;
        if (newest.Parent == Object.Parent) Object.ChildIndex = newest.ChildIndex;
    }
}
