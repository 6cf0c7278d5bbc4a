using System;
using Engine;

namespace Nimbril;

/// <summary>The music in the background. It never stops by itself; fades and changes only move its volume.</summary>
public sealed partial class SoundManager
{
    /// <summary>Volume that a fade covers in a second.</summary>
    public const float ChangeVolumeSpeed = 1;

    private readonly LerpFloatController _musicVolumeController = new();
    private AudioSource _musicSource = null!;
    private AudioClip? _nextMusicAudioClip;
    private bool _isMusicEnabled = true;

    public static bool MusicEnabled
    {
        get => Instance._isMusicEnabled;
        set => Instance.SetMusicEnabled(value);
    }

    /// <summary>At once; a running fade moves it on.</summary>
    public static float MusicVolume
    {
        get => Instance._musicSource.Volume;
        set => Instance._musicSource.Volume = value;
    }

    /// <summary>While the music changes, the new tune.</summary>
    public static AudioClip? MusicAudioClip => Instance._nextMusicAudioClip ?? Instance._musicSource.Clip;

    private void SetMusicEnabled(bool value)
    {
        if (_isMusicEnabled == value)
            return;
        _isMusicEnabled = value;
        if (value)
            _musicSource.Unpause();
        else
            _musicSource.Pause();
    }

    /// <summary>Another tune in the place of this one; it plays only if this one did.</summary>
    public static void SetMusic(AudioClip? clip) => Instance.Exchange(clip);

    private void Exchange(AudioClip? clip)
    {
        var wasPlaying = _musicSource.IsPlaying;
        _musicSource.Clip = clip;
        _musicSource.Play();
        if (!wasPlaying || !_isMusicEnabled)
            _musicSource.Pause();
    }

    /// <summary>At once, and in the place of a tune that waits for its turn.</summary>
    public static void PlayMusic(AudioClip? clip)
    {
        Instance._nextMusicAudioClip = null;
        SetMusic(clip);
        IncreaseMusicVolume(1);
    }

    public static void StopMusic()
    {
        if (Active)
            Instance._musicSource.Stop();
    }

    public static void IncreaseMusicVolume(float volume)
    {
        if (Active)
            Instance.Raise(volume);
    }

    private void Raise(float volume)
    {
        if (_musicVolumeController.Value.IsAbout(0))
        {
            _musicSource.Play();
            if (!_isMusicEnabled)
                _musicSource.Pause();
        }
        Fade(volume);
    }

    public static void DecreaseMusicVolume()
    {
        if (Active)
            Instance.Fade(0);
    }

    /// <summary>Fades to silence, exchanges the tune and fades in again.</summary>
    public static void ChangeMusic(AudioClip? clip)
    {
        if (clip is null || !Active)
            return;
        Instance._nextMusicAudioClip = clip;
        Instance.Fade(0);
        if (Instance._musicVolumeController.Finished)
            Instance.BeginNextMusic();
    }

    private void BeginNextMusic()
    {
        Exchange(_nextMusicAudioClip);
        _nextMusicAudioClip = null;
        Raise(1);
    }

    private void Fade(float volume)
    {
        var current = _musicSource.Volume;
        if (volume.IsAbout(current))
            _musicVolumeController.Stop();
        else
            _musicVolumeController.Construct(current, volume, Math.Abs(volume - current) / ChangeVolumeSpeed);
    }

    protected override void OnFrame()
    {
        if (_musicVolumeController.Finished)
            return;
        var isChanging = _nextMusicAudioClip is not null;
        _musicSource.Volume = _musicVolumeController.Update(isChanging ? Clock.DeltaTime * 2 : Clock.DeltaTime);
        if (isChanging && _musicVolumeController.Finished)
            BeginNextMusic();
    }
}
