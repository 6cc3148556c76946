namespace Gildrun.Ui;

/// <summary>Remembers the size for which a rectangle was made, whatever happens to it later.</summary>
public sealed class KTRUIRectTransformSnapshotData : Component
{
    public float width { get; private set; }
    public float height { get; private set; }

    public Vector2 Size => new(width, height);

    /// <summary>To be called while the rectangle is built.</summary>
    public void Recalculate() => (width, height) = (Rect.Size.X, Rect.Size.Y);
}
