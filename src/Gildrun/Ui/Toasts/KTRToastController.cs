using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A notice that slides in from above the table and out again.</summary>
class KTRToastController : Component, IRectListener
{
    /// <summary>How long it takes to come, and to go.</summary>
    public const float SlideDuration = 0.3f;

    const float Height = 112;
    const float FlightDuration = 0.5f, ArrivalFade = 0.1f;

    // From the upper edge; in a tall window the header stands there.
    const float LandscapeTop = 90, PortraitTop = 210;

    KTRTweenerBase? slide;

    // From 0, out of sight, to 1.
    float progress;
    bool isFlying;

    public virtual bool IsMoving => slide is { tweenRunning: true };

    public virtual void Show(KTRToastConfig config)
    {
        (Rect.AnchorMin, Rect.AnchorMax, Rect.SizeOffset) = (new(0, 1), new(1, 1), new(0, Height));
        Object.StandInRow(0, ChildAlignment.MiddleCenter);
        AddNotice(config);
        SlideTo(1, Easing.CubeOut);
    }

    public virtual void Leave() => SlideTo(0, Easing.CubeIn);

    /// <summary>In a bow, smaller and smaller.</summary>
    public void FlyInto(Transform target)
    {
        isFlying = true;
        Vector3 start = Transform.Position, end = target.Position;
        var bend = start + (end - start) * new Vector3(0.75f, 0.25f, 1);
        slide = new KTRGenericTweener(factor =>
        {
            Transform.Position = Vector3.Lerp(Vector3.Lerp(start, bend, factor), Vector3.Lerp(bend, end, factor), factor);
            Transform.LocalScale = new(1 - 0.8f * factor);
        }, new(FlightDuration, Easing: Easing.QuadOut));
        slide.Start();
        Object.Add<Group>().FadeTo(0, ArrivalFade, delay: FlightDuration - ArrivalFade);
    }

    // The window may have been turned.
    public virtual void OnRectChanged()
    {
        if (!isFlying) Place(progress);
    }

    protected KTRTMPButton AddNotice(KTRToastConfig config)
    {
        var button = Object.AddToast(config.text, config.icon, config.iconColor);
        // What cannot be tapped must not keep taps from the cards below.
        button.Get<Picture>()!.TakesHits = config.tappedCB is not null;
        if (config.tappedCB is { } tapped) button.Clicked.Add(tapped);
        return button;
    }

    void SlideTo(float end, Easing easing)
    {
        var start = progress;
        // It may still be on its way in.
        slide?.Remove();
        slide = new KTRGenericTweener(factor => Place(float.Lerp(start, end, factor)), new(SlideDuration, Easing: easing));
        Place(start);
        slide.Start();
    }

    void Place(float newProgress)
    {
        progress = newProgress;
        var top = KTRUIManager.isPortrait ? PortraitTop : LandscapeTop;
        Rect.AnchoredPosition = new(0, Height / 2 - (top + Height) * progress - KTRUIManager.safeAreaTopOffset);
    }
}
