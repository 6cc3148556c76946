using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>Something that lies or grows in a cell. One movement at a time has it.</summary>
public abstract class KTRRoyalGardenCellViewBase : Component
{
    KTRTweenerBase? currentStateTweener;

    /// <summary>How it looks at rest.</summary>
    protected GardenCellLook look { get; private set; }

    public bool IsMoving => currentStateTweener is not null;

    public void Rest(GardenCellLook newLook)
    {
        look = newLook;
        var running = currentStateTweener;
        currentStateTweener = null;
        running?.Remove();
        ResetVisualState();
    }

    protected abstract void ResetVisualState();

    /// <summary>Leads to another look, from this very frame on.</summary>
    /// <param name="pose">Shows it on the way from 0 to 1.</param>
    protected void Play(GardenCellLook next, float seconds, Action<float> pose)
    {
        var tweener = MoveTo(next, seconds, delay: 0, pose);
        Begin(tweener, next);
        tweener.Start();
    }

    /// <summary>The same for a sequence, which is yet to start it.</summary>
    protected KTRTweenerBase MoveTo(GardenCellLook next, float seconds, float delay, Action<float> pose)
    {
        var tweener = new KTRGenericTweener(pose, new(seconds, delay));
        tweener.onTweenBegan += () => Begin(tweener, next);
        tweener.onTweenCleanup += _ =>
        {
            if (this.Exists() && currentStateTweener == tweener) Rest(next);
        };
        return tweener;
    }

    // Poses only change what differs from the rest that comes after them.
    void Begin(KTRTweenerBase tweener, GardenCellLook next)
    {
        if (currentStateTweener == tweener) return;

        Rest(next);
        currentStateTweener = tweener;
    }

    protected static SpriteRenderer AddLayer(SceneObject view, string name, float height, Sprite? sprite = null)
    {
        var layer = new SceneObject(name, view);
        layer.Transform.LocalPosition = new(0, 0, -height);
        return layer.Add<SpriteRenderer>(renderer => renderer.Sprite = sprite);
    }
}
