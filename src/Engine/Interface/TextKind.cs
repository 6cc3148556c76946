namespace Engine.Interface;

/// <summary>What may be written into a <see cref="TextField"/>.</summary>
public enum TextKind { Any, Digits }
