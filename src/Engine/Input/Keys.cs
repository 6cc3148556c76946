namespace Engine.Input;

/// <summary>The state of the keys.</summary>
public static class Keys
{
    public static Switch Escape { get; } = new();

    internal static Switch? Find(Key key) => key == Key.Escape ? Escape : null;
}
