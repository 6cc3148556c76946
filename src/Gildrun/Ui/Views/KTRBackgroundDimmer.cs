using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Darkens the screen behind a view, and hears taps there.</summary>
public class KTRBackgroundDimmer : Component, IPointerClick
{
    public static readonly Color DEFAULT_GLOBAL_END_COLOR = new(0, 0, 0, 0.75f);

    // Large enough to cover the screen also while it turns.
    protected const float OVER_SIZE_DIM_SCALE = 2;
    const float Invisible = 0.01f;

    /// <summary>The graphic that is coloured.</summary>
    public Graphic target = null!;

    /// <summary>Takes the place of the common colour when set.</summary>
    public Color? endColor;
    public float tweenDuration = 0.2f;
    public float tweenDelay;
    public Easing tweenEasingTypeIn = Easing.IOSEaseOut;
    public Easing tweenEasingTypeOut = Easing.IOSEaseOut;

    bool isFirstDim = true;

    public Action<KTRBackgroundDimmer>? onClicked { get; set; }

    public bool isVisible => target.Enabled && target.Color.A > Invisible;

    protected override void OnCreated()
    {
        // Taps on the dark must not reach what lies below it.
        target.TakesHits = true;
        Clear(instant: true);
    }

    protected override void OnDisabled() => KTRTweenManager.instance.RemoveTweenersForTarget(target, tweenValueToEnd: true, callOnComplete: true);

    public void Dim(bool instant = false)
    {
        var dark = GetEndColor();
        if (dark.A > 0) target.Enabled = true;
        target.Transform.LocalScale = new(OVER_SIZE_DIM_SCALE, OVER_SIZE_DIM_SCALE, 1);
        if (isFirstDim) target.Color = Color.Clear;
        isFirstDim = false;
        Tint(dark, tweenEasingTypeIn, instant);
    }

    public void Clear(bool instant = false) => Tint(Color.Clear, tweenEasingTypeOut, instant || target.Color.A == 0);

    /// <summary>Goes fully black from now on, for what a covering view leaves free at the edges.</summary>
    public void SetupSpecialFullscreenDim()
    {
        endColor = Color.Black;
        tweenDuration = 0.35f;
        tweenEasingTypeIn = Easing.CubeIn;
        tweenEasingTypeOut = Easing.CubeOut;
    }

    public Color GetEndColor() => endColor ?? DEFAULT_GLOBAL_END_COLOR;

    public virtual void OnPointerClick(PointerEvent pointer) => onClicked.InvokeNullCheck(this);

    void Tint(Color color, Easing easing, bool instant) => target.ColorTo(color, instant ? 0 : tweenDuration, easing, tweenDelay, () =>
    {
        if (color.A == 0) target.Enabled = false;
    });
}
