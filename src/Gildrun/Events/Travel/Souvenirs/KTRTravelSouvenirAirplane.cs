using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>An aeroplane crosses the window and draws clouds behind it, in which one screen takes the place of another.</summary>
sealed class KTRTravelSouvenirAirplane : Component
{
    const float AIRPLANE_FLY_DURATION = 1, AIRPLANE_FADE_OUT_DURATION = 0.2f;
    // Until the screen that comes below lies still.
    const float ScreenTime = 0.3f;
    const float PlaneWidth = 1400, PlaneHeight = 700;
    // Banks of clouds hide all, each the straight end of the one before it.
    const float BankWidth = 1280, BankHeight = 768, Across = 700, Up = 520;

    static KTRTravelSouvenirAirplane? present;

    Group group = null!;
    SceneObject train = null!;
    Vector2 window;
    RenderTexture? clouds;

    /// <summary>Whatever would open a screen waits for its end.</summary>
    public static bool IsFlying => present.Exists();

    /// <param name="arrived">Told when nothing else can be seen.</param>
    public static void Fly(float delay, Action arrived)
    {
        present = UIManager.instance.overlayCanvas.Object.AddElement("Aeroplane", static _ => { }).Add<KTRTravelSouvenirAirplane>(static made => made.Build());
        present.Run(present.Cross(delay, arrived));
    }

    protected override void OnDestroyed() => clouds.OrNull()?.DestroyNow();

    void Build()
    {
        window = UIManager.instance.GetCanvasSize();
        Object.Rect.Fill();
        group = Object.Add<Group>();
        // Nobody chooses anything else meanwhile.
        Object.Add<HitArea>();
        train = Object.AddElement("Train", static _ => { });
        // The window may be turned on the way.
        var farthest = MathF.Max(window.X, window.Y);
        var bank = Resources.Load<Sprite>("Images/Maps/parts/clouds-right")!;
        for (var x = BankWidth / 2; x < farthest + 2 * BankWidth; x += Across)
            for (var y = farthest / 2; y > -farthest / 2 - Up; y -= Up)
                train.AddPicture(bank, BankWidth, BankHeight).Transform.LocalPosition = new(x, y, 0);
        train.AddPicture(Resources.Load<Sprite>("Images/Travel/aeroplane"), PlaneWidth, PlaneHeight).Transform.LocalPosition = new(-PlaneWidth / 4, 0, 0);
        train.Active = false;
    }

    /// <summary>Fading one by one, each cloud would show those behind it.</summary>
    void MergeClouds()
    {
        var canvas = UIManager.instance.overlayCanvas;
        clouds = canvas.TakePicture(train, new(0, 0, Screen.Width, Screen.Height));
        Object.AddCover("Clouds", null).Texture = clouds;
        train.Active = false;
    }

    IEnumerator<Wait> Cross(float delay, Action arrived)
    {
        try
        {
            yield return Wait.Seconds(delay);
            KTRCoreAudioHooks.instance.travelSouvenirSagamapTransition.Play();
            train.Active = true;
            train.Transform.LocalPosition = new(window.X / 2 + PlaneWidth, 0, 0);
            train.Transform.MoveTo(new Vector3(-window.X / 2 - BankWidth, 0, 0), AIRPLANE_FLY_DURATION, Easing.Linear);
            yield return Wait.Seconds(AIRPLANE_FLY_DURATION);
        }
        finally
        {
            arrived();
        }
        // The new screen comes below.
        yield return Wait.Seconds(ScreenTime);
        MergeClouds();
        group.FadeTo(0, AIRPLANE_FADE_OUT_DURATION);
        yield return Wait.Seconds(AIRPLANE_FADE_OUT_DURATION);
        Object.Destroy();
    }
}
