/*
 * Plays a film into one texture that all layouts of the card show, with a countdown until the
 * close button appears. SetRewardedVideoFilePath must come before the first DoUpdate, which uses
 * the player created there. DoUpdate starts the film and counts down; its end sets hasFinished,
 * which unlocks the link. A failure dismisses the card with hasFinished still false, so it earns
 * no reward.
 */
using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Ads;

/// <summary>Shows a film. It can be closed when it is over, and then also be followed to where it leads.</summary>
public sealed class KTRInternalRewardedVideoController : CardUI<KTRInternalRewardVideoElements>, IAppListener
{
    // The shape of all films.
    const int Width = 960, Height = 1440;

    readonly RenderTexture renderTexture = new(Width, Height);
    FilmPlayer videoPlayer = null!;
    int currentSecondsRemainingInVideo;

    public string videoClickUrl { get; set; } = "";
    public Action? delOnVideoStartedCallback { get; set; }

    /// <summary>The film was seen to its end.</summary>
    public bool hasFinished { get; private set; }
    public bool hasClickedAd { get; private set; }

    protected override IReadOnlyList<Template<KTRInternalRewardVideoElements>> layoutPrefabs => [InternalRewardVideoView.Any];

    public void SetRewardedVideoFilePath(string path)
    {
        videoPlayer = Object.Add<FilmPlayer>(player => player.Target = renderTexture);
        videoPlayer.Prepared = () => currentSecondsRemainingInVideo = (int)videoPlayer.Length;
        videoPlayer.Ended = OnRewardedVideoFinished;
        videoPlayer.Failed = reason =>
        {
            KTRLogger.LogErrorFormat("[KTRInternalRewardedVideoController] Video player error: {0}. Exiting RV.", reason);
            Dismiss();
        };
        ForEachLayout(card =>
        {
            card.image.Texture = renderTexture;
            card.closeButton.Object.Active = false;
        });
        videoPlayer.Prepare(path);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // A length of 0 is taken as not ready, and the film also waits until its view is really
        // displayed.
        if (hasFinished || videoPlayer.Length == 0 || !KTRUIManager.instance.IsViewDisplayed(this)) return;
        if (!videoPlayer.IsPlaying)
        {
            videoPlayer.Play();
            delOnVideoStartedCallback.InvokeNullCheck();
        }
        // The cast drops the fraction, and the label is written only when the whole number falls.
        // A film of 15.4 seconds starts from 15, so the first number written is 14, once more than
        // 0.4 seconds have passed.
        var left = (int)(videoPlayer.Length - videoPlayer.Time);
        if (left >= currentSecondsRemainingInVideo) return;

        currentSecondsRemainingInVideo = left;
        ForEachLayout(card => card.countdownText.Text = left.ToString());
    }

    /// <summary>A player who has followed the film comes back to the game.</summary>
    public void OnFocus(bool focused)
    {
        if (focused && hasClickedAd) Dismiss();
    }

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        // The player and the layouts share this texture, so it is given up only when the view
        // goes. The same instance can't show a film again.
        renderTexture.Destroy();
    }

    protected override void Connect(KTRInternalRewardVideoElements card)
    {
        card.closeButton.Clicked.Add(Dismiss);
        card.videoButton.Clicked.Add(() =>
        {
            // The picture can be pressed during the film too, but does nothing until the end.
            if (!hasFinished) return;

            // Set before the link opens, so that OnFocus recognises the player's return and closes
            // the card.
            hasClickedAd = true;
            App.OpenLink(videoClickUrl);
        });
    }

    void OnRewardedVideoFinished()
    {
        hasFinished = true;
        ForEachLayout(static card =>
        {
            card.countdownText.Object.Active = false;
            card.closeButton.Object.Active = true;
        });
    }
}
