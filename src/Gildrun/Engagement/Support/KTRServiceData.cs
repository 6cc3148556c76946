namespace Gildrun.Engagement;

/// <summary>A fact about the game, as support reads it. Titles are unique, and stay as they are.</summary>
public readonly record struct KTRServiceData(string title, object? value, DeliveryLocation deliveryLocation = DeliveryLocation.HelpshiftAndEmail)
{
    public string entryData => value switch { null => "N/A", true => "On", false => "Off", _ => value.ToString()! };
}
