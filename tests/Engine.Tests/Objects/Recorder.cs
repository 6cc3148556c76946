/*
 * Writes each hook that runs into one static list, with the mark of its component in front if it
 * has one. As all recorders share the list, it shows the order among several objects too. Tests
 * set the mark and the callbacks while building, and clear the list themselves.
 */
namespace Engine.Tests.Objects;

/// <summary>Writes down which hooks ran, in order.</summary>
class Recorder : Component, IEachFrame, ILateFrame
{
    public static readonly List<string> Calls = [];

    public string Mark = "";
    public Action<Recorder>? WhenCreated;
    public Action<Recorder>? WhenFrame;

    protected override void OnCreated()
    {
        // Noted before the callback, so whatever that sets off, such as the object's own
        // destruction, stands after it in the list.
        Note("created");
        WhenCreated?.Invoke(this);
    }

    protected override void OnEnabled() => Note("enabled");
    protected override void OnStarted() => Note("started");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");

    public void EachFrame()
    {
        // Noted first, so the entry is there even if the callback throws.
        Note("frame");
        WhenFrame?.Invoke(this);
    }

    public void LateFrame() => Note("late");

    void Note(string hook) => Calls.Add(Mark == "" ? hook : $"{Mark} {hook}");
}
