namespace Gildrun.Core;

/// <summary>
/// There is a save, but it can't be opened now. It may be whole and the newest, so nothing may be loaded, or written, in its place.
/// </summary>
public sealed class SaveOutOfReachException(string path, Exception? cause = null) : IOException($"{path} can't be opened", cause)
{
    public string Path { get; } = path;
}
