namespace Engine.Writing;

/// <summary>Where a text stands between top and bottom.</summary>
public enum TextPlace { Top, Middle, Bottom }
