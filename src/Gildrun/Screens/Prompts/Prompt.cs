using Gildrun.Core;
using Gildrun.Engagement;

namespace Gildrun.Screens;

/// <summary>Something that the game says or asks by itself when it is due, and remembers.</summary>
public abstract class Prompt : KTRISaveable
{
    /// <summary>Shows it if it is due, and tells whether it did.</summary>
    public bool AttemptToShow()
    {
        if (!ShouldShow()) return false;

        Show();
        return true;
    }

    public abstract bool ShouldShow();

    /// <summary>Shows it now, due or not.</summary>
    public abstract void Show();

    public virtual void SaveMyData(KTRIStorageWriter writer) => KeepMyData(new(writer));
    public virtual void LoadMyData(KTRIStorageReader reader) => KeepMyData(new(reader));

    /// <summary>For all that one line can save and load. What needs more overrides the two above.</summary>
    protected virtual void KeepMyData(KeptValues kept) { }

    protected static void Report(string name, IReadOnlyDictionary<string, string>? parameters = null) =>
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name, parameters);
}
