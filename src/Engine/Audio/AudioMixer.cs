using System;
using System.Linq;

namespace Engine;

/// <summary>
/// Adds up all that sounds. The sound device opens it and then pulls from its own thread; everything else happens on
/// the game's thread. Without a device nothing is rendered, but every source keeps its time.
/// </summary>
public sealed class AudioMixer(Func<double> realTime)
{
    public const int SampleRate = 48_000;

    /// <summary>3 ms, in which every gain moves to its new value.</summary>
    private const int BlockLength = SampleRate * 3 / 1000;

    /// <summary>The same clip never begins twice within so many seconds.</summary>
    internal const double ShortestRepeat = 0.05;

    private readonly PlayingSound[] sounds = [.. Enumerable.Range(0, 64).Select(_ => new PlayingSound())];
    private readonly float[] sum = new float[BlockLength * 2];
    private readonly float[] scratch = new float[BlockLength * 2];
    private readonly float[] ready = new float[BlockLength * 2];
    private readonly Room room = new();
    private readonly Limiter limiter = new(BlockLength);
    private int used = BlockLength * 2;
    private double silence;
    private double pausedAt;
    private volatile bool isPaused;
    private volatile bool isOpen;

    /// <summary>Whether a device pulls from it, or soon will.</summary>
    public bool IsOpen
    {
        get => isOpen;
        set => isOpen = value;
    }

    /// <summary>Mutes everything and holds it where it is.</summary>
    public bool IsPaused
    {
        get => isPaused;
        set
        {
            if (value == isPaused)
                return;
            if (value)
                pausedAt = Time;
            else
                silence = realTime() - pausedAt;
            isPaused = value;
        }
    }

    /// <summary>Seconds in which sounds went on.</summary>
    internal double Time => isPaused ? pausedAt : realTime() - silence;

    internal void Start(AudioClip clip, AudioChannel channel, bool isOneShot, float volume)
    {
        if (!isOpen)
            return;
        // Twice the same at once is not two sounds but one that is too loud.
        var now = Time;
        if (now - clip.LastStart < ShortestRepeat && (isOneShot || !channel.Loops))
            return;
        clip.LastStart = now;
        clip.Prepare();
        foreach (var sound in sounds)
        {
            if (sound.IsBusy)
                continue;
            sound.Start(clip, channel, isOneShot, volume);
            return;
        }
    }

    /// <summary>For the device's thread: fills the span with what comes next, left and right in turn.</summary>
    public void Mix(Span<float> interleavedStereo)
    {
        while (!interleavedStereo.IsEmpty)
        {
            if (used == ready.Length)
                MixBlock();
            var piece = ready.AsSpan(used, Math.Min(ready.Length - used, interleavedStereo.Length));
            piece.CopyTo(interleavedStereo);
            interleavedStereo = interleavedStereo[piece.Length..];
            used += piece.Length;
        }
    }

    private void MixBlock()
    {
        Array.Clear(sum);
        var isSilent = isPaused;
        foreach (var sound in sounds)
        {
            if (sound.IsBusy)
                sound.AddTo(sum, scratch, isSilent);
        }
        room.AddTo(sum);
        limiter.Pass(sum, ready);
        used = 0;
    }
}
