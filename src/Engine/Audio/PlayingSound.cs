using System;

namespace Engine;

/// <summary>
/// One sound that is being heard. The game's thread fills a free one; from then on it belongs to the device's thread,
/// which gives it back at the sound's end.
/// </summary>
internal sealed class PlayingSound
{
    private volatile bool isBusy;
    private AudioClip? clip;
    private AudioChannel? channel;
    private int take;
    private bool isOneShot;
    private float volume;
    private int plays;
    private int stops;
    private long position;
    private long lastRound;
    private float gain;

    public bool IsBusy => isBusy;

    public void Start(AudioClip clip, AudioChannel channel, bool isOneShot, float volume)
    {
        this.clip = clip;
        this.channel = channel;
        this.isOneShot = isOneShot;
        this.volume = volume;
        take = clip.NextTake();
        plays = channel.Plays;
        stops = channel.Stops;
        position = 0;
        lastRound = 0;
        isBusy = true;
    }

    /// <summary>Adds the next piece. The gain moves to its new value within it, so that no change clicks.</summary>
    public void AddTo(Span<float> stereo, Span<float> scratch, bool isSilent)
    {
        // Until it is rendered, it waits at its beginning.
        if (clip!.Find(take) is not { } sound)
        {
            if (IsOver)
                Free();
            return;
        }
        var isOver = IsOver;
        var isPaused = isSilent || channel!.IsPaused;
        var target = isOver || isPaused ? 0 : volume * channel!.Volume;
        var before = position == 0 ? target : gain;
        gain = target;
        if (!isOneShot && channel!.Loops)
            lastRound = (position + stereo.Length / 2) / sound.Round;
        if (before > 0 || target > 0)
        {
            scratch.Clear();
            sound.AddTo(scratch, position, lastRound);
            var step = (target - before) / stereo.Length;
            for (var i = 0; i < stereo.Length; i++)
                stereo[i] += scratch[i] * (before + step * i);
        }
        if (!isPaused || before > 0)
            position += stereo.Length / 2;
        if (isOver || position >= lastRound * sound.Round + sound.End)
            Free();
    }

    private bool IsOver => stops != channel!.Stops || !isOneShot && plays != channel.Plays;

    private void Free()
    {
        clip = null;
        channel = null;
        isBusy = false;
    }
}
