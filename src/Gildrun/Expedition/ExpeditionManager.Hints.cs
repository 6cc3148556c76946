using Gildrun.Core;
using Gildrun.Services;
using static Gildrun.Services.LocKey.Game;

namespace Gildrun.Expedition;

// Sentences over the table that explain something when it first matters, and windows that are shown once.
public sealed partial class ExpeditionManager
{
    enum SituationalHint { Draw, Wildcard, Undo, Recycle8 }

    const string HasShownIntroKey = "hasShownExpeditionIntroPopup";
    const string HasSeenMeterHelpKey = "ExpeditionHasSeedStreakMeterFTUE";

    // What the player has just done comes to rest first.
    const float HintDelay = 1;
    const int StreakMeterLevel = 3;

    readonly HashSet<SituationalHint> seenHints = [];
    bool hasShownExpeditionIntroPopup, hasSeenStreakMeterFTUE;

    /// <summary>Drawing and wildcards need no more words.</summary>
    public bool HasExplainedTable => expeditionCurrentLevel < 2 || HasSeen(SituationalHint.Wildcard);

    /// <summary>The next useful thing is to draw a card. Once the player knows that, wildcards come next.</summary>
    public void AttemptShowSituationalDrawOrWildcardHint()
    {
        if (ShowOnce(SituationalHint.Draw, EXPEDITION_HINT_TEXT_DRAW) || !ShowOnce(SituationalHint.Wildcard, EXPEDITION_HINT_TEXT_WILDCARDS)) return;

        Hud.expeditionTable.Refresh();
        Hud.toolBar.FlashWildCardButton(true);
    }

    /// <summary>A card with a partner was covered.</summary>
    public void AttemptShowSituationalUndoHint() => ShowOnceSoon(SituationalHint.Undo, EXPEDITION_HINT_TEXT_UNDO);

    /// <summary>The stock is empty, and beginning it anew costs coins.</summary>
    public void AttemptShowSituationalRecycle8Hint() => ShowOnceSoon(SituationalHint.Recycle8, EXPEDITION_HINT_TEXT_RECYCLE_AND_8);

    /// <summary>Explains the streak meter on the first level that has one.</summary>
    public void AttemptToShowStreakMeterFTUE()
    {
        if (hasSeenStreakMeterFTUE || expeditionCurrentLevel < StreakMeterLevel) return;

        hasSeenStreakMeterFTUE = true;
        Hud.ShowView(Hud.InstantiateMultiLayoutUI<ExpeditionStreakMeterFTUE>(), playDefaultSound: false);
    }

    bool HasSeen(SituationalHint hint) => seenHints.Contains(hint);

    bool ShowOnce(SituationalHint hint, LocKey.Game text)
    {
        // The first level has nothing but its cards.
        if (HasSeen(hint) || expeditionCurrentLevel < 2 || !IsLevelInProgress) return false;

        seenHints.Add(hint);
        Logic.hintManager.ShowSituationalHintText(KTRLocalization.Get(text));
        return true;
    }

    void ShowOnceSoon(SituationalHint hint, LocKey.Game text)
    {
        if (!HasSeen(hint)) KTRTimerManager.instance.StartCountdownTimer(HintDelay, _ => ShowOnce(hint, text));
    }

    void SaveHints(KTRIStorageWriter writer)
    {
        foreach (var hint in Enum.GetValues<SituationalHint>()) writer.SetBool(KeyOf(hint), HasSeen(hint));
        writer.SetBool(HasShownIntroKey, hasShownExpeditionIntroPopup);
        writer.SetBool(HasSeenMeterHelpKey, hasSeenStreakMeterFTUE);
    }

    void LoadHints(KTRIStorageReader reader)
    {
        seenHints.Clear();
        hasShownExpeditionIntroPopup = hasSeenStreakMeterFTUE = false;
        MergeHints(reader);
    }

    void MergeHints(KTRIStorageReader reader)
    {
        seenHints.UnionWith(Enum.GetValues<SituationalHint>().Where(hint => reader.GetBool(KeyOf(hint), false)));
        hasShownExpeditionIntroPopup |= reader.GetBool(HasShownIntroKey, false);
        hasSeenStreakMeterFTUE |= reader.GetBool(HasSeenMeterHelpKey, false);
    }

    static string KeyOf(SituationalHint hint) => $"hasSeenSituational{hint}Hint";
}
