/*
 * Turns the config and variants texts of an event into the fields of its definition and then
 * judges the result as a whole. Both readers run inside Attempt, which logs an
 * InvalidDataException and returns false, while fields assigned before the failure keep their new
 * values. That is why AttemptToGetAdParamsUpdatedDefinition runs them on a clone, variants first,
 * and hands the clone out only if IsValid finds no fault.
 */
using Gildrun.Core;
using Gildrun.Progression;
using static Gildrun.Core.KTRUtil;

namespace Gildrun.Events;

// Reads the texts that servers send, and judges whether an event can be played by them.
public sealed partial class KTRCommunityEventDefinition
{
    bool AttemptUpdateConfig(string text)
    {
        if (DeserializeJSonStringToDictionary(text) is not { } config) return false;

        return Attempt("Couldn't parse adparam config dictionary for {0}. \n Error: {1} \n\n Dictionary String: {2}", text, () =>
        {
            // The present value goes in as the fallback, so an absent key leaves the field as it
            // was. For the two day counts that is the 1 which the caller has set on the clone.
            minimumVersionCode = config.TryGetInt("minVersion", throwException: false, minimumVersionCode);
            serverEventId = config.TryGetInt("serverID", throwException: false, serverEventId);
            usesSharedPlatform = config.TryGetBool("usesSharedPlatform", throwException: false, usesSharedPlatform);
            eventBeforePlayableDayCount = config.TryGetInt("beforePlayableDayCount", throwException: false, eventBeforePlayableDayCount);
            eventAfterPlayableDayCount = config.TryGetInt("afterPlayableDayCount", throwException: false, eventAfterPlayableDayCount);
            helperThresholdPerDay = config.TryGetListOfInt("helperThresholds", throwException: false, helperThresholdPerDay);
            helperRankingTiers = config.TryGetListOfInt("helperTiers", throwException: false, helperRankingTiers);
            (startDate, endDate) = (config.TryGetDate("startDate"), config.TryGetDate("endDate"));
            // Equal dates are refused as well. The exception is thrown inside the lambda, so
            // Attempt logs it and the config counts as unread.
            if (endDate <= startDate) throw new InvalidDataException("End date is before start date");

            tierRequirements = config.TryGetListOfInt("tierRequirements");
            // Remembered last, so that a text which failed above is never saved for the next
            // start.
            lastAdParamsConfigString = text;
        });
    }

    bool AttemptUpdateVariants(string text)
    {
        if (text == "") return false;

        return Attempt("Couldn't parse adparam variants dictionary for {0}. \n Error: {1} \n\n Dictionary String: {2}", text, () =>
        {
            // A null result becomes an exception here, so that it takes the same way through the
            // log as the other errors.
            var read = DeserializeJSonStringToDictionary(text) ?? throw new InvalidDataException("It is no JSON object");
            // The key only finds the object; the variant's id is its own "ID" member. The spread
            // runs at once, so errors from ReadVariant still fall inside Attempt.
            variants = [.. read.GetKeys().Select(key => ReadVariant(read.TryGetObjectDictionary(key)))];
            lastAdParamsVariantsString = text;
        });
    }

    /// <summary>
    /// The complaint is filled with the event id, the error and the text, in that order. Exceptions
    /// of other types pass through to the caller.
    /// </summary>
    bool Attempt(string complaint, string text, Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (InvalidDataException exception)
        {
            KTRLogger.LogErrorFormat(complaint, eventId, exception.Message, text);
            return false;
        }
    }

    /// <summary>
    /// "rewards" is a list of tiers, each a list of objects: [[a], [b, c]] gives two tiers, with
    /// one and two rewards.
    /// </summary>
    static KTRCommunityEventVariant ReadVariant(JSonObjectDictionary variant)
    {
        var id = variant.TryGetString("ID")!;
        return new(id, variant.TryGetString("name")!, [.. variant.TryGetList<List<object?>>("rewards")!.Select(ReadTier)]);

        KTRCommunityEventTierReward[] ReadTier(List<object?> rewards) =>
            rewards.Count > 0 ? [.. rewards.Select(ReadReward)] : throw new InvalidDataException($"Variant '{id}' has a tier without rewards");

        KTRCommunityEventTierReward ReadReward(object? reward)
        {
            if (reward is not Dictionary<string, object?> members)
                throw new InvalidDataException($"Variant '{id}' has non-dictionaries in one of its rewards lists");

            var look = new JSonObjectDictionary(members);
            var type = (KTRVisualCustomizationRewardType)look.TryGetInt("resourceType");
            return new(look.TryGetInt("resourceID"), type, look.TryGetString("resourcePath", throwException: false)!);
        }
    }

    bool IsValid()
    {
        if (FindFault() is not { } fault) return true;

        KTRLogger.LogErrorFormat("Trying to build event '{0}' {1}", eventId, fault);
        return false;
    }

    /// <summary>
    /// Names the first fault only, or null. The checks for empty lists must stay before IsRising,
    /// which accepts an empty list.
    /// </summary>
    string? FindFault() =>
        variants.Length == 0 ? "without variants"
        : tierRequirements.Count == 0 ? "without tier requirements"
        : helperThresholdPerDay.Count == 0 ? "without helper thresholds"
        : helperRankingTiers.Count == 0 ? "without helper ranking tiers"
        : serverEventId < 1 ? "with an invalid server ID"
        : minimumVersionCode < 0 ? "with an invalid version number"
        : eventBeforePlayableDayCount < 0 ? "with an invalid before playable day count"
        : eventAfterPlayableDayCount < 0 ? "with an invalid after playable day count"
        : !IsRising(helperThresholdPerDay) ? "with invalid helper thresholds"
        : !IsRising(tierRequirements) ? "with invalid tier requirements"
        : Array.Exists(variants, variant => variant.tierRewards.Length != tierRequirements.Count) ? "with inconsistent tier counts"
        : null;

    /// <summary>
    /// Pairs each number with the one before it, the first with 0. [10, 20] gives (0, 10) and (10,
    /// 20) and passes; [5, 5] fails at its second pair, and a list that starts with 0 at its first.
    /// </summary>
    static bool IsRising(List<int> numbers) => numbers.Prepend(0).Zip(numbers).All(static pair => pair.First < pair.Second);
}
