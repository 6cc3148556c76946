namespace Gildrun.CardGame;

/// <summary>How far the picture is moved within what the window leaves of it, and how many times enlarged.</summary>
public sealed record KTRDynamicContentJsonBgCropData
{
    const float Most = 100;

    public float xOffset { get; init; }
    public float yOffset { get; init; }
    public float xScale { get; init; } = 1;
    public float yScale { get; init; } = 1;

    /// <summary>Whether a picture can be drawn by it.</summary>
    public bool IsSound => MathF.Abs(xOffset) <= Most && MathF.Abs(yOffset) <= Most && xScale is > 0 and <= Most && yScale is > 0 and <= Most;
}
