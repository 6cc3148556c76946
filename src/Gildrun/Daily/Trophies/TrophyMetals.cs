/*
 * Makes three metal materials once, each from a dark and a bright colour, and hands out the same
 * shared instance for a trophy type, so a change to one shows wherever it is used.
 */
namespace Gildrun.Daily;

/// <summary>What the one grey trophy is made of.</summary>
static class TrophyMetals
{
    public static readonly Color Faint = Color.White.WithAlpha(0.35f);

    static readonly Material bronze = Make("#5E311B", "#F2B588");
    static readonly Material silver = Make("#4D626E", "#F7FAF8");
    static readonly Material gold = Make("#8A560F", "#FFDC7C");

    /// <summary>
    /// Whatever is neither gold nor bronze gets silver.
    /// </summary>
    public static Material Of(KTRDailyChallengeTrophyType trophy) => trophy switch
    {
        KTRDailyChallengeTrophyType.Gold => gold,
        KTRDailyChallengeTrophyType.Bronze => bronze,
        _ => silver,
    };

    static Material Make(string dark, string bright)
    {
        var metal = new Material(ShaderProgram.Metal);
        metal.Set("_DarkColor", Color.FromHex(dark));
        metal.Set("_BrightColor", Color.FromHex(bright));
        return metal;
    }
}
