namespace Engine.Program;

/// <summary>One sound that is heard.</summary>
interface IVoice
{
    void Change(VoiceTone tone);
    void Stop();

    /// <summary>Lets the sound play to its end, and go by itself.</summary>
    void LetGo();
}
