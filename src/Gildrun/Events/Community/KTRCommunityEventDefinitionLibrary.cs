/*
 * Holds the definitions by id, together with the text of the id list they came from. Loading
 * rebuilds each event from saved texts alone; later HandleAdParamsAndReturnNewEvents reads the
 * list in the ad parameters, replaces or adds the events it names, and returns the added ones.
 * Events that are no longer named stay until the next load.
 */
using System.Text.Json;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Events;

/// <summary>All community events that the game has been told of.</summary>
public sealed class KTRCommunityEventDefinitionLibrary : KTRISaveable
{
    // A list of ids. Each has two more parameters of its own.
    const string DYNAMIC_KEYS = "CommunityEvent_DynamicKeys";

    string lastAdParamsDynamicKeys = "";

    /// <summary>By their ids, in the order in which they may begin.</summary>
    public OrderedDictionary<string, KTRCommunityEventDefinition> eventDefinitions { get; } = [];

    public void LoadMyData(KTRIStorageReader reader)
    {
        lastAdParamsDynamicKeys = reader.GetString(DYNAMIC_KEYS, "") ?? "";
        eventDefinitions.Clear();
        foreach (var id in ReadIds(lastAdParamsDynamicKeys, "possibly due to save data corruption"))
        {
            // The id has to be set before reading, as the prefix is made from it: "a" gives
            // "CommunityEvent_a_".
            var known = new KTRCommunityEventDefinition { eventId = id };
            reader.LoadMyDataWithPrefix(known, known.GetSaveLoadPrefix());
            // An event whose saved texts are missing or don't pass the checks is left out.
            if (known.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants: true, useAdParams: false) is { } saved) eventDefinitions[id] = saved;
        }
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (lastAdParamsDynamicKeys != "") writer.SetString(DYNAMIC_KEYS, lastAdParamsDynamicKeys);
        foreach (var definition in eventDefinitions.Values) writer.SaveMyDataWithPrefix(definition, definition.GetSaveLoadPrefix());
    }

    /// <summary>Takes what the parameters say now, and returns the events that were not known before.</summary>
    public List<KTRCommunityEventDefinition> HandleAdParamsAndReturnNewEvents()
    {
        List<KTRCommunityEventDefinition> added = [];
        var text = KTRAdManager.instance.GetAdParamString(DYNAMIC_KEYS, "");
        var ids = ReadIds(text, "ad params has been set up incorrectly");
        foreach (var id in ids)
        {
            // This one has no saved texts to fall back on, so an id without variants in the
            // parameters is skipped.
            var named = new KTRCommunityEventDefinition { eventId = id };
            if (named.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants: true, useAdParams: true) is not { } definition) continue;

            // Has to be asked before the next line, which makes the id known.
            if (!eventDefinitions.ContainsKey(id)) added.Add(definition);
            eventDefinitions[id] = definition;
        }
        // An empty or unreadable list does not displace the saved one, so the known events can
        // still be loaded at the next start.
        if (ids.Length > 0) lastAdParamsDynamicKeys = text;
        return added;
    }

    /// <summary>
    /// Keeps only the strings that aren't empty: ["a", 3, ""] gives "a". JSON that is no array
    /// gives no ids and no log entry, while malformed JSON is logged with the given suspicion.
    /// </summary>
    static string[] ReadIds(string text, string suspicion)
    {
        if (text == "") return [];

        try
        {
            return Json.Read(text) is List<object?> ids ? [.. ids.OfType<string>().Where(static id => id != "")] : [];
        }
        catch (JsonException exception)
        {
            KTRLogger.LogErrorFormat("Failure to deserialize ID Array string to array, {0}- Exception: {1} \nArray String: {2}", suspicion, exception.Message, text);
            return [];
        }
    }
}
