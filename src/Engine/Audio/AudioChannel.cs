namespace Engine;

/// <summary>All that the device's thread reads of an <see cref="AudioSource"/> while its sounds last.</summary>
internal sealed class AudioChannel
{
    private volatile float _volume = 1;
    private volatile bool _isPaused;
    private volatile bool _loops;
    private volatile int _plays;
    private volatile int _stops;

    public float Volume { get => _volume; set => _volume = value; }

    public bool IsPaused { get => _isPaused; set => _isPaused = value; }

    public bool Loops { get => _loops; set => _loops = value; }

    /// <summary>A new number ends what was played before, but not the one-shots.</summary>
    public int Plays { get => _plays; set => _plays = value; }

    /// <summary>A new number ends everything.</summary>
    public int Stops { get => _stops; set => _stops = value; }
}
