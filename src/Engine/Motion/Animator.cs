using Engine.Objects;

namespace Engine.Motion;

/// <summary>
/// Plays clips by the names of states, one on each layer, and tells of each when it is entered, goes on and is left. Parameters lead from
/// one state to the next.
/// </summary>
public sealed class Animator : Component, IEachFrame
{
    sealed record State(string Name, ClipRun Run);

    readonly Dictionary<string, Clip> clips = [];
    readonly Dictionary<string, float> parameters = [];
    readonly List<(string From, string Parameter, string To)> ways = [];
    readonly List<State?> layers = [];

    public event Action<string>? Entered;

    /// <summary>Also says how far the clip is, from 0 to 1.</summary>
    public event Action<string, float>? Advanced;

    /// <summary>When a clip has ended or made way for another one. A state that is begun anew was not left.</summary>
    public event Action<string>? Left;

    public void Add(string state, Clip clip) => clips[state] = clip;

    /// <summary>Leads from one state to another as soon as this parameter is on.</summary>
    public void AddWay(string from, string parameter, string to) => ways.Add((from, parameter, to));

    public void Set(string parameter, bool isOn) => Set(parameter, isOn ? 1 : 0);
    public void Set(string parameter, float value) => parameters[parameter] = value;

    /// <summary>0 until it is set.</summary>
    public float GetParameter(string parameter) => parameters.GetValueOrDefault(parameter);

    /// <summary>The state that plays on a layer, or null.</summary>
    public string? StateOn(int layer) => layers.ElementAtOrDefault(layer)?.Name;

    /// <summary>Begins a state, also in the midst of its clip; false when there is none of this name.</summary>
    public bool Play(string state, int layer = 0, float progress = 0)
    {
        if (!clips.TryGetValue(state, out var clip)) return false;

        while (layers.Count <= layer) layers.Add(null);
        var before = layers[layer];
        var begun = layers[layer] = new(state, new(clip, progress * clip.Length));
        begun.Run.Pose(Object);
        if (before is not null && before.Name != state) Left?.Invoke(before.Name);
        // Whoever heard of that may have begun another one.
        if (layers[layer] == begun) Entered?.Invoke(state);
        return true;
    }

    void IEachFrame.EachFrame()
    {
        for (var i = 0; i < layers.Count; i++)
            if (layers[i] is { } state) Advance(state, i);
    }

    void Advance(State state, int layer)
    {
        var isOver = state.Run.IsOver;
        state.Run.Pose(Object);
        Advanced?.Invoke(state.Name, state.Run.Clip.Length > 0 ? state.Run.Time / state.Run.Clip.Length : 1);
        if (layers[layer] != state) return;

        if (NextOf(state.Name) is { } next) Play(next, layer);
        else if (isOver)
        {
            layers[layer] = null;
            Left?.Invoke(state.Name);
        }
    }

    string? NextOf(string state)
    {
        foreach (var (from, parameter, to) in ways)
            if (from == state && GetParameter(parameter) > 0) return to;
        return null;
    }
}
