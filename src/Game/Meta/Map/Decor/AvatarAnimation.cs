using Engine;

namespace Nimbril;

/// <summary>Lets a picture in a popup hop for ever.</summary>
public sealed class AvatarAnimation : Component
{
    private const float END_VALUE_MOVE_Y = 125;
    private const float END_VALUE_SCALE_Y = 0.9f;

    private static readonly Curve _way = Curve.Parse("0:0 0.35:1 0.55:1 0.9:0");
    private static readonly Curve _height = Curve.Smooth((0, 1), (0.35f, 1), (0.45f, END_VALUE_SCALE_Y), (0.55f, 1));

    private float _startY;
    private float _time;

    public RectTransform Target { get; set; } = null!;

    protected override void OnStarted() => _startY = Target.AnchoredPosition.Y;

    protected override void OnFrame()
    {
        _time = (_time + Clock.DeltaTime) % _way.EndTime;
        Target.AnchoredPosition = Target.AnchoredPosition with { Y = float.Lerp(_startY, END_VALUE_MOVE_Y, _way.Evaluate(_time)) };
        Target.LocalScale = Target.LocalScale with { Y = _height.Evaluate(_time) };
    }
}
