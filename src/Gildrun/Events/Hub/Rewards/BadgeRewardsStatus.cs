using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A badge that grows in steps.</summary>
public class BadgeRewardsStatus : KTRIEventRewardsStatus
{
    const string LEGACY_TRAVEL_BADGE_KEY = "LegacyTravelBadge";

    bool isNewlyEarned;
    DateTime earnedDate;

    /// <summary>How many steps are reached.</summary>
    public int badgeStep { get; set; }

    /// <summary>It is from a journey of the event that there was before the hub. Only records that are taken over know that.</summary>
    public bool useLegacyTravelBadge { get; set; }

    protected virtual string BADGE_STATUS_KEY => "BadgeStatus";

    public bool IsRewardEarned() => badgeStep > 0;
    public int GetCurrentRewardStatusValue() => badgeStep;
    public bool IsNewlyEarned() => isNewlyEarned;
    public void SetNewlyEarned(bool isNew) => isNewlyEarned = isNew;
    public DateTime GetRewardEarnedDateTime() => earnedDate;
    public void SetRewardEarnedDateTime(DateTime date) => earnedDate = date;

    /// <summary>Earns a further step, which is new on the shelf; false when it is none.</summary>
    public bool Reach(int step)
    {
        if (step <= badgeStep) return false;

        (badgeStep, isNewlyEarned, earnedDate) = (step, true, KTRDateTime.Now);
        return true;
    }

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        if (useLegacyTravelBadge) writer.SetBool(LEGACY_TRAVEL_BADGE_KEY, true);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        useLegacyTravelBadge = reader.GetBool(LEGACY_TRAVEL_BADGE_KEY, false);
    }

    void Keep(KeptValues kept)
    {
        badgeStep = kept.KeepCount(BADGE_STATUS_KEY, badgeStep);
        isNewlyEarned = kept.Keep("NewlyEarnedBadge", isNewlyEarned);
        earnedDate = kept.Keep("BadgeEarnedDate", earnedDate);
    }
}
