namespace Engine.Program;

/// <summary>Plays any number of sounds at once.</summary>
public interface ISoundDevice
{
    /// <summary>Plays samples, those of all channels in turn, after this many seconds of silence.</summary>
    IVoice Start(float[] samples, int rate, int channels, VoiceTone tone, float silence);
    void Pause(bool paused);
}
