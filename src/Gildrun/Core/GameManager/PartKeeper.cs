namespace Gildrun.Core;

/// <summary>
/// Loads and saves the parts of a game one by one. A part that fails costs the others nothing, and itself nothing of what
/// it had saved before.
/// </summary>
sealed class PartKeeper
{
    readonly Dictionary<KTRISaveable, HashSet<string>> keysByPart = [];
    // What they hold now is not the player's, and must not replace what is.
    readonly HashSet<KTRISaveable> notLoaded = [];
    readonly HashSet<KTRISaveable> notSaved = [];

    public void Load(KTRISaveable part, KTRIStorageReader reader)
    {
        try
        {
            ((KTRDictionaryStorage)reader).CollectUsedKeys(KeysOf(part), () => part.LoadMyData(reader));
            notLoaded.Remove(part);
        }
        catch (Exception exception)
        {
            notLoaded.Add(part);
            KTRLogger.LogException("LoadMyDataFailed", part.GetType().Name, exception, true);
        }
    }

    public void Save(KTRISaveable part, KTRIStorageWriter writer)
    {
        if (notLoaded.Contains(part))
        {
            notSaved.Add(part);
            return;
        }
        try
        {
            // Apart from the others, so that half a part is never saved.
            using var own = new KTRDictionaryStorage();
            part.SaveMyData(own);
            KeysOf(part).UnionWith(own.GetDictionary().Keys);
            ((KTRDictionaryStorage)writer).TakeOver(own);
            notSaved.Remove(part);
        }
        catch (Exception exception)
        {
            notSaved.Add(part);
            KTRLogger.LogException("SaveMyDataFailed", part.GetType().Name, exception, true);
        }
    }

    /// <summary>Gives parts that failed what they had. What the others have dropped, a finished deal for example, stays away.</summary>
    public void PutBackWhatFailed(KTRDictionaryStorage store, IReadOnlyDictionary<string, object?> before)
    {
        if (notSaved.Count == 0) return;

        // A part that failed before it could ask for its keys has those that nobody else knows.
        var known = keysByPart.Values.SelectMany(static keys => keys).ToHashSet();
        var failed = notSaved.SelectMany(KeysOf).ToHashSet();
        store.AddMissing(before.Where(entry => failed.Contains(entry.Key) || !known.Contains(entry.Key)));
    }

    HashSet<string> KeysOf(KTRISaveable part) => keysByPart.TryGetValue(part, out var keys) ? keys : keysByPart[part] = [];
}
