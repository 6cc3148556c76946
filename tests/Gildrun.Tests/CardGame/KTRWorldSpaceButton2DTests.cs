/*
 * Presses a button in the world with pointer events and notes which of its six events fire, and
 * where. The constructor builds the least that this needs: a loop on an offscreen host, an event
 * system, a camera and a button with a hit box. Do then sends one host event at a time and runs a
 * frame for it.
 */
using Gildrun.CardGame;

namespace Gildrun.Tests.CardGame;

public sealed class KTRWorldSpaceButton2DTests : IDisposable
{
    readonly OffscreenHost host = new(100, 100);
    readonly Loop loop;
    readonly KTRWorldSpaceButton2D button;

    public KTRWorldSpaceButton2DTests()
    {
        // The loop comes before the scene objects, which are made without being handed one.
        loop = new(host);
        new SceneObject("Events").Add<EventSystem>();
        // A half height of 50 on 100 pixels makes one unit a pixel. The button of 20 by 20 units
        // in the middle thus reaches from 40 to 60, and a press at (55, 50) hits it off centre.
        new SceneObject("Camera").Add<Camera>(static camera => camera.HalfHeight = 50);
        button = new SceneObject("Button").Add<KTRWorldSpaceButton2D>();
        button.Transform.Position = new(0, 0, 1);
        button.Object.Add<HitBox>(static box => (box.Size, box.TakesPointer) = (new(20, 20, 0), true));
    }

    public void Dispose() => _ = new Loop(new OffscreenHost());

    [Theory]
    [InlineData("", "down (55, 50), up (55, 50), click (55, 50)")]
    [InlineData("cancelled", "down (55, 50), up (55, 50), down (55, 50), up (55, 50), click (55, 50)")]
    [InlineData("not interactable", "vain down (55, 50), vain up (55, 50), vain click (55, 50)")]
    public void A_press_tells_where_it_was_and_whether_it_counts(string course, string told)
    {
        var heard = new List<string>();
        Listen(button.onPointerDownEvent, "down");
        Listen(button.onPointerUpEvent, "up");
        Listen(button.onPointerClickEvent, "click");
        Listen(button.onPointerDownWhileNotInteractable, "vain down");
        Listen(button.onPointerUpWhileNotInteractable, "vain up");
        Listen(button.onPointerClickWhileNotInteractable, "vain click");
        button.SetInteractable(course != "not interactable");

        Do(HostEvent.Move(55, 50));
        Do(HostEvent.Press);
        if (course == "cancelled")
        {
            // The cancelled press still reports its release but no click. The second press does
            // click, so cancelling holds for one press only.
            button.CancelButtonClick();
            Do(HostEvent.Release);
            Do(HostEvent.Press);
        }
        Do(HostEvent.Release);

        Assert.Equal(told, string.Join(", ", heard));

        void Listen(WidgetEvent<Vector2> happened, string name) => happened.Add(place => heard.Add($"{name} ({place.X}, {place.Y})"));
    }

    /// <summary>
    /// Each event gets a frame and 0.05 s of its own, so that a press and its release don't fall
    /// together.
    /// </summary>
    void Do(HostEvent happened)
    {
        host.Send(happened);
        host.Advance(0.05f);
        loop.RunFrame();
    }
}
