using Engine.Sounds;

namespace Engine.Program;

/// <summary>Plays any number of sounds at once.</summary>
interface ISoundDevice
{
    IVoice Start(SoundClip clip, float from, bool loop, float volume, float pitch);
    void Pause(bool paused);
}
