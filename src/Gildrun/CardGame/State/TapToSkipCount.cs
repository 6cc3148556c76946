using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>How often the player has cut a celebration short today.</summary>
public sealed class TapToSkipCount : KTRISaveable
{
    const string TAP_TO_SKIP_DAILY_USES_KEY = "TapToSkipDailyUses";
    const string TAP_TO_SKIP_LAST_TIME_KEY = "TapToSkipLastTime";

    int tapToSkipDailyUses;
    DateTime lastTapToSkipTime;

    public void RecordTapToSkip()
    {
        tapToSkipDailyUses = GetDailyTapToSkips() + 1;
        lastTapToSkipTime = KTRDateTime.Now;
    }

    public int GetDailyTapToSkips() => lastTapToSkipTime.Date == KTRDateTime.Today ? tapToSkipDailyUses : 0;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(TAP_TO_SKIP_DAILY_USES_KEY, tapToSkipDailyUses);
        writer.SetDateTime(TAP_TO_SKIP_LAST_TIME_KEY, lastTapToSkipTime);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        tapToSkipDailyUses = reader.GetInt(TAP_TO_SKIP_DAILY_USES_KEY, 0);
        lastTapToSkipTime = reader.GetDateTime(TAP_TO_SKIP_LAST_TIME_KEY, default);
    }
}
