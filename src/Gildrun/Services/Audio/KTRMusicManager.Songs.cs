/*
 * Keeps the music going from frame to frame. FollowSoundSetting pauses or resumes it with the
 * player's setting, and ChangeSongWhenDue looks whether the next song must be prepared. ChangeSong
 * then swaps the two sources, so that the new song can start on one while the old one ends on the
 * other.
 */
using Gildrun.Core;

namespace Gildrun.Services;

public sealed partial class KTRMusicManager
{
    // A frame may be late; the next song has to be ready by then.
    const float TimeToPrepare = 0.25f;

    bool musicSourceTransitionScheduled;

    /// <summary>The player has switched sound off while there was music.</summary>
    bool isSilenced;

    /// <summary>The settings can be opened while music plays.</summary>
    void FollowSoundSetting()
    {
        if (KTRUserSettings.Current.isAudioEnabled)
        {
            if (isSilenced) PlayMusic(true, false);
            return;
        }
        if (currentState is MusicState.Stopped or MusicState.Paused) return;

        // Read before PauseMusic changes the state. A fade out or a preview is not taken up again
        // later.
        var goesOn = currentState is MusicState.FadingIn or MusicState.Playing;
        PauseMusic(false);
        // Set last, as PauseMusic clears it.
        isSilenced = goesOn;
    }

    void ChangeSongWhenDue()
    {
        if (currentState != MusicState.Playing || musicSourceTransitionScheduled) return;

        var left = activeMusicSource.TimeLeft;
        // With a cross fade of 2 seconds, the change is prepared once less than 2.25 are left.
        if (left < crossFadeTime + TimeToPrepare || !activeMusicSource.IsPlaying) ChangeSong(left);
    }

    void ChangeSong(float timeLeft)
    {
        var next = musicProvider?.GetNextSong();
        // Asked after the next song was taken. That song is still set up on the other source, but
        // not played.
        var finishingLastSong = next is null || !loop && musicProvider!.NoSongsLeftBeforeLooping();
        var oldSource = activeMusicSource;
        activeMusicSource = oldSource == musicSourceA ? musicSourceB : musicSourceA;
        (activeMusicSource.Clip, currentSong, currentSongVolume) = (next, next, musicProvider?.GetNextVolume() ?? 1);

        musicSourceTransitionScheduled = true;
        new KTRCountdownTimer(timeLeft + 0.05f, _ =>
        {
            musicSourceTransitionScheduled = false;
            if (finishingLastSong && currentState == MusicState.Playing) StopNow();
        }).Start();
        if (finishingLastSong) return;

        // With 2.2 seconds left and a cross fade of 2, the new song starts in 0.2.
        var delay = MathF.Max(timeLeft - crossFadeTime, 0);
        activeMusicSource.Volume = FullVolume;
        if (crossFadeTime > 0) CrossFade(oldSource, delay);
        activeMusicSource.Play(delay);
    }

    void CrossFade(SoundSource oldSource, float delay)
    {
        EndCrossFade(fadeOut: false);
        // Must come before Fade, which starts from the source's present volume.
        activeMusicSource.Volume = 0;
        crossFadeOutTweener = Fade(oldSource, 0, new(crossFadeTime) { Delay = delay, OnComplete = () => crossFadeOutTweener = null });
        crossFadeInTweener = Fade(activeMusicSource, FullVolume, new(crossFadeTime) { Delay = delay, OnComplete = () => crossFadeInTweener = null });
    }

    /// <summary>The song that was coming stays as loud as it is; the old one goes, at once or with a fade.</summary>
    void EndCrossFade(bool fadeOut)
    {
        crossFadeInTweener?.Remove(callOnComplete: true);
        if (crossFadeOutTweener is not { target: { } oldSource }) return;

        // With a fade the volume stays where it is, as the next fade starts there.
        crossFadeOutTweener.Remove(tweenValueToEnd: !fadeOut, callOnComplete: true);
        if (fadeOut) crossFadeOutTweener = Fade(oldSource, 0, new(fadeTime) { OnComplete = () => crossFadeOutTweener = null });
    }
}
