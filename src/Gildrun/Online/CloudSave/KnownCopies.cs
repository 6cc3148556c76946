using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// The latest copies whose content the saved state has taken up, by their hashes. Each copy carries its list along, and so tells what it
/// was built on: a write is known again however its answer was lost, and whoever has written since.
/// </summary>
sealed class KnownCopies : KTRISaveable
{
    const string Key = "QVCloudSaveKnownCopies";

    // Weeks of play on several computers, and still little beside the rest of a save.
    const int Longest = 32;

    // The latest first.
    string[] hashes = [];

    public int Count => hashes.Length;

    public static KnownCopies In(KTRIStorageReader copy)
    {
        var known = new KnownCopies();
        known.LoadMyData(copy);
        return known;
    }

    public bool Contains(string copy) => hashes.Contains(KTRUtil.CalcMD5(copy));

    public void Add(string copy) => Add([KTRUtil.CalcMD5(copy)]);
    public void Add(KnownCopies others) => Add(others.hashes);
    public void Add(IEnumerable<string> newer) => hashes = [.. newer.Union(hashes).Take(Longest)];
    public void Clear() => hashes = [];

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(Key, string.Join(',', hashes));
    public void LoadMyData(KTRIStorageReader reader) => hashes = reader.GetString(Key, "")!.Split(',', StringSplitOptions.RemoveEmptyEntries);
}
