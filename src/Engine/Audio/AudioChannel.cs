namespace Engine;

/// <summary>All that the device's thread reads of an <see cref="AudioSource"/> while its sounds last.</summary>
internal sealed class AudioChannel
{
    private volatile float volume = 1;
    private volatile bool isPaused;
    private volatile bool loops;
    private volatile int plays;
    private volatile int stops;

    public float Volume { get => volume; set => volume = value; }

    public bool IsPaused { get => isPaused; set => isPaused = value; }

    public bool Loops { get => loops; set => loops = value; }

    /// <summary>A new number ends what was played before, but not the one-shots.</summary>
    public int Plays { get => plays; set => plays = value; }

    /// <summary>A new number ends everything.</summary>
    public int Stops { get => stops; set => stops = value; }
}
