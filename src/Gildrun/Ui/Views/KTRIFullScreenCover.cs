namespace Gildrun.Ui;

/// <summary>A view behind which nothing can be seen, so that nothing there needs to be drawn.</summary>
public interface KTRIFullScreenCover
{
    bool IsCovering { get; }
}
