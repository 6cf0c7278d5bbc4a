using System;

namespace Engine;

/// <summary>
/// One sound that is being heard. The game's thread fills a free one; from then on it belongs to the device's thread,
/// which gives it back at the sound's end.
/// </summary>
internal sealed class PlayingSound
{
    private volatile bool _isBusy;
    private AudioClip? _clip;
    private AudioChannel? _channel;
    private int _take;
    private bool _isOneShot;
    private float _volume;
    private int _plays;
    private int _stops;
    private long _position;
    private long _lastRound;
    private float _gain;

    public bool IsBusy => _isBusy;

    public void Start(AudioClip clip, AudioChannel channel, bool isOneShot, float volume)
    {
        _clip = clip;
        _channel = channel;
        _isOneShot = isOneShot;
        _volume = volume;
        _take = clip.NextTake();
        _plays = channel.Plays;
        _stops = channel.Stops;
        _position = 0;
        _lastRound = 0;
        _isBusy = true;
    }

    /// <summary>Adds the next piece. The gain moves to its new value within it, so that no change clicks.</summary>
    public void AddTo(Span<float> stereo, Span<float> scratch, bool isSilent)
    {
        // Until it is rendered, it waits at its beginning.
        if (_clip!.Find(_take) is not { } sound)
        {
            if (IsOver)
                Free();
            return;
        }
        var isOver = IsOver;
        var isPaused = isSilent || _channel!.IsPaused;
        var target = isOver || isPaused ? 0 : _volume * _channel!.Volume;
        var before = _position == 0 ? target : _gain;
        _gain = target;
        if (!_isOneShot && _channel!.Loops)
            _lastRound = (_position + stereo.Length / 2) / sound.Round;
        if (before > 0 || target > 0)
        {
            scratch.Clear();
            sound.AddTo(scratch, _position, _lastRound);
            var step = (target - before) / stereo.Length;
            for (var i = 0; i < stereo.Length; i++)
                stereo[i] += scratch[i] * (before + step * i);
        }
        if (!isPaused || before > 0)
            _position += stereo.Length / 2;
        if (isOver || _position >= _lastRound * sound.Round + sound.End)
            Free();
    }

    private bool IsOver => _stops != _channel!.Stops || !_isOneShot && _plays != _channel.Plays;

    private void Free()
    {
        _clip = null;
        _channel = null;
        _isBusy = false;
    }
}
