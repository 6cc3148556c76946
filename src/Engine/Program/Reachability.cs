namespace Engine.Program;

/// <summary>How the network can be reached.</summary>
public enum Reachability { None, Carrier, Local }
