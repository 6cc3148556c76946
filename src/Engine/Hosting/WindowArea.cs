namespace Engine.Hosting;

/// <summary>Where a window's picture lies among the displays, in the system's units from the upper left.</summary>
readonly record struct WindowArea(int X, int Y, int Width, int Height);
