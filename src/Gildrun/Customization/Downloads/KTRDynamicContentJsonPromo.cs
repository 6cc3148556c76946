namespace Gildrun.Customization;

/// <summary>A promotion as a server describes it.</summary>
public sealed record KTRDynamicContentJsonPromo
{
    public string promoId { get; init; } = "";

    // Best written as 2027-01-31T12:00, which everybody reads in the same way.
    public string popupMinDate { get; init; } = "";
    public string popupMaxDate { get; init; } = "";

    // Shown as they are, in every language.
    public string popupTitle { get; init; } = "";
    public string popupBody { get; init; } = "";

    /// <summary>The address of a picture, of which a circle in the middle is shown.</summary>
    public string popupImage { get; init; } = "";

    /// <summary>Whether the backgrounds are marked as new when the player puts them off.</summary>
    public bool badgeSettings { get; init; }

    /// <summary>The numbers of the backgrounds that it is about.</summary>
    public int[] targetBackgrounds { get; init; } = [];
}
