namespace Gildrun.Progression;

/// <summary>An achievement as the platform keeps it.</summary>
public abstract class PlatformAchievement(string id)
{
    public string id { get; } = id;
    public double percentCompleted { get; set; }

    /// <summary>Null before the first report.</summary>
    public DateTime? lastReportedDate { get; protected set; }

    public bool completed => percentCompleted >= 100;

    public abstract void ReportProgress();
}
