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

    DateTime lastTimeDisplayed;

    public int numTimesDisplayed { get; private set; }

    public bool IsNextOneDue => KTRNotificationManager.instance.mayOfferReminders && numTimesDisplayed < MAX_NUM_TIMES_SHOWN
        && KTRDateTime.Now - lastTimeDisplayed >= TimeSpan.FromDays(MIN_DAYS_BETWEEN_PROMPTS);

    public void Note()
    {
        KTRNotificationManager.instance.NoteOffer();
        (lastTimeDisplayed, numTimesDisplayed) = (KTRDateTime.Now, numTimesDisplayed + 1);
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        numTimesDisplayed = Math.Max(0, kept.Keep("NumTimesDisplayed", numTimesDisplayed));
        lastTimeDisplayed = kept.Keep("LastTimeDisplayed", lastTimeDisplayed);
    }
}
