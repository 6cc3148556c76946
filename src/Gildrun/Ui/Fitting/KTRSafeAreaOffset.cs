/*
 * Moves chosen edges of its rectangle by the insets, counted from the offsets it had when created.
 * UpdateSafeArea always starts from those and not from the present ones, so repeated calls do not
 * add up, and Restore puts them back.
 */
namespace Gildrun.Ui;

/// <summary>Moves edges of its rectangle away from what the system covers.</summary>
public sealed class KTRSafeAreaOffset : SafeAreaFollower
{
    public SafeAreaEdges offsetOptions;

    /// <summary>Edges that move outwards instead.</summary>
    public SafeAreaEdges invertOffset;

    /// <summary>Whether an edge moves only as far as the rectangle itself is covered there.</summary>
    public bool useOverlapMode;

    Vector2 startOffsetMin;
    Vector2 startOffsetMax;

    public override void UpdateSafeArea(KTRLayout layout)
    {
        (Rect.OffsetMin, Rect.OffsetMax) = (Vector2.Zero, Vector2.Zero);
        // Measured while both offsets are zero, so that the result of an earlier call cannot enter
        // into the overlap.
        var insets = Choose(useOverlapMode ? FindOverlap() : KTRUIManager.safeAreaInsets, offsetOptions, invertOffset);
        Rect.OffsetMin = startOffsetMin + new Vector2(insets.Left, insets.Bottom);
        // Subtracted, because the upper right corner moves inwards when its offset gets smaller.
        Rect.OffsetMax = startOffsetMax - new Vector2(insets.Right, insets.Top);
    }

    protected override void OnCreated() => (startOffsetMin, startOffsetMax) = (Rect.OffsetMin, Rect.OffsetMax);

    protected override void Restore() => (Rect.OffsetMin, Rect.OffsetMax) = (startOffsetMin, startOffsetMax);

    Border FindOverlap()
    {
        var root = KTRUIManager.instance.uiRoot;
        var insets = KTRUIManager.safeAreaInsets;
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 2 the upper right; both are brought into the
        // root's units, in which the insets are compared.
        var (lowerLeft, upperRight) = (root.ToLocal(corners[0]), root.ToLocal(corners[2]));
        // With the root's left edge at 0 and an inset of 44, a rectangle that begins at 30 gets
        // 14, and one that begins at 50 gets 0.
        return new(
            MathF.Max(0, root.Area.Left + insets.Left - lowerLeft.X), MathF.Max(0, root.Area.Bottom + insets.Bottom - lowerLeft.Y),
            MathF.Max(0, upperRight.X - root.Area.Right + insets.Right), MathF.Max(0, upperRight.Y - root.Area.Top + insets.Top));
    }
}
