using Gildrun.CardGame;
using Gildrun.Services;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    const float ROW_CLEAR_ANIM_DELAY = 0.35f;
    const float RowClearFullFrameRate = 5;

    /// <summary>Shows and sounds what a removal has cleared. What was undone meanwhile, or belongs to an earlier deal, is passed over.</summary>
    void CelebrateClearedRow(Removal match)
    {
        if (match.WinsGame && match.StackA is WasteCardStack && match.StackB is WasteCardStack)
        {
            if (!HasGameBeenWon()) return;

            rowClearEffects.Play([playfield.wasteStacksArrow], 0, playfield.positioner.cardScale);
            PlayRowClearSound(1, isLast: true);
            return;
        }
        var row = Math.Max(ClearedRowOf(match.StackA), ClearedRowOf(match.StackB));
        if (row < 0) return;

        var isClearAllPending = IsClearAllPending(match);
        PerformRowClearAnimation(row, match, isClearAllPending);
        if (match.Earned is { } earned) Expedition.FlyRowCoins(earned.RowFlight, GetMiddleOfRow(row), ShareOfRows(match.RowsAfter));
        PlayRowClearSound(ShareOfRows(match.RowsAfter), isLast: !isClearAllPending);
    }

    /// <summary>In a hard game the clearing of the layout is not the end yet. A task that is still open has its own words.</summary>
    bool IsClearAllPending(Removal match) => GetIsCurrGameHardMode() && match.RowsAfter == playfield.tableauRows.Length && !match.WinsGame;

    void TellWhatIsLeft(Removal match)
    {
        // The last pair may have been undone, and the game may be lost.
        if (!IsClearAllPending(match) || !Array.TrueForAll(playfield.tableaus, static place => place.IsEmpty) || IsOutOfUsefulMoves()) return;

        hintManager.ClearHints();
        hintManager.ShowHintText(KTRLocalization.Get(LocKey.Game.CLEAR_ALL_MODE_HINT));
    }

    void PerformRowClearAnimation(int row, Removal match, bool isClearAllPending)
    {
        GameManager.instance.ResetFrameRateLimiterTimer(RowClearFullFrameRate);
        var places = playfield.tableauRows[row];
        var level = (int)(ShareOfRows(match.RowsAfter) * (RowClearEffects.Levels - 1));
        if (isClearAllPending) level = Math.Min(level, RowClearEffects.Levels - 2);
        rowClearEffects.Play(places.Select(static place => place.Transform), level, playfield.positioner.cardScale);

        // The words of praise need the place, and come soon. When the game was saved meanwhile, it is won already.
        if (IsWaitingOnAnimationForGameWon() || !IsGameInProgress()) return;

        var center = GetMiddleOfRow(row);
        // The top row goes with the last card; that says enough.
        var message = row > 0 ? KTRLocalization.Get(LocKey.Game.ROW_CLEAR) : "";
        // An expedition counts coins.
        var bonus = IsExpeditionDeal()
            ? Expedition.coinConfiguration.GetRewardedCoinsForClearedRows(match.RowsBefore, match.RowsAfter)
            : CalcRowClearBonus(match.RowsBefore, match.RowsAfter);
        Hud.ShowRowClearedMessage(message, "+ " + bonus.ToDelimitedString(), new(center.X, center.Y));
    }

    /// <summary>The last sound belongs to the end of the game.</summary>
    void PlayRowClearSound(float share, bool isLast)
    {
        var (audio, hooks) = ((AudioManager)KTRAudioManager.instance, AudioManager.gameHooks);
        var last = (IsExpeditionDeal() ? hooks.expeditionRowClearedSounds : hooks.rowClearedSounds).Length - 1;
        var index = Math.Min((int)(share * last), isLast ? last : last - 1);
        if (IsExpeditionDeal()) audio.PlayExpeditionRowClearSound(index);
        else audio.PlayRowClearSound(index);
    }

    Vector3 GetMiddleOfRow(int row) => (playfield.tableauRows[row][0].Transform.Position + playfield.tableauRows[row][^1].Transform.Position) / 2;

    /// <summary>From the first cleared row, 0, to the last, 1.</summary>
    float ShareOfRows(int cleared) => playfield.tableauRows.Length > 1 ? (cleared - 1f) / (playfield.tableauRows.Length - 1) : 1;

    // The next deal may have another layout, and be there already.
    int ClearedRowOf(KTRCardStack stack) => stack.OrNull() is TableauCardStack { rowIndex: var row } && IsRowCleared(row) ? row : -1;
}
