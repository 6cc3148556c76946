namespace Gildrun.Customization;

/// <summary>The types that the player can choose from in one window.</summary>
public enum CustomizationPage
{
    SingleExtension = -100, BasicCustomization = 0, BackgroundsAndCardFacesOnly = 1, BackgroundsAndCardBacksOnly = 2,
}
