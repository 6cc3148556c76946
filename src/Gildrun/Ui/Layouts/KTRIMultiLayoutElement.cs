namespace Gildrun.Ui;

/// <summary>The elements of a screen for some layouts.</summary>
public interface KTRIMultiLayoutElement
{
    KTRLayout layoutType { get; }
}
