namespace Gildrun.Core;

public sealed partial class KTRABTest
{
    [Flags]
    public enum UserTypes { Invalid = 0, New = 1, Existing = 2, All = 0xFFFFFFF }

    [Flags]
    public enum UserPlatforms { Invalid = 0, iOS = 1, Android = 2, All = 0xFFFFFFF }

    [Flags]
    public enum UserDevices { Invalid = 0, Phone = 1, Tablet = 2, All = 0xFFFFFFF }

    /// <summary>Who ended the test.</summary>
    public enum CollapseSource { NotCollapsed = 0, Debug = 1, AdParams = 2 }

    /// <summary>One of the things to compare. The more weight, the more players get it.</summary>
    public sealed record Bucket(int id, float weight, string name = "", string nameForAnalytics = "")
    {
        /// <summary>The name in events, links and reports.</summary>
        public string reportedName => nameForAnalytics.Length > 0 ? nameForAnalytics : name;
    }
}
