namespace Engine;

/// <summary>Plays sounds. Disabled, it is silent, and what it played is over.</summary>
public sealed class AudioSource : Component
{
    private readonly AudioMixer _mixer = Game.Current.Host.Audio;
    private readonly AudioChannel _channel = new();
    private AudioClip? _clip;
    private bool _isStarted;
    private double _startTime;
    private double _pauseTime;

    /// <summary>What <see cref="Play"/> plays; a missing clip is silent. Another clip ends the old one.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (ReferenceEquals(value, _clip))
                return;
            End();
            _clip = value;
        }
    }

    public float Volume
    {
        get => _channel.Volume;
        set => _channel.Volume = value;
    }

    /// <summary>Switched off while it plays, the sound ends with this round.</summary>
    public bool Loop
    {
        get => _channel.Loops;
        set
        {
            _startTime = Now - Time;
            _channel.Loops = value;
        }
    }

    /// <summary>True until the clip's end; false while it is paused. One-shots don't count.</summary>
    public bool IsPlaying => _isStarted && !_channel.IsPaused && (Loop || Now - _startTime < _clip!.Length);

    /// <summary>Seconds since the clip's beginning, or 0 when it has come to its end.</summary>
    public double Time
    {
        get
        {
            if (!_isStarted)
                return 0;
            var time = Now - _startTime;
            return Loop ? time % _clip!.Length : time < _clip!.Length ? time : 0;
        }
    }

    private double Now => _channel.IsPaused ? _pauseTime : _mixer.Time;

    /// <summary>From the beginning, also when it plays already.</summary>
    public void Play()
    {
        _channel.IsPaused = false;
        if (!IsActiveAndEnabled || _clip is null)
            return;
        // What began just now need not begin again; the mixer would drop it, and end in silence.
        if (IsPlaying && _mixer.Time - _startTime < AudioMixer.ShortestRepeat)
            return;
        End();
        _isStarted = true;
        _startTime = _mixer.Time;
        _mixer.Start(_clip, _channel, isOneShot: false, volume: 1);
    }

    /// <summary>Once, over whatever it plays.</summary>
    public void PlayOneShot(AudioClip? sound, float volume = 1)
    {
        if (IsActiveAndEnabled && sound is not null)
            _mixer.Start(sound, _channel, isOneShot: true, volume);
    }

    /// <summary>Ends everything, one-shots too.</summary>
    public void Stop()
    {
        End();
        _channel.Stops++;
        _channel.IsPaused = false;
    }

    public void Pause()
    {
        _pauseTime = Now;
        _channel.IsPaused = true;
    }

    public void Unpause()
    {
        _startTime += _mixer.Time - Now;
        _channel.IsPaused = false;
    }

    protected internal override void OnDisabled() => Stop();

    private void End()
    {
        _isStarted = false;
        _channel.Plays++;
    }
}
