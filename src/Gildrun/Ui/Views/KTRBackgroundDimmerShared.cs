using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>One dimmer for several stacked views; it lies right below the newest.</summary>
public sealed class KTRBackgroundDimmerShared : KTRBackgroundDimmer
{
    readonly record struct DimUser(KTRIDimmableViewShared user, Action<KTRBackgroundDimmer>? delOnTouch);

    readonly List<DimUser> users = [];

    public void AddUser(KTRIDimmableViewShared view, Action<KTRBackgroundDimmer>? onTouch = null, bool forceInstant = false)
    {
        users.Add(new(view, onTouch));
        LieBelowNewestUser();
        // Later users find it dark already.
        Dim(forceInstant || users.Count > 1);
    }

    public void RemoveUser(KTRIDimmableViewShared view) => RemoveUsers(user => user == view);

    public void RemoveUsers(Predicate<KTRIDimmableViewShared> isGone)
    {
        if (users.RemoveAll(user => isGone(user.user)) == 0) return;

        if (users.Count == 0) Clear();
        else LieBelowNewestUser();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (users.Count > 0) users[^1].delOnTouch.InvokeNullCheck(this);
    }

    // Its place is looked up each time: views below it may have come and gone since it was shown.
    void LieBelowNewestUser()
    {
        Object.MoveLast();
        var newest = ((Component)users[^1].user).Object;
        if (newest.Parent == Object.Parent) Object.ChildIndex = newest.ChildIndex;
    }
}
