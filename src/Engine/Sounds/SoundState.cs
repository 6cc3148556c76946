namespace Engine.Sounds;

/// <summary>Whether a sound's data is there.</summary>
public enum SoundState { Unloaded, Loading, Loaded }
