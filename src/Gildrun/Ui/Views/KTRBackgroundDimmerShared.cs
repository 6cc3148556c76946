using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>One dimmer for several stacked views; it lies right below the newest.</summary>
public sealed class KTRBackgroundDimmerShared : KTRBackgroundDimmer
{
    readonly record struct DimUser(KTRIDimmableViewShared user, int uiDepth, Action<KTRBackgroundDimmer>? delOnTouch);

    readonly List<DimUser> users = [];

    public void AddUser(KTRIDimmableViewShared view, Action<KTRBackgroundDimmer>? onTouch = null, bool forceInstant = false)
    {
        var depth = ((Component)view).Object.ChildIndex - 1;
        users.Add(new(view, depth, onTouch));
        Object.ChildIndex = depth;
        // Later users find it dark already.
        Dim(forceInstant || users.Count > 1);
    }

    public void RemoveUser(KTRIDimmableViewShared view)
    {
        users.RemoveAll(user => user.user == view);
        if (users.Count == 0) Clear();
        else Object.ChildIndex = users[^1].uiDepth;
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (users.Count > 0) users[^1].delOnTouch.InvokeNullCheck(this);
    }
}
