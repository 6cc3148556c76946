using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>
/// How often a feature has asked whether to remind the player: three times at most, and never within a week after any feature
/// did.
/// </summary>
public sealed class ReminderOffers : KTRISaveable
{
    const int MAX_NUM_TIMES_SHOWN = 3;
    const int MIN_DAYS_BETWEEN_PROMPTS = 7;

    const string NumTimesDisplayedKey = "NumTimesDisplayed";
    const string LastTimeDisplayedKey = "LastTimeDisplayed";

    DateTime lastTimeDisplayed;

    public int numTimesDisplayed { get; private set; }

    public bool IsNextOneDue => KTRNotificationManager.instance.mayOfferReminders && numTimesDisplayed < MAX_NUM_TIMES_SHOWN
        && KTRDateTime.Now - lastTimeDisplayed >= TimeSpan.FromDays(MIN_DAYS_BETWEEN_PROMPTS);

    public void Note()
    {
        KTRNotificationManager.instance.NoteOffer();
        (lastTimeDisplayed, numTimesDisplayed) = (KTRDateTime.Now, numTimesDisplayed + 1);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(NumTimesDisplayedKey, numTimesDisplayed);
        writer.SetDateTime(LastTimeDisplayedKey, lastTimeDisplayed);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        numTimesDisplayed = Math.Max(0, reader.GetInt(NumTimesDisplayedKey, 0));
        lastTimeDisplayed = reader.GetDateTime(LastTimeDisplayedKey, DateTime.MinValue);
    }
}
