using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>How the looks of one type stand in their grid, in units of the canvas.</summary>
/// <param name="PicturesPerLook">More than one for looks that are known by several pictures, side by side.</param>
public sealed record CustomizationLayoutParams(
    CustomizationType Type, LocKey.KTR TabName, int Columns, Vector2 PictureSize, int PicturesPerLook = 1);
