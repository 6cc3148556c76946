namespace Gildrun.Ui;

/// <summary>A bar in a track that is filled from one end. It never gets shorter than its round ends need.</summary>
public sealed class KTRHorizontalFill : Component
{
    public enum KTRHorizontalFillDirection { LeftToRight = 0, RightToLeft = 1 }

    public KTRHorizontalFillDirection fillDirection;
    public float minimumWidth;

    /// <summary>What stays free of the track.</summary>
    public Border padding;

    /// <summary>Whether an empty bar is still shown, in its least width.</summary>
    public bool displayIfZero;

    float fillAmount;

    /// <summary>From 0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set
        {
            fillAmount = Math.Clamp(value, 0, 1);
            ShowFill();
        }
    }

    /// <summary>How far a bar that fills this much reaches beyond its part of the track, from the left: its round ends need room.</summary>
    public float GetReach(float amount) => (padding.Left + minimumWidth) * (1 - amount) - padding.Right * amount;

    public void ApplyMaterialToBar(Material material) => Get<Picture>()!.Material = material;

    protected override void OnCreated() => ShowFill();

    // The anchors carry the filled part, so the bar follows the size of its track by itself.
    void ShowFill()
    {
        Get<Picture>()!.Enabled = fillAmount > 0 || displayIfZero;

        var empty = 1 - fillAmount;
        if (fillDirection == KTRHorizontalFillDirection.LeftToRight)
        {
            (Rect.AnchorMin, Rect.AnchorMax) = (new(0, 0), new(fillAmount, 1));
            Rect.OffsetMin = new(padding.Left, padding.Bottom);
            Rect.OffsetMax = new(GetReach(fillAmount), -padding.Top);
        }
        else
        {
            (Rect.AnchorMin, Rect.AnchorMax) = (new(empty, 0), new(1, 1));
            Rect.OffsetMin = new(padding.Left * fillAmount - (padding.Right + minimumWidth) * empty, padding.Bottom);
            Rect.OffsetMax = new(-padding.Right, -padding.Top);
        }
    }
}
