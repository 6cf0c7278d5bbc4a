using Engine;

namespace Nimbril;

/// <summary>Lets a picture in a popup hop for ever.</summary>
public sealed class AvatarAnimation : Component
{
    private const float EndValueMoveY = 125;

    private static readonly Curve _way = Curve.Parse("0:0 0.35:1 0.55:1 0.9:0");
    private static readonly Curve _height = Curve.Parse("0:1 0.35:1 0.45:0.9 0.55:1");

    private float _startY;
    private float _time;

    public RectTransform Target { get; set; } = null!;

    protected override void OnStarted() => _startY = Target.AnchoredPosition.Y;

    protected override void OnFrame()
    {
        _time = (_time + Clock.DeltaTime) % _way.EndTime;
        Target.AnchoredPosition = Target.AnchoredPosition with { Y = float.Lerp(_startY, EndValueMoveY, _way.Evaluate(_time)) };
        Target.LocalScale = Target.LocalScale with { Y = _height.Evaluate(_time) };
    }
}
