namespace Engine.Program;

/// <summary>What may change while a sound is heard. Without its loop it plays the running round to its end.</summary>
public readonly record struct VoiceTone(bool Loop, float Volume, float Pitch);
