namespace Engine.Interface;

/// <summary>The size that a <see cref="ContentFitter"/> gives along one axis.</summary>
public enum Fit { None, Min, Preferred }
