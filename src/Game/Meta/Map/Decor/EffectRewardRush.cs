using Engine;

namespace Nimbril;

/// <summary>Lets the icon of a reward pulse at once, and then every five seconds.</summary>
public sealed class EffectRewardRush : Component
{
    private const float MaxTime = 5;

    private float _time = MaxTime;
    private float _normalScale;
    private bool _isPulsing;

    /// <summary>Shown anew at the height of each pulse.</summary>
    public GameObject? EffectObject { get; set; }

    /// <summary>Of each of the pulse's three steps.</summary>
    public float Duration { get; set; } = 0.1f;

    public float ScaleUp { get; set; } = 1.2f;

    public float ScaleDown { get; set; } = 0.9f;

    protected override void OnFrame()
    {
        _time += Clock.DeltaTime;
        if (_time >= MaxTime)
            (_time, _normalScale, _isPulsing) = (0, transform.LocalScale.X, true);
        if (!_isPulsing)
            return;
        var step = _time / Duration;
        _isPulsing = step < 3;
        EffectObject?.SetActive(step >= 1);
        gameObject.Scaled(step switch
        {
            < 1 => float.Lerp(_normalScale, ScaleUp, step),
            < 2 => float.Lerp(ScaleUp, ScaleDown, step - 1),
            < 3 => float.Lerp(ScaleDown, _normalScale, step - 2),
            _ => _normalScale,
        });
    }
}
