namespace Gildrun.Engagement;

/// <summary>A reminder.</summary>
public sealed class KTRNotification(KTRNotificationManager.KTRRequestCodes requestCode, string channel, string title, string body, DateTime fireDate)
{
    public KTRNotificationManager.KTRRequestCodes requestCode { get; } = requestCode;

    /// <summary>One of the constants of <see cref="KTRNotificationManager"/>.</summary>
    public string notificationChannelID { get; } = channel;

    public string title { get; } = title;
    public string body { get; } = body;

    /// <summary>By the player's clock.</summary>
    public DateTime fireDate { get; set; } = fireDate;

    /// <summary>A picture file to stand beside the words.</summary>
    public string? largeIcon { get; init; }

    /// <summary>What the game hears when the player opens the reminder.</summary>
    public Dictionary<string, object?> userInfo { get; init; } = [];

    /// <summary>It only marks the game's icon.</summary>
    public bool IsBadgeNotification() => title == "" && body == "";

    public override string ToString() => $"{requestCode} at {fireDate:s}: {title}, {body}";

    /// <summary>As it is planned, with the moment in milliseconds since 1970.</summary>
    internal Dictionary<string, object?> ToRecord() => new()
    {
        ["requestCode"] = (int)requestCode,
        ["channel"] = notificationChannelID,
        ["title"] = title,
        ["body"] = body,
        ["fireDate"] = fireDate.ToString("s"),
        ["time"] = new DateTimeOffset(Clock.ToUtc(fireDate)).ToUnixTimeMilliseconds(),
        ["largeIcon"] = largeIcon,
        ["userInfo"] = userInfo,
    };
}
