namespace Gildrun.Progression;

/// <summary>
/// All titles, by rising levels. A player who has passed the last one earns them all again, as if counting levels anew from there.
/// </summary>
public sealed class KTRProgressionTitleData(IReadOnlyList<KTRTitleData> titles)
{
    readonly Dictionary<uint, KTRTitleData> byLevel = titles.ToDictionary(static title => title.levelEarned);
    readonly Dictionary<int, KTRTitleData> byID = titles.ToDictionary(static title => title.titleID);

    public IReadOnlyList<KTRTitleData> titles { get; } = titles;

    uint LastLevel => titles[^1].levelEarned;

    /// <summary>The title that is earned with exactly this level, or null.</summary>
    public KTRTitleData? GetTitleForLevel(uint level, bool includeLooping)
    {
        if (byLevel.TryGetValue(level, out var title)) return title;
        if (!includeLooping || level <= LastLevel) return null;

        return byLevel.GetValueOrDefault(level % LastLevel is not 0 and var rest ? rest : LastLevel);
    }

    public List<KTRTitleData> GetTitlesAvailableForLevel(uint level) => [.. titles.Where(title => title.levelEarned <= level)];

    /// <summary>The first title for an unknown number.</summary>
    public KTRTitleData GetTitleForIDOrDefault(int titleID) => byID.GetValueOrDefault(titleID, titles[0]);

    /// <summary>What a player has earned last; null before the first title.</summary>
    public KTRTitleData? GetNewestTitleForLevel(uint playerLevel)
    {
        if (playerLevel <= LastLevel) return titles.LastOrDefault(title => title.levelEarned <= playerLevel);

        // In a new round the newest is the last of those that have been earned once more than the others.
        var newest = titles[0];
        foreach (var title in titles)
            if (GetLevelForTitle(title.titleID, playerLevel) >= GetLevelForTitle(newest.titleID, playerLevel)) newest = title;
        return newest;
    }

    /// <summary>How many times a title has been earned; 1 also before the first time.</summary>
    public uint GetLevelForTitle(int titleID, uint playerLevel)
    {
        if (playerLevel <= LastLevel) return 1;

        var (rounds, rest) = Math.DivRem(playerLevel, LastLevel);
        return rest >= GetTitleForIDOrDefault(titleID).levelEarned ? rounds + 1 : rounds;
    }
}
