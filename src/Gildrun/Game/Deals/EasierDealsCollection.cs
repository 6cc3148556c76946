namespace Gildrun.Game;

/// <summary>Seeds of deals that even careless players win.</summary>
public sealed class EasierDealsCollection : DataAsset
{
    public List<int> deals = [4, 28, 93, 121, 158, 184, 232, 265, 2, 3, 8, 11, 27, 38, 44, 53, 56, 61, 71, 72];
}
