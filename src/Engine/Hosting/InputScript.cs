using System.Globalization;
using System.Numerics;
using Engine.Input;
using Engine.Program;

namespace Engine.Hosting;

/// <summary>
/// Replays inputs from a text, a line each, so that a screen can be tried and photographed again and again:
/// <code>
/// wait 0.5                    # seconds
/// await The table is open     # until the log says so
/// click 640 400               # pixels as in a picture: from the upper left
/// move 100 100
/// press
/// drag 300 100 0.4            # to there, in so many seconds, while the button is held
/// release
/// scroll 0 -3
/// key escape
/// type 1234
/// compose nihon               # letters in the making
/// drop /tmp/photo.png         # a file from another program
/// resize 800 1280
/// picture /tmp/menu.png
/// quit
/// </code>
/// </summary>
public sealed class InputScript
{
    readonly record struct Step(int Line, string[] Words);

    readonly Queue<Step> steps = new();
    readonly Loop loop;
    readonly IHost host;
    readonly Queue<(double Time, HostEvent Event)> planned = new();
    Vector2 pointer;
    double restsUntil;
    long photographedFrame = -1;
    volatile string? awaited;

    public InputScript(string text, Loop loop, IHost host)
    {
        (this.loop, this.host) = (loop, host);
        Log.Written += Listen;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            var words = line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length > 0) steps.Enqueue(new(number, words));
        }
    }

    /// <summary>What the script wants to happen by now, one event after another.</summary>
    internal bool TryTakeEvent(out HostEvent happened)
    {
        while (planned.Count == 0 && awaited is null && host.RealTime >= restsUntil && Clock.Frame != photographedFrame && steps.TryDequeue(out var step)) Run(step);
        happened = default;
        if (planned.Count == 0 || planned.Peek().Time > host.RealTime) return false;

        happened = planned.Dequeue().Event;
        return true;
    }

    void Run(Step step)
    {
        Log.Info($"Script: {string.Join(' ', step.Words)}");
        try
        {
            Run(step.Words);
        }
        catch (Exception exception) when (exception is FormatException or IndexOutOfRangeException or ArgumentException)
        {
            throw new FormatException($"Line {step.Line} of the input script was not understood: \"{string.Join(' ', step.Words)}\"", exception);
        }
    }

    void Run(string[] words)
    {
        switch (words[0])
        {
            case "wait": restsUntil = host.RealTime + Number(words[1]); break;
            case "await": awaited = string.Join(' ', words[1..]); break;
            case "move": MoveTo(Point(words)); break;
            case "press": Plan(HostEvent.Press); break;
            case "release": Plan(HostEvent.Release); break;
            case "click":
                MoveTo(Point(words));
                Plan(HostEvent.Press);
                Plan(HostEvent.Release);
                break;
            case "drag": DragTo(Point(words), Number(words[3])); break;
            case "scroll": Plan(HostEvent.Scroll(Number(words[1]), Number(words[2]))); break;
            case "key":
                var key = Enum.Parse<Key>(words[1], ignoreCase: true);
                Plan(HostEvent.KeyDown(key));
                Plan(HostEvent.KeyUp(key));
                break;
            case "type": Plan(HostEvent.Type(string.Join(' ', words[1..]))); break;
            case "compose": Plan(HostEvent.Compose(string.Join(' ', words[1..]), words[1..].Sum(word => word.Length + 1) - 1)); break;
            case "drop": Plan(HostEvent.Drop(string.Join(' ', words[1..]))); break;
            case "resize": host.Resize(int.Parse(words[1], CultureInfo.InvariantCulture), int.Parse(words[2], CultureInfo.InvariantCulture)); break;
            case "picture":
                loop.PhotographInto(words[1]);
                // The picture is taken at the end of this frame; what follows must not be seen on it.
                photographedFrame = Clock.Frame;
                break;
            case "quit": App.Quit(); break;
            default: throw new FormatException($"There is no \"{words[0]}\"");
        }
    }

    void Listen(LogLevel level, string text)
    {
        if (awaited is { } line && text.StartsWith(line)) awaited = null;
    }

    void MoveTo(Vector2 point)
    {
        pointer = point;
        Plan(new(HostEventKind.PointerMoved, point));
    }

    void DragTo(Vector2 end, float seconds)
    {
        const int moves = 20;
        var begin = pointer;
        for (var i = 1; i <= moves; i++)
        {
            pointer = Vector2.Lerp(begin, end, i / (float)moves);
            planned.Enqueue((host.RealTime + seconds * i / moves, new(HostEventKind.PointerMoved, pointer)));
        }
    }

    void Plan(HostEvent happened) => planned.Enqueue((host.RealTime, happened));

    Vector2 Point(string[] words) => new(Number(words[1]), host.Height - Number(words[2]));
    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
