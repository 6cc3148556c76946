using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The colours of an event's card: behind its picture, and of the band below, on which white words stand.</summary>
public sealed record KTREventHubWidgetThemeDefinition(Color headerColor, Color footerColor)
{
    public static readonly KTREventHubWidgetThemeDefinition Usual = new(Style.Spruce, Style.Night);
}
