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

    /// <summary>The same clip never begins twice within this many seconds.</summary>
    internal const double ShortestRepeat = 0.05;

    private readonly PlayingSound[] _sounds = [.. Enumerable.Range(0, 64).Select(_ => new PlayingSound())];
    private readonly float[] _sum = new float[BlockLength * 2];
    private readonly float[] _scratch = new float[BlockLength * 2];
    private readonly float[] _ready = new float[BlockLength * 2];
    private readonly Room _room = new();
    private readonly Limiter _limiter = new(BlockLength);
    private int _used = BlockLength * 2;
    private double _silence;
    private double _pausedAt;
    private volatile bool _isPaused;
    private volatile bool _isOpen;

    /// <summary>Whether a device pulls from it, or soon will.</summary>
    public bool IsOpen
    {
        get => _isOpen;
        set => _isOpen = value;
    }

    /// <summary>Mutes everything and holds it where it is.</summary>
    public bool IsPaused
    {
        get => _isPaused;
        set
        {
            if (value == _isPaused)
                return;
            if (value)
                _pausedAt = Time;
            else
                _silence = realTime() - _pausedAt;
            _isPaused = value;
        }
    }

    /// <summary>Seconds in which sounds went on.</summary>
    internal double Time => _isPaused ? _pausedAt : realTime() - _silence;

    internal void Start(AudioClip clip, AudioChannel channel, bool isOneShot, float volume)
    {
        if (!_isOpen)
            return;
        // Twice the same at once is not two sounds but one that is too loud.
        var now = Time;
        if (now - clip.LastStart < ShortestRepeat && (isOneShot || !channel.Loops))
            return;
        clip.LastStart = now;
        clip.Prepare();
        foreach (var sound in _sounds)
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
            if (_used == _ready.Length)
                MixBlock();
            var piece = _ready.AsSpan(_used, Math.Min(_ready.Length - _used, interleavedStereo.Length));
            piece.CopyTo(interleavedStereo);
            interleavedStereo = interleavedStereo[piece.Length..];
            _used += piece.Length;
        }
    }

    private void MixBlock()
    {
        Array.Clear(_sum);
        var isSilent = _isPaused;
        foreach (var sound in _sounds)
        {
            if (sound.IsBusy)
                sound.AddTo(_sum, _scratch, isSilent);
        }
        _room.AddTo(_sum);
        _limiter.Pass(_sum, _ready);
        _used = 0;
    }
}
