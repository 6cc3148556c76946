namespace Gildrun.Maps;

/// <summary>What is drawn over what.</summary>
static class MapOrder
{
    public const int Ground = 0;
    public const int Path = 1;
    public const int Thing = 2;
    public const int Place = 3;
    public const int Number = 4;
    public const int Blocker = 5;
    public const int Clouds = 6;
    public const int Marker = 7;

    /// <summary>What flies from a place to its spot.</summary>
    public const int Flying = 8;
}
