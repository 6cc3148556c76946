/*
 * Drives two sources through the states of MusicState. The first update takes a song from the
 * provider, PlayMusic starts it, and each later update follows the sound setting and prepares the
 * next song. PauseMusic and StopMusic both go through End, which runs PauseNow or StopNow at once
 * or when the fade is over. At most one fade of the active source is kept in fadeTweener, and its
 * completion makes the next change of state.
 */
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Plays music, one song after the other. A feature gives it a provider, has the first song set up, and then plays, pauses and stops.
/// </summary>
public sealed partial class KTRMusicManager : KTRSingletonManagerBehaviour<KTRMusicManager>
{
    public enum MusicState { Stopped = 0, FadingIn = 1, Playing = 2, FadingOut = 3, Paused = 4, Previewing = 5 }

    /// <summary>Seconds; a preview comes and goes faster.</summary>
    public float fadeTime = 0.5f, previewFadeTime = 0.25f;

    /// <summary>For how many seconds two songs are heard together; with 0 one follows the other without a gap.</summary>
    public float crossFadeTime;

    /// <summary>Without it the music stops when its provider would begin again.</summary>
    public bool loop = true;
    public KTRMusicProviderBaseSO? musicProvider;

    /// <summary>
    /// The active source holds the current song, or the coming one as soon as a change is prepared;
    /// the other plays the old song to its end.
    /// </summary>
    SoundSource musicSourceA = null!, musicSourceB = null!, activeMusicSource = null!;
    SoundClip? currentSong;
    float currentSongVolume = 1;
    /// <summary>
    /// Null while no such fade runs; PlayMusic and PreviewMusic rely on this to tell whether to
    /// begin from silence.
    /// </summary>
    KTRAudioSourceVolumeTweener? fadeTweener, crossFadeInTweener, crossFadeOutTweener;
    KTRCountdownTimer? previewFadeoutTimer;

    public MusicState currentState { get; private set; }
    public bool isPlaying => currentState is MusicState.FadingIn or MusicState.Playing or MusicState.Previewing;

    public float musicVolume
    {
        get;
        set
        {
            field = value;
            // Before OnCreated there is no source; the value is then just kept and used when a
            // song is set up.
            activeMusicSource.OrNull()?.Volume = FullVolume;
        }
    } = 1;

    /// <summary>
    /// A song volume of 0.8 and a music volume of 0.5 give 0.4.
    /// </summary>
    float FullVolume => currentSongVolume * musicVolume;

    protected override void OnCreated()
    {
        base.OnCreated();
        musicSourceA = activeMusicSource = Object.Add<SoundSource>();
        musicSourceB = Object.Add<SoundSource>();
        if (musicProvider is null) KTRLogger.LogError("KTRMusicManager: No music provider set. You must set a music provider!");
    }

    public override void DoFirstUpdate() => HandleNextSongSetup();

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // Comes first: if it pauses the music, no song change is begun in this frame.
        FollowSoundSetting();
        ChangeSongWhenDue();
    }

    /// <summary>
    /// Sets up no song. If the first update is already over, HandleNextSongSetup has to be called
    /// afterwards.
    /// </summary>
    public void LoadMusicProvider(KTRMusicProviderBaseSO argMusicProviderBase) => musicProvider = argMusicProviderBase;

    /// <summary>Takes the next song from the provider; nothing plays yet.</summary>
    public void HandleNextSongSetup()
    {
        if (musicProvider?.GetNextSong() is not { } song) return;

        (currentSong, currentSongVolume) = (song, musicProvider.GetNextVolume());
        (activeMusicSource.Clip, activeMusicSource.Volume) = (song, FullVolume);
    }

    public void PlayMusic(bool argFadeIn, bool argStartFromBeginning)
    {
        // During a fade in, a fade out or a preview the call goes on and replaces what is running.
        if (!activeMusicSource.Clip.Exists() || currentState == MusicState.Playing) return;

        isSilenced = false;
        if (argStartFromBeginning) activeMusicSource.Play();
        else GoOn();
        // Otherwise the end of an earlier preview would fade this music out.
        StopPreviewTimer();
        if (!argFadeIn)
        {
            // A fade out that still ran would go on changing the volume and then pause or stop the
            // music.
            StopFade();
            activeMusicSource.Volume = FullVolume;
            currentState = MusicState.Playing;
            return;
        }
        // What is still heard gets louder from there.
        if (fadeTweener is null) activeMusicSource.Volume = 0;
        Fade(FullVolume, fadeTime, () => currentState = MusicState.Playing);
        currentState = MusicState.FadingIn;
    }

    public void PauseMusic(bool argFadeOut)
    {
        isSilenced = false;
        if (currentState is not (MusicState.Stopped or MusicState.Paused)) End(argFadeOut, PauseNow);
    }

    /// <summary>Lets go of the songs' data, too.</summary>
    public void StopMusic(bool argFadeOut)
    {
        isSilenced = false;
        if (currentState == MusicState.Stopped) return;

        // A running fade out may have been meant for a pause, and End would finish it as one.
        // StopNow is therefore called directly.
        if (currentState == MusicState.Paused || currentState == MusicState.FadingOut && !argFadeOut) StopNow();
        else End(argFadeOut, StopNow);
    }

    /// <summary>Lets the player hear the song for a while; then the music is as it was.</summary>
    public void PreviewMusic(int argSecondsToPreview)
    {
        if (isPlaying)
        {
            KTRLogger.LogError("Cannot preview music unless music has been stopped or paused");
            return;
        }
        if (!currentSong.Exists()) return;

        // Chosen before the state is overwritten: Stopped leads back to Stopped, the other states
        // to Paused.
        Action end = currentState == MusicState.Stopped ? StopNow : PauseNow;
        if (fadeTweener is null) activeMusicSource.Volume = 0;
        GoOn();
        currentState = MusicState.Previewing;
        Fade(FullVolume, previewFadeTime, null);
        StopPreviewTimer();
        // A preview of 10 seconds begins to fade out after 10.25 and is over after 10.5.
        previewFadeoutTimer = new(previewFadeTime + argSecondsToPreview, _ => Fade(0, previewFadeTime, end));
        previewFadeoutTimer.Start();
    }

    void End(bool fadeOut, Action end)
    {
        StopPreviewTimer();
        EndCrossFade(fadeOut);
        if (currentState == MusicState.FadingOut)
        {
            // A fade out that is under way keeps the end it was given: it is left to run, or jumps
            // there if no fade is wanted.
            if (!fadeOut) fadeTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
            return;
        }
        if (!fadeOut)
        {
            end();
            return;
        }
        Fade(0, fadeTime, end);
        currentState = MusicState.FadingOut;
    }

    void PauseNow()
    {
        StopFade();
        // Both, as two songs may be heard during a cross fade.
        musicSourceA.Pause();
        musicSourceB.Pause();
        currentState = MusicState.Paused;
    }

    void StopNow()
    {
        StopFade();
        musicSourceA.Stop();
        musicSourceB.Stop();
        // The clips stay on the sources, so PlayMusic still finds a song after a stop.
        currentState = MusicState.Stopped;
        musicProvider?.UnloadAllMusicClips();
    }

    void GoOn()
    {
        musicSourceA.Resume();
        musicSourceB.Resume();
        // After a pause the source has been resumed; after a stop there is nothing to resume, and
        // it starts anew.
        if (!activeMusicSource.IsPlaying) activeMusicSource.Play();
    }

    /// <summary>From the volume that is heard now.</summary>
    void Fade(float to, float seconds, Action? done)
    {
        StopFade();
        fadeTweener = Fade(activeMusicSource, to, new(seconds)
        {
            OnComplete = () =>
            {
                // Cleared before the action runs, so that the StopFade in PauseNow or StopNow
                // finds nothing to remove.
                fadeTweener = null;
                done?.Invoke();
            },
        });
    }

    static KTRAudioSourceVolumeTweener Fade(SoundSource source, float to, TweenTiming timing)
    {
        var fade = new KTRAudioSourceVolumeTweener(source.Volume, to, source, timing);
        fade.Start();
        return fade;
    }

    void StopFade()
    {
        fadeTweener?.Remove();
        fadeTweener = null;
    }

    void StopPreviewTimer()
    {
        previewFadeoutTimer?.Stop();
        previewFadeoutTimer = null;
    }
}
