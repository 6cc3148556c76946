namespace Engine.Motion;

/// <summary>Where particles begin. From a point they fly anywhere, else away from the middle.</summary>
public enum ParticleShape { Point, Box, Circle }
