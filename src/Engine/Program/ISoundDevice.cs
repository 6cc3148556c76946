namespace Engine.Program;

/// <summary>Plays any number of sounds at once.</summary>
interface ISoundDevice
{
    /// <summary>Plays samples, those of all channels in turn, from so many seconds on.</summary>
    IVoice Start(float[] samples, int rate, int channels, float from, VoiceTone tone);
    void Pause(bool paused);
}
