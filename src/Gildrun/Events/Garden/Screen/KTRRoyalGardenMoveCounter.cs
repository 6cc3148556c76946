/*
 * Draws the sign with the cans that are left as an object in the garden's world, not on the
 * canvas. OnCreated hangs the board, its hit box, the number and the button on a child raised by
 * half its height, so the component's own origin is the foot of the sign, and Wiggle swings it
 * about that point. A click on the sign is passed on to clicked.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>How many watering cans are left, on a sign behind the garden.</summary>
public sealed class KTRRoyalGardenMoveCounter : Component
{
    const float WiggleTime = 0.5f;

    // In cells. The number stands to the right of the can.
    const float Width = 2, Height = 0.94f, NumberPlace = 0.36f, NumberWidth = 0.75f;

    // Texts are set in units of this size.
    const float TextUnit = 0.01f;

    /// <summary>
    /// Pairs of elapsed part and swing, which Wiggle multiplies by 9: the angle is 9 at 0.15, -9 at
    /// 0.35, and 0 at the end, so the sign comes to rest upright.
    /// </summary>
    static readonly Curve wiggling = Curve.Through((0, 0), (0.15f, 1), (0.35f, -1), (0.55f, 0.7f), (0.75f, -0.4f), (1, 0));

    TextRenderer label = null!;
    KTRTweenerBase? wiggle;

    public Action clicked { get; set; } = static () => { };

    public Vector3 Middle => Transform.ToWorld(new(0, Height / 2, 0));

    /// <summary>Where a bubble can point to.</summary>
    public Vector3 RightEnd => Transform.ToWorld(new(Width / 2, Height / 2, 0));

    /// <summary>
    /// A count below zero is shown as 0.
    /// </summary>
    public void SetMoveCount(int count) => label.Text = Math.Max(count, 0).ToDelimitedString();

    public void Wiggle()
    {
        // A wiggle that still runs is removed first, or two tweens would set the same angle.
        wiggle?.Remove();
        wiggle = new KTRGenericTweener(part =>
        {
            // The tween can outlive the sign, for example when the screen closes during it.
            if (this.Exists()) Transform.LocalAngles = new(0, 0, 9 * wiggling.At(part));
        }, new(WiggleTime));
        wiggle.Start();
    }

    protected override void OnCreated()
    {
        var sign = new SceneObject("Sign", Object);
        sign.Transform.LocalPosition = new(0, Height / 2, 0);
        var board = sign.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Size) = (GardenPictures.Load("sign"), new(Width, Height)));
        sign.Add<HitBox>(box => (box.Size, box.TakesPointer) = (new(Width, Height, 0), true));
        var number = new SceneObject("Number", sign);
        number.Transform.LocalPosition = new(NumberPlace, 0.05f, -0.1f);
        number.Transform.LocalScale = new(TextUnit, TextUnit, 1);
        label = number.Add<TextRenderer>(text =>
        {
            // The area is 0.75 / 0.01 = 75 units wide, which the scale of the number's object
            // brings back to 0.75 cells.
            text.Style = Style.ValueText with { Size = 56, SmallestSize = 24, Wraps = false, Align = TextAlign.Center };
            (text.Area, text.Color) = (new(NumberWidth / TextUnit, 70), Style.Ivory);
        });
        var button = sign.Add<KTRWorldSpaceButton2D>();
        button.targets = [new(board, StateColors.Default)];
        // The lambda reads clicked at the moment of the click, so a handler assigned after
        // creation is still called.
        button.onPointerClickEvent.Add(_ => clicked());
    }
}
