/*
 * Pairs a count with the time of its last use, so that it lapses by itself once the date changes.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>How often the player has cut a celebration short today.</summary>
public sealed class TapToSkipCount : KTRISaveable
{
    int tapToSkipDailyUses;
    DateTime lastTapToSkipTime;

    public void RecordTapToSkip()
    {
        // Read before the new time is set: after 5 uses yesterday this gives 1, while the other
        // order would give 6.
        tapToSkipDailyUses = GetDailyTapToSkips() + 1;
        lastTapToSkipTime = KTRDateTime.Now;
    }

    public int GetDailyTapToSkips() => lastTapToSkipTime.Date == KTRDateTime.Today ? tapToSkipDailyUses : 0;

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        tapToSkipDailyUses = kept.Keep("TapToSkipDailyUses", tapToSkipDailyUses);
        lastTapToSkipTime = kept.Keep("TapToSkipLastTime", lastTapToSkipTime);
    }
}
