namespace Engine.Tests;

/// <summary>A program without a window, whose frames last as long as a test says.</summary>
sealed class Stage
{
    public Stage(int width = 1280, int height = 800) : this(new OffscreenHost(width, height)) { }

    public Stage(OffscreenHost host)
    {
        Host = host;
        Loop = new(host);
    }

    public OffscreenHost Host { get; }
    public Loop Loop { get; }

    public void RunFrame(float seconds = 0.1f)
    {
        Host.Advance(seconds);
        Loop.RunFrame();
    }
}
