namespace Engine.Program;

/// <summary>One sound that is heard.</summary>
public interface IVoice
{
    /// <summary>Seconds until the end of the running round, at its usual speed.</summary>
    float Left { get; }

    void Change(VoiceTone tone);
    void Pause(bool paused);
    void Stop();

    /// <summary>Lets the sound play to its end, and go by itself.</summary>
    void LetGo();
}
