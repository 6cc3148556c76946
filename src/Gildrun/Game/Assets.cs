using Gildrun.Services;

namespace Gildrun.Game;

/// <summary>The resources that are put together in code.</summary>
static class Assets
{
    public static void Provide()
    {
        Fonts.Default = Resources.Load<Font>("Fonts/Lato-Regular")!;
        Fonts.Default.Bold = Resources.Load<Font>("Fonts/Lato-Bold");
        Resources.Provide("Sounds/Hooks", static () =>
        {
            var hooks = new GildrunAudioHooks();
            if (Resources.Load<string>("Sounds/hooks.tsv") is { } table) AudioHookTable.Fill(hooks, table);
            return hooks;
        });
    }

    /// <summary>What the loading screen can do without.</summary>
    public static void ProvideSuits()
    {
        SpriteSet.Default = MakeSuits("");
        SpriteSet.Named["FontSuits2Color"] = MakeSuits("_coloured");
        SpriteSet.Named["FontSuitsGold"] = MakeSuits("_gold");
    }

    /// <summary>The signs that texts show by their names, since the fonts have none.</summary>
    static SpriteSet MakeSuits(string look)
    {
        var set = new SpriteSet();
        foreach (var (name, file) in (ReadOnlySpan<(string, string)>)[("Spades", "spade"), ("Diamonds", "diamond"), ("Clubs", "club"), ("Hearts", "heart")])
            set.Add(name, Resources.Load<Sprite>($"Images/Cards/suits/{file}{look}")!);
        return set;
    }
}
