using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Two forms of a title, each with a picture that can be clicked as well.</summary>
public sealed class KTRGenderPickerElements : PanelElements
{
    public KTRTMPButton buttonFemale = null!, buttonImageFemale = null!;
    public KTRTMPButton buttonMale = null!, buttonImageMale = null!;
}
