namespace Gildrun.Maps;

/// <summary>The country that a map shows. Its pictures are in a folder of this name, and meet in any order.</summary>
/// <param name="Ground">The colour beyond their sides.</param>
public sealed record MapScenery(string Name, Color Ground)
{
    public static readonly MapScenery Winter = new("winter", Color.FromHex("#35677D"));
    public static readonly MapScenery Spring = new("spring", Color.FromHex("#6FA287"));
    public static readonly MapScenery Summer = new("summer", Color.FromHex("#6B9C56"));
    public static readonly MapScenery Autumn = new("autumn", Color.FromHex("#54465C"));
    public static readonly MapScenery Expedition = new("expedition", Color.FromHex("#8FAA72")) { IsOpenCountry = true };

    public static readonly MapScenery SummerCoast = new("travel", Color.FromHex("#2B6579"));
    public static readonly MapScenery AutumnCoast = SummerCoast with { Name = "travel-autumn" };
    public static readonly MapScenery WinterCoast = SummerCoast with { Name = "travel-winter" };
    public static readonly MapScenery SpringCoast = SummerCoast with { Name = "travel-spring" };

    /// <summary>In which its ground is seen.</summary>
    public Color Light { get; init; } = Color.White;

    /// <summary>It has no upper end, and each piece goes on to both sides with one of its own.</summary>
    public bool IsOpenCountry { get; init; }
}
