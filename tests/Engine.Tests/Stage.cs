namespace Engine.Tests;

/// <summary>A program without a window, whose frames last as long as a test says.</summary>
sealed class Stage
{
    public Stage(int width = 1280, int height = 800)
    {
        Host = new(width, height);
        Loop = new(Host);
    }

    public OffscreenHost Host { get; }
    public Loop Loop { get; }

    public void RunFrame(float seconds = 0.1f)
    {
        Host.Advance(seconds);
        Loop.RunFrame();
    }
}
