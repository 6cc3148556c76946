using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Lets what a game has brought fly into the event's button, one thing after another.</summary>
public sealed class FlightToEventsButton
{
    const float Interval = 0.25f, FlightTime = 0.5f;
    const float LandingSize = 0.35f;
    const float PulseSize = 1.2f, PulseTime = 0.1f;

    // Up first, as if they took a run.
    static readonly Curve advance = Curve.Through((0, 0), (0.3f, -0.06f), (1, 1));
    static readonly Curve size = Curve.Through((0, 1), (0.3f, 1.12f), (1, LandingSize));

    IReadOnlyList<Transform> flying = [];
    KTRTweenSequenceController? flight;
    Action done = static () => { };

    /// <param name="things">Each is there when its turn comes, and gone when it has landed.</param>
    /// <param name="landed">How many have landed.</param>
    /// <param name="done">When all have, or when the window changes: nothing would arrive where the button was.</param>
    /// <param name="launched">When one goes on its way.</param>
    public void Start(IReadOnlyList<Transform> things, Action<int> landed, Action done, Action? launched = null)
    {
        Stop();
        (flying, this.done) = (things, done);
        if (things.Count == 0 || UIManager.instance.GetEventsPlayfieldButton() is not { } button)
        {
            done();
            return;
        }
        var count = 0;
        flight = new();
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i];
            var way = MakeFlight(thing, button, i * Interval, () =>
            {
                thing.Object.Active = false;
                button.Pulse(PulseSize, PulseTime);
                landed(++count);
            });
            way.onTweenBegan += launched;
            flight.AddTweener(way);
        }
        flight.onSequenceCompleted += (isCancelled, _) =>
        {
            flight = null;
            KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(EndAtOnce);
            if (!isCancelled) done();
        };
        KTRUIManager.instance.onScreenSizeChanged.Subscribe(EndAtOnce);
        flight.StartSequence();
    }

    /// <summary>What still flies is gone, and nothing follows.</summary>
    public void Stop()
    {
        flight?.CancelSequence();
        foreach (var thing in flying)
            if (thing.Exists()) thing.Object.Active = false;
        flying = [];
    }

    void EndAtOnce(KTRLayout layout)
    {
        Stop();
        done();
    }

    static KTRGenericTweener MakeFlight(Transform thing, Transform button, float delay, Action landed)
    {
        var start = thing.LocalPosition;
        var tweener = new KTRGenericTweener(part =>
        {
            if (!thing.Exists() || !button.Exists()) return;

            thing.LocalPosition = Vector3.Lerp(start, thing.Parent!.ToLocal(button.Position), advance.At(part));
            thing.LocalScale = new(new Vector2(size.At(part)), 1);
        }, new(FlightTime, delay, OnComplete: landed));
        tweener.onTweenBegan += () => thing.Object.Active = true;
        return tweener;
    }
}
