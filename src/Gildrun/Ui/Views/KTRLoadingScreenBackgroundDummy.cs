using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Looks like the loading screen and hides the game while something behind it is not ready to be seen.</summary>
public sealed class KTRLoadingScreenBackgroundDummy : Component
{
    public Group canvasGroup = null!;
    public float fadeOutTime = 0.5f;

    /// <summary>Also while it fades.</summary>
    public bool isVisible { get; private set; }

    public void Show()
    {
        Object.Active = isVisible = true;
        canvasGroup.FadeTo(1, 0);
    }

    public void Dismiss(bool dismissImmediately, Action completion) => canvasGroup.FadeTo(0, dismissImmediately ? 0 : fadeOutTime, then: () =>
    {
        Object.Active = isVisible = false;
        completion();
    });
}
