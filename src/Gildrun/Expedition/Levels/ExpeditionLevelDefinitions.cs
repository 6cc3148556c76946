using Gildrun.Game;

namespace Gildrun.Expedition;

/// <summary>
/// The levels of the expedition: a layout and a seed in each line, or for the first ones the order of the cards. After the last one
/// they begin anew. tests/Solver finds them.
/// </summary>
public sealed class ExpeditionLevelDefinitions
{
    readonly string[] firstLevels = Read("first-levels"), levels = Read("levels");

    public int GetNumberOfLevels() => levels.Length;

    public Deal CreateDeal(int level)
    {
        var line = level <= firstLevels.Length ? firstLevels[level - 1] : levels[(level - 1) % levels.Length];
        var space = line.IndexOf(' ');
        var (layout, cards) = (int.Parse(line[..space]), line[(space + 1)..]);
        return int.TryParse(cards, out var seed) ? Deal.CreateExpeditionDeal(layout, seed) : Deal.CreateExpeditionDeal(layout, cards);
    }

    static string[] Read(string name) =>
        Resources.Load<string>($"Data/Expedition/{name}.txt")?.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        ?? throw new FileNotFoundException($"There is no list \"{name}\" of levels");
}
