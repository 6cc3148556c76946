namespace Engine.Objects;

/// <summary>A component that hears when the program leaves the screen, loses the focus or ends.</summary>
public interface IAppListener
{
    void OnPause(bool paused) { }
    void OnFocus(bool focused) { }
    void OnQuit() { }
}
