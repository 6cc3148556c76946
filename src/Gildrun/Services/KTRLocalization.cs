using System.Globalization;

namespace Gildrun.Services;

/// <summary>The language that the player reads.</summary>
public static partial class KTRLocalization
{
    /// <summary>How its numbers and dates look; null until a language was chosen.</summary>
    public static CultureInfo? currentCulture { get; private set; }
}
