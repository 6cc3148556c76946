namespace Gildrun.Ui;

/// <summary>Scales its rectangle, as it was designed, to the largest size that fits into the parent.</summary>
public sealed class KTRAspectRatioScaler : Component, IEachFrame
{
    Vector2 fittedInto;

    public void ForceRecalculate()
    {
        fittedInto = Vector2.Zero;
        Fit();
    }

    void IEachFrame.EachFrame() => Fit();

    void Fit()
    {
        if (Rect.Parent is not UIRect outer || outer.Size == fittedInto) return;

        fittedInto = outer.Size;
        var scale = fittedInto / Vector2.Max(Vector2.One, Rect.Size);
        Rect.LocalScale = new(new(MathF.Min(scale.X, scale.Y)), 1);
    }
}
