namespace Engine.Interface;

/// <summary>What a control shows about itself.</summary>
public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }
