namespace Gildrun.Events;

/// <summary>The colours of an event's card, and how its background fills it.</summary>
public sealed class KTREventHubWidgetThemeDefinition
{
    public enum BackgroundImageType { Simple, Sliced, Tiled, Filled }

    public Color headerColor = Color.Black, footerColor = Color.Black;
    public readonly BackgroundImageSettings backgroundImageSettings = new();

    public sealed class BackgroundImageSettings
    {
        public BackgroundImageType backgroundImageType;
        public bool preserveAspectRatio;
        public float pixelsPerUnitMultiplier = 1;
    }
}
