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
}
