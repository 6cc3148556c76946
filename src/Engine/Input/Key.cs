namespace Engine.Input;

/// <summary>The keys that the program knows.</summary>
public enum Key { Other, Escape, Enter, Left, Right, Home, End, Backspace, Delete, C, V, X }
