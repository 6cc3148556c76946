/*
 * Each scroll event starts the hide timer anew, and every frame moves the alpha towards 1 or 0
 * according to the state, so showing and hiding can turn round midway without a jump.
 */
namespace Gildrun.Ui;

/// <summary>Shows a scrollbar while its view moves, and fades it out when the view rests.</summary>
public sealed class KTRFadingScrollbar : Component, IEachFrame
{
    enum State { Showing = 0, Hiding = 1 }

    public ScrollView targetScrollingArea = null!;
    public Picture targetImage = null!;

    /// <summary>Its alpha doesn't count.</summary>
    public Color colorVisible = Color.White;
    public bool showOnEnable;
    public float hideWaitDuration = 0.5f;

    /// <summary>Alpha in a second.</summary>
    public float fadeInSpeed = 3;
    public float fadeOutSpeed = 1;

    State curState;
    float timeUntilHide;
    float alpha;

    protected override void OnEnabled()
    {
        curState = State.Hiding;
        SetAlpha(0);
        targetScrollingArea.Scrolled.Add(HandleScrolled);
        if (showOnEnable) Show();
    }

    protected override void OnDisabled() => targetScrollingArea.Scrolled.Remove(HandleScrolled);

    void IEachFrame.EachFrame()
    {
        // The wait also runs during the fade in: with the defaults a hidden bar is opaque after
        // 1/3 s, starts to fade 0.5 s after the last scroll and is gone 1 s later.
        if (timeUntilHide > 0 && (timeUntilHide -= Clock.Delta) <= 0) curState = State.Hiding;
        var faded = Math.Clamp(alpha + Clock.Delta * (curState == State.Showing ? fadeInSpeed : -fadeOutSpeed), 0, 1);
        // At rest the picture's colour is left alone.
        if (faded != alpha) SetAlpha(faded);
    }

    void HandleScrolled(Vector2 position) => Show();

    void Show() => (curState, timeUntilHide) = (State.Showing, hideWaitDuration);

    void SetAlpha(float newAlpha)
    {
        alpha = newAlpha;
        targetImage.Color = colorVisible.WithAlpha(alpha);
    }
}
