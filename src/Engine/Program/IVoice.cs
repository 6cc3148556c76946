namespace Engine.Program;

/// <summary>One sound that is heard.</summary>
interface IVoice
{
    void Change(bool loop, float volume, float pitch);

    /// <summary>To be called in each frame, so that a repeated sound does not run dry.</summary>
    void Feed();
    void Stop();
}
