namespace Engine.Program;

/// <summary>Plays any number of sounds at once.</summary>
interface ISoundDevice
{
    /// <summary>Plays samples, those of all channels in turn.</summary>
    IVoice Start(float[] samples, int rate, int channels, VoiceTone tone);
    void Pause(bool paused);
}
