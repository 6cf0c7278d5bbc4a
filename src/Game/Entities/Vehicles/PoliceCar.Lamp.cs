using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The lamp on its roof.</content>
public sealed partial class PoliceCar
{
    private const float LampDuration = 1 / 12f;

    private static readonly Vector3 _lampLeftOffset = new(0.008f, 0.309f, 0);
    private static readonly Vector3 _lampUpOffset = new(0, 0.309f, 0);
    private static readonly Vector3 _lampRightOffset = new(-0.019f, 0.309f, 0);
    private static readonly Vector3 _lampDownOffset = new(0, 0.336f, 0);

    private SpriteRenderer? _lampRenderer;
    private DoubleSprite? _lamps;
    private bool _isLamp2;

    protected override void OnCreate()
    {
        base.OnCreate();
        _lampRenderer = gameObject.GetChild("Lamp")?.GetComponent<SpriteRenderer>();
    }

    private void StartLamp()
    {
        if (_lampRenderer is null)
            return;
        this.PlayAction(Repeat.Create(Sequence.Create(LampDuration, () =>
        {
            _isLamp2 = !_isLamp2;
            ShowLamp();
        }), -1));
    }

    private void ShowLamp() => _lampRenderer?.Sprite = _lamps?.Get(!_isLamp2);

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        if (_lampRenderer is null || _direction == Direction.None)
            return;
        _lamps = _direction.IsHorizontal() ? EntityFactory.Instance!.PoliceCarLampRights : EntityFactory.Instance!.PoliceCarLampDowns;
        _lampRenderer.transform.LocalPosition = _direction switch
        {
            Direction.Left => _lampLeftOffset,
            Direction.Up => _lampUpOffset,
            Direction.Right => _lampRightOffset,
            _ => _lampDownOffset,
        };
        ShowLamp();
    }
}
