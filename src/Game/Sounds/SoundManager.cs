using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// Plays every sound of the game and heeds the player's two switches. Short effects overlap freely; a sound that loops
/// or must not sound twice at once has a source of its own.
/// </summary>
public sealed partial class SoundManager : Singleton<SoundManager>
{
    private readonly List<AudioSource> _sources = [];
    private AudioSource _oneShotSource = null!;
    private bool _isSoundEnabled = true;

    public static bool SoundEnabled
    {
        get => Instance._isSoundEnabled;
        set => Instance.SetSoundEnabled(value);
    }

    protected override void OnAwake()
    {
        _oneShotSource = gameObject.AddComponent<AudioSource>();
        _musicSource = gameObject.AddComponent<AudioSource>();
        _musicSource.Loop = true;
        _musicSource.Volume = 0;
    }

    /// <summary>Applies the player's switches, while the game loads him.</summary>
    public static void Init()
    {
        SoundEnabled = GamePrefs.SoundEnabled;
        MusicEnabled = GamePrefs.MusicEnabled;
    }

    /// <summary>What was looping stays silent until its owner plays it again.</summary>
    private void SetSoundEnabled(bool value)
    {
        if (_isSoundEnabled == value)
            return;
        _isSoundEnabled = value;
        _oneShotSource.enabled = value;
        foreach (var source in _sources)
            source.enabled = value;
    }

    public static void PlaySound(AudioClip? clip, bool loop = false)
    {
        if (clip is null || !SoundEnabled)
            return;
        if (!loop)
        {
            Instance._oneShotSource.PlayOneShot(clip);
            return;
        }
        var source = Instance.GetSource(clip);
        source.Loop = true;
        source.Play();
    }

    /// <summary>Unless it is playing already.</summary>
    public static void PlaySingleSound(AudioClip? clip)
    {
        if (clip is not null && SoundEnabled && Instance.GetSource(clip) is { IsPlaying: false } source)
            source.Play();
    }

    /// <summary>From its beginning, also when it is playing.</summary>
    public static void ReplaySound(AudioClip? clip)
    {
        if (clip is not null && SoundEnabled)
            Instance.GetSource(clip).Play();
    }

    /// <summary>Ends what loops or plays singly; short effects sound to their end.</summary>
    public static void StopSound(AudioClip? clip)
    {
        if (clip is not null && Active && Instance.FindSource(clip) is { } source)
            Stop(source);
    }

    public static void StopAllLoopSounds()
    {
        if (!Active)
            return;
        foreach (var source in Instance._sources)
        {
            if (source.Loop)
                Stop(source);
        }
    }

    public static void StopAllSounds()
    {
        if (!Active)
            return;
        foreach (var source in Instance._sources)
            Stop(source);
    }

    public static void ClearAllSounds()
    {
        if (!Active)
            return;
        foreach (var source in Instance._sources)
            source.Destroy();
        Instance._sources.Clear();
    }

    /// <summary>Silent: each popup plays the sound of its own.</summary>
    public static void PlaySoundShowPopup() { }

    /// <inheritdoc cref="PlaySoundShowPopup"/>
    public static void PlaySoundHidePopup() { }

    /// <summary>Holds everything that loops, or lets it go on.</summary>
    public static void SetPaused(bool paused)
    {
        foreach (var source in Instance._sources)
        {
            if (!source.Loop)
                continue;
            if (paused)
                source.Pause();
            else
                source.Unpause();
        }
    }

    private static void Stop(AudioSource source)
    {
        source.Stop();
        source.Loop = false;
    }

    private AudioSource? FindSource(AudioClip clip)
    {
        foreach (var source in _sources)
        {
            if (source.Clip == clip)
                return source;
        }
        return null;
    }

    private AudioSource GetSource(AudioClip clip)
    {
        if (FindSource(clip) is { } known)
            return known;
        var source = gameObject.AddComponent<AudioSource>();
        source.Clip = clip;
        _sources.Add(source);
        return source;
    }
}
