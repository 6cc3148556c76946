using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>One way to remind the player of the streak.</summary>
public sealed class KTRDailyStreakNotificationObject(
    LocKey.KTR message, KTRNotificationManager.KTRRequestCodes requestCodeId, params KTRDailyStreakNotificationObject.MessageReplacementKey[] messageReplacementKeys)
{
    /// <summary>What stands in the text.</summary>
    public enum MessageReplacementKey { CurrentStreak, CurrentStreakPlusOne, LongestStreak, UserLevel, AppName, FreezesAvailable }

    public LocKey.KTR message { get; } = message;
    public KTRNotificationManager.KTRRequestCodes requestCodeId { get; } = requestCodeId;
    public MessageReplacementKey[] messageReplacementKeys { get; } = messageReplacementKeys;

    public KTRDailyStreakManager.DailyStreakNotificationTextureType notificationTextureType { get; init; }

    /// <summary>From 1 to 12; none for all.</summary>
    public int[] monthsRangeToShowMessage { get; init; } = [];
}
