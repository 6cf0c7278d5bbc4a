using System;
using Engine;
using Nimbril;

/// <summary>The wheel's arrow: it ticks and is flicked aside whenever the peg between two wedges passes it.</summary>
public sealed class LuckyWheelArrowTrigger : Component
{
    private const float Flick = 24;
    private const float SpringSpeed = 150;

    /// <summary>Faster than this the ticks would only be a buzz.</summary>
    private const float ShortestTick = 0.06f;

    private int _wedge;
    private float _sinceTick;

    /// <param name="wedges">How far the wheel has turned; whole where the arrow points at the middle of a wedge.</param>
    public void Follow(float wedges)
    {
        var wedge = (int)MathF.Round(wedges);
        if (wedge > _wedge && _sinceTick >= ShortestTick)
        {
            SoundManager.PlaySound(SoundFactory.Spin_Collision);
            gameObject.Turned(-Flick);
            _sinceTick = 0;
        }
        _wedge = wedge;
    }

    protected override void OnFrame()
    {
        _sinceTick += Clock.DeltaTime;
        gameObject.Turned(_wedge == 0 ? 0 : Math.Min(0, SpringSpeed * _sinceTick - Flick));
    }
}
