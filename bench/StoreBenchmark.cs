/*
 * Times a store of 20,000 entries in four ways: filling it and asking for a save, reading it,
 * saving until the disk is done, and loading it again.
 */
using BenchmarkDotNet.Attributes;
using Gildrun.Core;

/// <summary>What saving and loading a large state costs. The first two are spent on the main thread, the others beside it.</summary>
[MemoryDiagnoser]
public class StoreBenchmark
{
    const int Keys = 20_000;

    readonly string[] keys = Enumerable.Range(0, Keys).Select(i => $"Statistics.Challenge{i}.Best").ToArray();
    KTRPlayerPrefs store = null!;

    [GlobalSetup]
    public void Prepare()
    {
        Folders.Data = Directory.CreateTempSubdirectory("bench").FullName;
        store = new(Folders.Data);
        // Reading and loading need a filled store and a finished file, whichever benchmark runs.
        Save();
        KTRPlayerPrefs.FinishSaving();
    }

    [GlobalCleanup]
    public void Tidy() => Directory.Delete(Folders.Data, recursive: true);

    /// <summary>
    /// Save returns while writing may still go on; waiting here keeps that work out of the next
    /// iteration.
    /// </summary>
    [IterationCleanup]
    public void Wait() => KTRPlayerPrefs.FinishSaving();

    [Benchmark]
    public void Save()
    {
        store.DeleteAll();
        for (var i = 0; i < Keys; i++)
        {
            // Every fourth entry is text, 5,000 in all. Read picks the type by the same rule, so
            // change both together.
            if (i % 4 == 0) store.SetString(keys[i], "3:Q-7-K");
            else store.SetInt(keys[i], i);
        }
        store.SavePrefs();
    }

    [Benchmark]
    public int Read()
    {
        var sum = 0;
        for (var i = 0; i < Keys; i++) sum += i % 4 == 0 ? store.GetString(keys[i], "")!.Length : store.GetInt(keys[i], 0);
        return sum;
    }

    [Benchmark]
    public void SaveToDisk()
    {
        Save();
        KTRPlayerPrefs.FinishSaving();
    }

    [Benchmark]
    public void LoadFromDisk() => store.LoadPrefs();
}
