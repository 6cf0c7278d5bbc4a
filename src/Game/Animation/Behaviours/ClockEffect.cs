/*
 * Steps an image through a list of sprites by a repeating timer, which starts on enabling and is
 * stopped by its ID on disabling.
 */
using Engine;

namespace Nimbril;

/// <summary>An icon that ticks from picture to picture.</summary>
public sealed class ClockEffect : Component
{
    private int _index;
    private int _delayTimeID;

    public Image? ImageIcon { get; set; }

    /// <summary>Seconds from tick to tick.</summary>
    public float Duration { get; set; } = 1;

    public Sprite?[] ClockSprites { get; set; } = [];

    /// <summary>
    /// Duration is read only here, so a change takes effect at the next enabling.
    /// </summary>
    protected override void OnEnabled() => _delayTimeID = Service.AddDelayTime(this, Duration, Tick, isOneTime: false);

    protected override void OnDisabled()
    {
        _index = 0;
        Service.StopDelayTime(this, _delayTimeID);
    }

    private void Tick()
    {
        if (ImageIcon is null || ClockSprites.Length == 0)
            return;
        // Wraps round: with four sprites, 3 is followed by 0. The first tick shows sprite 1.
        _index = (_index + 1) % ClockSprites.Length;
        ImageIcon.Sprite = ClockSprites[_index];
    }
}
