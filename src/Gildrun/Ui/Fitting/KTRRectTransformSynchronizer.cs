/*
 * Gives its followers the place and size that its own rectangle has on the screen. AddFollower
 * stores how a follower was and fits it at once, LateFrame fits all again when the own rectangle
 * has changed, and RemoveFollower can put the stored values back. SyncFollowerTweened stores
 * nothing and also takes a rectangle that was never added.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Lets other interface elements cover the same part of the screen as its own, wherever in the tree they are.</summary>
public sealed class KTRRectTransformSynchronizer : Component, ILateFrame
{
    readonly Dictionary<UIRect, (Vector2 SizeOffset, Vector2 Position)> followers = [];
    Rect shown;

    public void AddFollower(UIRect argFollower)
    {
        // Adding a follower twice does nothing, so its stored values are not replaced by those
        // already fitted.
        if (followers.TryAdd(argFollower, (argFollower.SizeOffset, argFollower.AnchoredPosition))) Sync(argFollower);
    }

    public void RemoveFollower(UIRect argFollower, bool argRestoreOriginalRect)
    {
        if (followers.Remove(argFollower, out var original) && argRestoreOriginalRect)
            (argFollower.SizeOffset, argFollower.AnchoredPosition) = original;
    }

    public void ClearFollowers(bool argRestoreOriginalRects)
    {
        foreach (var follower in followers.Keys.ToArray()) RemoveFollower(follower, argRestoreOriginalRects);
    }

    /// <summary>Takes a part of the way from where the follower began to here, from 0 to 1.</summary>
    public void SyncFollowerTweened(UIRect argFollower, Vector3 argStartLocalPosition, Vector2 argStartSizeDelta, float argTweenFactor)
    {
        // Fitted fully first, to learn the goal, then drawn back towards the start: from 100 to
        // 200 with a factor of 0.25 gives 125. The depth stays the follower's own.
        Sync(argFollower);
        argFollower.SizeOffset = Vector2.Lerp(argStartSizeDelta, argFollower.SizeOffset, argTweenFactor);
        argFollower.LocalPosition = Vector3.Lerp(argStartLocalPosition, argFollower.LocalPosition, argTweenFactor) with { Z = argFollower.LocalPosition.Z };
    }

    void ILateFrame.LateFrame()
    {
        // A follower moved by something else is thus not corrected until this rectangle changes.
        if (Rect.GetWorldSpaceRect() is var now && now == shown) return;

        shown = now;
        foreach (var follower in followers.Keys)
            if (follower.Exists()) Sync(follower);
    }

    void Sync(UIRect follower)
    {
        var area = Rect.GetWorldSpaceRect();
        var size = follower.VectorToLocal(new(area.Size, 0));
        // The size comes before the move, because a new size can shift the centre, which is
        // measured afresh below.
        follower.SetSize(new Vector2(size.X, size.Y));
        follower.Position += new Vector3(area.Center - follower.GetWorldSpaceRect().Center, 0);
    }
}
