/*
 * Merges statistics and looks that come from the cloud into the present ones, and resets both for
 * a new player. Merging compares new cloud data with the earlier data to tell a change made
 * elsewhere from an old value.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

// Statistics and looks follow the player to other devices.
public abstract partial class KTRGameLogic
{
    public virtual void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        statisticsBase.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        var options = playCustomizationOptions;
        var face = options.GetCardFaceForId(Merged(currentCardFace, CURRENT_CARD_FACE_CHOICE, CURRENT_CARD_FACE_CHOICE, NotSaved)) ?? currentCardFace;
        var back = options.GetCardBackForId(Merged(currentCardBack, CURRENT_CARD_BACK_CHOICE, CURRENT_CARD_BACK_CHOICE, 0)) ?? currentCardBack;
        var background = options.GetBackgroundForId(Merged(currentBackground, CURRENT_BACKGROUND_CHOICE, LAST_BACKGROUND_CHOICE, NotSaved));
        // Set before ChangeCardVisuals, which builds the card art from the present spot.
        currentCardSpot = options.GetCardSpotBackgroundForIdOrDefault(new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud).GetMergedInt(
            MergeStrategy.Selection, currentCardSpot.UniqueId, CURRENT_CARDSPOT_CHOICE, 1));
        if (background is not null && background != currentBackground) ChangeBackground(background);
        if ((face, back) != (currentCardFace, currentCardBack)) ChangeCardVisuals(face, back, forceReload: true);

        // What another device has changed replaces the choice of this one. Photos stay where they are.
        int Merged(KTRResourceDefinition current, string key, string formerKey, int missing)
        {
            // For the card face: 3 here, 3 in the earlier data and 5 in the new gives 5; 7 here
            // and 5 in both stays 7. A negative id on either side keeps the present choice.
            var incoming = newDataFromCloud.GetInt(key, missing);
            return current.UniqueId < 0 || incoming < 0 || incoming == prevDataFromCloud.GetInt(formerKey, missing) ? current.UniqueId : incoming;
        }
    }

    /// <summary>Back to the records and the looks of a new player.</summary>
    public virtual void ResetPlayerAccountData()
    {
        statisticsBase.ResetPlayerAccountData();
        // Reading from an empty storage gives every look its value for a missing key.
        using var nothingSaved = new KTRDictionaryStorage();
        LoadCustomizationData(nothingSaved);
        ChangeBackground(currentBackground);
        // The fields already hold the new looks, so without forceReload the call would return at
        // once and the old cards would stay on the table.
        ChangeCardVisuals(currentCardFace, currentCardBack, forceReload: true);
    }
}
