using Engine;

namespace Nimbril;

/// <summary>Breathes for a while now and then.</summary>
public sealed class PingPongHip1 : PingPongHip
{
    private float _countTime;
    private float _countTimeJump;
    private bool _isAnimation;

    /// <summary>Seconds from the start of one burst to the next.</summary>
    public float TimeAnimation { get; set; } = 20;

    /// <summary>Seconds of a burst.</summary>
    public float TimeJump { get; set; } = 3;

    protected override void OnFrame()
    {
        if (_countTime > TimeAnimation)
            (_countTime, _isAnimation) = (0, true);
        else
            _countTime += Clock.DeltaTime;
        if (!_isAnimation)
            return;
        if (_countTimeJump > TimeJump)
        {
            (_countTimeJump, _isAnimation) = (0, false);
            return;
        }
        _countTimeJump += Clock.DeltaTime;
        base.OnFrame();
    }
}
