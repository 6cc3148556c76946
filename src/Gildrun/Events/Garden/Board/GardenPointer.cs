using Engine.Input;

namespace Gildrun.Events;

/// <summary>Frames the patch of ground that a click would water.</summary>
public sealed class GardenPointer : Component, IEachFrame
{
    SpriteRenderer frame = null!;
    Vector2 lastPoint;

    /// <summary>Where the patch under a pixel lies, or null when a click there would water nothing.</summary>
    public Func<Vector2, Vector3?> FindPlace { get; set; } = static _ => null;

    /// <summary>Looks again, although the pointer has not moved.</summary>
    public void Refresh()
    {
        lastPoint = Pointer.Position;
        var place = FindPlace(lastPoint);
        frame.Enabled = place is not null;
        if (place is { } found) Transform.LocalPosition = found;
    }

    void IEachFrame.EachFrame()
    {
        if (Pointer.Position != lastPoint) Refresh();
    }

    protected override void OnCreated() => frame = Object.Add<SpriteRenderer>(static frame => (frame.Sprite, frame.Enabled) = (GardenPictures.Load("cell-pointed"), false));
}
