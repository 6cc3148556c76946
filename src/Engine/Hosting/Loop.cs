using Engine.Objects;

namespace Engine.Hosting;

/// <summary>Runs the frames of one program on one host, each in the same order.</summary>
public sealed class Loop
{
    public Loop(IHost host)
    {
        Clock.Follow(host);
        FrameTask.Reset();
        Scenes.Reset();
        World.Reset();
    }

    /// <summary>One frame, which began this long after the last one.</summary>
    public void RunFrame(float delta)
    {
        Clock.BeginFrame(delta);
        MainThread.RunPosted();
        Scenes.LoadWaiting();
        FrameTask.RunDue(atEndOfFrame: false);
        World.RunEachFrame();
        World.RunLateFrame();
        World.FreeMarked();
        World.ReportSizes();
        FrameTask.RunDue(atEndOfFrame: true);
    }
}
