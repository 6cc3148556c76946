/*
 * Writes the ids of the chosen looks to storage and turns them back into definitions on loading.
 * Each id is looked up in playCustomizationOptions, which must be set first; what isn't found
 * there gives way to a default or to the present choice. Loading only sets fields and perhaps the
 * dark mode setting: whoever calls it must still show the looks on the table.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>
    /// These keys name data that players have already saved, and merging with the cloud reads some
    /// of them too. A renamed key makes the old choice unreadable.
    /// </summary>
    const string CURRENT_BACKGROUND_CHOICE = "KTRGameLogic.CurrentBackgroundID";
    const string CURRENT_CARD_FACE_CHOICE = "KTRGameLogic.CurrentCardFaceID";
    const string CURRENT_CARD_BACK_CHOICE = "KTRGameLogic.CurrentCardBackID";
    const string CURRENT_CARDSPOT_CHOICE = "KTRGameLogic.CurrentCardSpotID";
    const string LAST_BACKGROUND_CHOICE = "KTRGameLogic.LastBackgroundID";
    const string LAST_CARD_FACE_CHOICE = "KTRGameLogic.LastCardFaceID";
    const string LAST_CARD_BACK_CHOICE = "KTRGameLogic.LastCardBackID";

    /// <summary>
    /// Asked for when a key is missing. Merging relies on its being negative, since a negative
    /// incoming id never replaces a choice.
    /// </summary>
    const int NotSaved = -1;

    /// <summary>The saved choice is not offered any more, so that the default one was taken.</summary>
    public bool revertedBgToDefault { get; private set; }
    public bool revertedCardBackToDefault { get; private set; }

    protected abstract int GetDefaultCardFaceId();

    /// <summary>
    /// Where nothing is saved, the derived game's own default id is looked up. An override can
    /// choose the face in another way.
    /// </summary>
    protected virtual KTRCardFaceDefinition LoadCardFace(KTRIStorageReader reader) =>
        playCustomizationOptions.GetCardFaceForIdOrDefault(reader.GetInt(CURRENT_CARD_FACE_CHOICE, GetDefaultCardFaceId()));

    /// <summary>Those that the first versions had.</summary>
    protected void ChooseFirstLooks()
    {
        // Sets the present and the last saved looks together, so that a restore has something to
        // go back to. Card spot and shadow stay as they are.
        var options = playCustomizationOptions;
        currentCardFace = lastSavedCardFace = options.GetCardFaceForIdOrDefault(0);
        currentCardBack = lastSavedCardBack = options.GetCardBackForIdOrDefault(0);
        currentBackground = lastSavedBackground = options.GetBackgroundForIdOrDefault(0);
    }

    void SaveCustomizationData(KTRIStorageWriter writer)
    {
        writer.SetInt(CURRENT_BACKGROUND_CHOICE, currentBackground.UniqueId);
        writer.SetInt(CURRENT_CARD_FACE_CHOICE, currentCardFace.UniqueId);
        writer.SetInt(CURRENT_CARD_BACK_CHOICE, currentCardBack.UniqueId);
        writer.SetInt(CURRENT_CARDSPOT_CHOICE, currentCardSpot.UniqueId);
        writer.SetInt(LAST_BACKGROUND_CHOICE, lastSavedBackground.UniqueId);
        writer.SetInt(LAST_CARD_FACE_CHOICE, lastSavedCardFace.UniqueId);
        writer.SetInt(LAST_CARD_BACK_CHOICE, lastSavedCardBack.UniqueId);
    }

    void LoadCustomizationData(KTRIStorageReader reader)
    {
        var options = playCustomizationOptions;
        // The lookup without a default comes first because its null tells that the choice is gone.
        // If 12 was saved and is no longer offered, the flag becomes true and the default
        // background is taken. The card back goes the same way.
        var background = options.GetBackgroundForId(reader.GetInt(CURRENT_BACKGROUND_CHOICE, NotSaved));
        revertedBgToDefault = background is null;
        currentBackground = background ?? options.GetBackgroundForIdOrDefault(NotSaved);
        var back = options.GetCardBackForId(reader.GetInt(CURRENT_CARD_BACK_CHOICE, 0));
        revertedCardBackToDefault = back is null;
        currentCardBack = back ?? options.GetCardBackForIdOrDefault(0);
        currentCardFace = LoadCardFace(reader);
        currentCardSpot = options.GetCardSpotBackgroundForIdOrDefault(reader.GetInt(CURRENT_CARDSPOT_CHOICE, 0));
        // The shadow isn't saved; the first one is taken, so the list must not be empty.
        currentCardShadow = options.cardShadows[0];

        // These come after the present looks because they fall back on them. A missing key for the
        // card back asks for id 0 first.
        lastSavedBackground = options.GetBackgroundForId(reader.GetInt(LAST_BACKGROUND_CHOICE, NotSaved)) ?? currentBackground;
        lastSavedCardFace = options.GetCardFaceForId(reader.GetInt(LAST_CARD_FACE_CHOICE, NotSaved)) ?? currentCardFace;
        lastSavedCardBack = options.GetCardBackForId(reader.GetInt(LAST_CARD_BACK_CHOICE, 0)) ?? currentCardBack;
        UpdateDarkModeSettingState();
    }

    /// <summary>A player who has chosen other looks meanwhile has left the dark ones.</summary>
    void UpdateDarkModeSettingState()
    {
        // One look that isn't a dark one is enough to switch the setting off; three dark ones
        // leave it as it is and don't switch it on.
        KTRResourceDefinition[] shown = [currentBackground, currentCardFace, currentCardBack];
        if (darkModeAvailable && !Array.TrueForAll(shown, playCustomizationOptions.IsResourceDefinitionForDarkMode))
            KTRUserSettings.Current.isDarkModeEnabled = false;
    }
}
