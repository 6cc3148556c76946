using Gildrun.Ui;

namespace Gildrun.Trial;

/// <summary>What the trial of options may touch of its panel.</summary>
public sealed class OptionsElements : PanelElements
{
    public KTRToggle sounds = null!;
    public KTRToggle hints = null!;
    public KTRToggle lessMotion = null!;
    public KTRToggle highlighting = null!;
    public KTRToggleGroup orientation = null!;
    public KTRTMPButton reset = null!;
    public KTRTMPButton done = null!;
}
