using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A redirecter that turns itself clockwise before every turn but the first.</summary>
public sealed class RotateRedirecter : Redirecter
{
    public const float RotateDuration = 0.6f;

    private const float BlinkTime = 0.1f;
    private const int BlinkCount = 3;
    private const float HiddenTime = 0.3f;
    private const int TaskPriority = 10;

    private static readonly PerGame<List<RotateRedirecter>> _rotateRedirecters = new(() => []);
    private static readonly PerGame<bool> _isFirstTime = new(() => true);

    private SpriteRenderer _arrowRenderer = null!;

    public override EntityType Type => EntityType.RotateRedirecter;

    protected override void OnCreate() => _arrowRenderer = gameObject.GetChild("Arrow")!.GetComponent<SpriteRenderer>()!;

    public override void Construct(Direction direction)
    {
        _direction = direction;
        _arrowRenderer.transform.Angle = direction.GetRotation();
        if (Cell is null)
            return;
        _rotateRedirecters.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        _board.AddTaskOnStartMove(RotateAll, TaskPriority);
    }

    private static void Clear()
    {
        _isFirstTime.Value = true;
        _rotateRedirecters.Value.Clear();
    }

    private static void RotateAll(Callback callback)
    {
        var isAny = false;
        if (_isFirstTime.Value)
        {
            _isFirstTime.Value = false;
        }
        else
        {
            foreach (var redirecter in _rotateRedirecters.Value)
                isAny |= redirecter.Rotate();
        }
        DelayCall(isAny ? RotateDuration : 0, callback);
    }

    /// <summary>It points the new way at once; the arrow follows. False while something stands on it.</summary>
    private bool Rotate()
    {
        if (!IsFree)
            return false;
        _direction = _direction.GetRight();
        var arrow = _arrowRenderer.gameObject;
        var angle = _direction.GetRotation();
        this.PlayAction(Sequence.Create(
            ToggleCallFunc.Create(BlinkTime, BlinkCount, arrow.SetActive),
            ShowHide.Hide(arrow),
            Delay.Create(HiddenTime),
            CallFunc.Create(() => arrow.transform.Angle = angle),
            ShowHide.Show(arrow)));
        return true;
    }
}
