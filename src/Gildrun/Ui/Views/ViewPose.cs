namespace Gildrun.Ui;

/// <summary>How large and how opaque a view is at one end of its way.</summary>
public readonly record struct ViewPose(float Scale, float Alpha)
{
    public static readonly ViewPose Usual = new(1, 1);
}
