using System.Globalization;
using System.Text;
using Gildrun.Core;

namespace Gildrun.Daily;

// The picture beside a reminder: a badge with the number of days.
public sealed partial class KTRDailyStreakManager
{
    public enum DailyStreakNotificationTextureType { None, GoldBadgeWithNumber, SilverBadgeWithNumber }

    const int BadgeSize = 256;

    // Where the number lies on the badge, and how large its digits are at most.
    const float NumberX = 128, NumberY = 168, DigitStep = 72, DigitHeight = 120, NumberWidth = 96, LargestDigit = 0.62f;

    // What the files show, so that none is drawn twice.
    readonly Dictionary<DailyStreakNotificationTextureType, string?> lastSavedTextureInfo = [];

    /// <summary>All files of the badges, whether they are there or not.</summary>
    public static string[] BadgeFiles =>
        [GetBadgeFile(DailyStreakNotificationTextureType.GoldBadgeWithNumber), GetBadgeFile(DailyStreakNotificationTextureType.SilverBadgeWithNumber)];

    /// <summary>The file that holds it; null when there is none, or it can't be written.</summary>
    string? GetBadge(DailyStreakNotificationTextureType type)
    {
        if (type == DailyStreakNotificationTextureType.None) return null;

        var number = GetCurrentStreak() + (type == DailyStreakNotificationTextureType.GoldBadgeWithNumber ? 1 : 0);
        var file = GetBadgeFile(type);
        var info = string.Create(CultureInfo.InvariantCulture, $"{type}_{number}");
        if (lastSavedTextureInfo.GetValueOrDefault(type) == info && File.Exists(file)) return file;

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            SafeFile.Write(file, DrawBadge(type, number));
            lastSavedTextureInfo[type] = info;
            return file;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogErrorFormat("The badge of the streak can't be written: {0}", exception.Message);
            return null;
        }
    }

    static string GetBadgeFile(DailyStreakNotificationTextureType type) =>
        Path.Combine(KTRUtil.GetPersistentDataPath(), "Attachments", $"{type}_badgeWithNumber.png");

    static byte[] DrawBadge(DailyStreakNotificationTextureType type, int number)
    {
        var digits = number.ToString(CultureInfo.InvariantCulture);
        var scale = MathF.Min(LargestDigit, NumberWidth / (digits.Length * DigitStep));
        var left = NumberX - digits.Length * DigitStep * scale / 2;
        var art = new StringBuilder(string.Create(CultureInfo.InvariantCulture,
            $"<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" width=\"{BadgeSize}\" height=\"{BadgeSize}\">"));
        art.Append(LoadArt(type == DailyStreakNotificationTextureType.GoldBadgeWithNumber ? "streak-badge-earned" : "streak-badge-missed"));
        for (var i = 0; i < digits.Length; i++)
        {
            var x = left + i * DigitStep * scale;
            art.Append(CultureInfo.InvariantCulture,
                $"<g transform=\"translate({x} {NumberY - DigitHeight * scale / 2}) scale({scale})\">{LoadArt($"digit-{digits[i]}")}</g>");
        }
        return Texture.FromSvg(Encoding.UTF8.GetBytes(art.Append("</svg>").ToString()), BadgeSize, BadgeSize).EncodePng();
    }

    static string LoadArt(string name) => Encoding.UTF8.GetString(Resources.LoadBytes($"Images/Occasions/{name}.svg")!);
}
