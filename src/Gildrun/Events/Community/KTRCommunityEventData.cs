using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>One community event: what the player has chosen, won and been told there.</summary>
public sealed partial class KTRCommunityEventData : KTRTimedEventData
{
    /// <summary>What this game knows to do.</summary>
    const int currentVersionCode = 1;

    KTRCommunityEventDefinition definition = null!;

    public KTRCommunityEventServerData serverData { get; } = new();

    /// <summary>It is over for this player, whatever the calendar says.</summary>
    public bool hasCompletedEvent { get; set; }

    /// <summary>The id of the theme, or null until one is chosen.</summary>
    public string? variantSelected { get; set; }

    /// <summary>The player's own wins during the event.</summary>
    public int playerWins { get; set; }

    public bool hasShownEventStartingSoonPopup { get; set; }
    public bool hasShownEventStartPopup { get; set; }
    public bool hasShownEventEndPopup { get; set; }
    public bool hasShownPlayfieldMessage_Intro { get; set; }
    public bool hasShownPlayfieldMessage_Expiring { get; set; }

    /// <summary>For each step of the total, whether the player was told of it.</summary>
    public bool[] hasShownUnlockedPopupForTier = [], hasShownPlayfieldMessage_TierUnlocked = [];

    float maxHelperPercentage;

    public KTRCommunityEventData(KTRCommunityEventDefinition definition) => SetTimedEventDefinition(definition);

    public override KTRCommunityEventDefinition GetDefinition() => definition;

    /// <summary>Goes on with what a server says now of the same event, which may have got more steps.</summary>
    public void SetTimedEventDefinition(KTRCommunityEventDefinition newDefinition)
    {
        definition = newDefinition;
        var tiers = Math.Max(hasShownUnlockedPopupForTier.Length, definition.tierRequirements.Count);
        Array.Resize(ref hasShownUnlockedPopupForTier, tiers);
        Array.Resize(ref hasShownPlayfieldMessage_TierUnlocked, tiers);
    }

    public bool ShouldIgnoreEvent() => hasCompletedEvent || !isActiveEvent && currentEventStatus == KTRTimedEventStatus.Elapsed;

    public bool CanBegin()
    {
        if (ShouldIgnoreEvent() || definition.minimumVersionCode > currentVersionCode) return false;

        UpdateTimedEventStatus();
        return currentEventStatus is KTRTimedEventStatus.BeforePlayable or KTRTimedEventStatus.Playable;
    }

    /// <summary>Whoever took part keeps the event until its end was seen, also while a clock that was set back takes it for one to come.</summary>
    public bool IsOver() => currentEventStatus switch
    {
        KTRTimedEventStatus.NotStarted or KTRTimedEventStatus.AfterPlayable => !hasParticipatedInEvent,
        KTRTimedEventStatus.Elapsed => !hasParticipatedInEvent || hasShownEventEndPopup,
        _ => false,
    };

    public void HandleAdParamsReady()
    {
        if (!ShouldIgnoreEvent() && definition.AttemptToGetAdParamsUpdatedDefinition(tryUpdateVariants: false, useAdParams: true) is { } updated)
            SetTimedEventDefinition(updated);
    }

    /// <summary>Also when the theme that was chosen is not offered any more.</summary>
    public bool ShouldShowChoicePopup() =>
        GetSelectedVariant() is null && currentEventStatus is KTRTimedEventStatus.BeforePlayable or KTRTimedEventStatus.Playable;

    public bool ShouldShowStartingSoonPopup() => !hasShownEventStartingSoonPopup && currentEventStatus == KTRTimedEventStatus.BeforePlayable;
    public bool ShouldShowStartPopup() => !hasShownEventStartPopup && currentEventStatus == KTRTimedEventStatus.Playable;

    public bool ShouldShowEndPopup() => hasParticipatedInEvent && !hasShownEventEndPopup
        && (currentEventStatus > KTRTimedEventStatus.Playable || GetNumberOfTiersCompleted() == definition.tierRequirements.Count);

    /// <summary>The first step that was reached and not told, or -1.</summary>
    public int GetTierForNextUnlockPopup() => Array.IndexOf(hasShownUnlockedPopupForTier, false, 0, GetNumberOfTiersCompleted());

    public void MarkReachedTiersAsTold()
    {
        Array.Fill(hasShownUnlockedPopupForTier, true, 0, GetNumberOfTiersCompleted());
        Array.Fill(hasShownPlayfieldMessage_TierUnlocked, true, 0, GetNumberOfTiersCompleted());
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        hasCompletedEvent = reader.GetBool("HasCompletedEvent", false);
        UpdateTimedEventStatus();
        if (ShouldIgnoreEvent()) return;

        // The name is from a time when it was a flag.
        variantSelected = reader.GetString("HasShownVariantPopup", null);
        Keep(new(reader));
        hasShownUnlockedPopupForTier = ReadTiers("HasShownUnlockedTier-Array");
        hasShownPlayfieldMessage_TierUnlocked = ReadTiers("HasShownPlayfieldMessage-TierUnlockedArray");
        serverData.LoadMyData(reader);
        // An end that came early, with the last step, stays the end.
        if (hasShownEventEndPopup) SetTimedEventStatus(KTRTimedEventStatus.AfterPlayable);

        bool[] ReadTiers(string key)
        {
            var read = KTRUtil.DeserializeStringToBoolArray(reader.GetString(key, ""));
            return read.Length < definition.tierRequirements.Count ? new bool[definition.tierRequirements.Count] : read;
        }
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetBool("HasCompletedEvent", hasCompletedEvent);
        if (ShouldIgnoreEvent()) return;

        if (variantSelected is not null) writer.SetString("HasShownVariantPopup", variantSelected);
        Keep(new(writer));
        writer.SetString("HasShownUnlockedTier-Array", KTRUtil.SerializeBoolArrayToString(hasShownUnlockedPopupForTier));
        writer.SetString("HasShownPlayfieldMessage-TierUnlockedArray", KTRUtil.SerializeBoolArrayToString(hasShownPlayfieldMessage_TierUnlocked));
        serverData.SaveMyData(writer);
    }

    void Keep(KeptValues kept)
    {
        playerWins = kept.Keep("PlayerWins", playerWins);
        maxHelperPercentage = kept.Keep("MaxHelperPercentage", maxHelperPercentage);
        hasShownEventStartPopup = kept.Keep("HasShownEventStartPopup", hasShownEventStartPopup);
        hasShownEventEndPopup = kept.Keep("HasShownEventEndPopup", hasShownEventEndPopup);
        hasShownEventStartingSoonPopup = kept.Keep("HasShownStartingSoon", hasShownEventStartingSoonPopup);
        hasShownPlayfieldMessage_Intro = kept.Keep("HasShownPlayfieldMessage-Intro", hasShownPlayfieldMessage_Intro);
        hasShownPlayfieldMessage_Expiring = kept.Keep("HasShownPlayfieldMessage-Expiring", hasShownPlayfieldMessage_Expiring);
    }
}
