namespace Engine;

/// <summary>Plays sounds. Disabled, it is silent, and what it played is over.</summary>
public sealed class AudioSource : Component
{
    private readonly AudioMixer mixer = Game.Current.Host.Audio;
    private readonly AudioChannel channel = new();
    private AudioClip? clip;
    private bool isStarted;
    private double startTime;
    private double pauseTime;

    /// <summary>What <see cref="Play"/> plays; a missing clip is silent. Another clip ends the old one.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(value, clip))
                return;
            End();
            clip = value;
        }
    }

    public float Volume
    {
        get => channel.Volume;
        set => channel.Volume = value;
    }

    /// <summary>Switched off while it plays, the sound ends with this round.</summary>
    public bool Loop
    {
        get => channel.Loops;
        set
        {
            startTime = Now - Time;
            channel.Loops = value;
        }
    }

    /// <summary>True until the clip's end; false while it is paused. One-shots don't count.</summary>
    public bool IsPlaying => isStarted && !channel.IsPaused && (Loop || Now - startTime < clip!.Length);

    /// <summary>Seconds since the clip's beginning, or 0 when it has come to its end.</summary>
    public double Time
    {
        get
        {
            if (!isStarted)
                return 0;
            var time = Now - startTime;
            return Loop ? time % clip!.Length : time < clip!.Length ? time : 0;
        }
    }

    private double Now => channel.IsPaused ? pauseTime : mixer.Time;

    /// <summary>From the beginning, also when it plays already.</summary>
    public void Play()
    {
        channel.IsPaused = false;
        if (!IsActiveAndEnabled || clip is null)
            return;
        // What began just now need not begin again; the mixer would drop it, and end in silence.
        if (IsPlaying && mixer.Time - startTime < AudioMixer.ShortestRepeat)
            return;
        End();
        isStarted = true;
        startTime = mixer.Time;
        mixer.Start(clip, channel, isOneShot: false, volume: 1);
    }

    /// <summary>Once, over whatever it plays.</summary>
    public void PlayOneShot(AudioClip? sound, float volume = 1)
    {
        if (IsActiveAndEnabled && sound is not null)
            mixer.Start(sound, channel, isOneShot: true, volume);
    }

    /// <summary>Ends everything, one-shots too.</summary>
    public void Stop()
    {
        End();
        channel.Stops++;
        channel.IsPaused = false;
    }

    public void Pause()
    {
        pauseTime = Now;
        channel.IsPaused = true;
    }

    public void Unpause()
    {
        startTime += mixer.Time - Now;
        channel.IsPaused = false;
    }

    protected internal override void OnDisabled() => Stop();

    private void End()
    {
        isStarted = false;
        channel.Plays++;
    }
}
