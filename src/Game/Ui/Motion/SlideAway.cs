using System;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril;

namespace Pellwright;

/// <summary>
/// Parts slide off and fade, and come back. It turns round in the middle of its way when asked to; the callback of the
/// way that was cut short comes at once. It begins with the parts away.
/// </summary>
public sealed class SlideAway : Component, IPlayAnimation
{
    private const float Duration = 0.22f;

    private readonly List<(RectTransform Rect, CanvasGroup Group, Vector2 Home, Vector2 Offset)> _parts = [];
    private float _away = 1;
    private float _target = 1;
    private Callback? _onComplete;

    /// <summary>
    /// Where the part stands now is its place; away, it is moved by so much. What is <see cref="UiBuilding.Placed"/> needs a parent that
    /// slides: its place changes with the window.
    /// </summary>
    public SlideAway Add(GameObject part, float x, float y)
    {
        _parts.Add((part.Rect!, Helper.GetOrAdd<CanvasGroup>(part), part.Rect!.AnchoredPosition, new Vector2(x, y)));
        Place();
        return this;
    }

    public void OnOpen(Callback? onComplete) => MoveTo(0, onComplete);

    public void OnClose(Callback? onComplete) => MoveTo(1, onComplete);

    private void MoveTo(float target, Callback? onComplete)
    {
        var cutShort = _onComplete;
        (_target, _onComplete) = (target, onComplete);
        if (!gameObject.ActiveInHierarchy)
            _away = target;
        Place();
        cutShort?.Invoke();
        if (_away == _target)
            Complete();
    }

    protected override void OnFrame()
    {
        if (_away == _target)
            return;
        var step = Clock.UnscaledDeltaTime / Duration;
        _away += Math.Clamp(_target - _away, -step, step);
        if (Math.Abs(_target - _away) < 0.001f)
            _away = _target;
        Place();
        if (_away == _target)
            Complete();
    }

    private void Complete()
    {
        var onComplete = _onComplete;
        _onComplete = null;
        onComplete?.Invoke();
    }

    private void Place()
    {
        foreach (var (rect, group, home, offset) in _parts)
        {
            rect.AnchoredPosition = home + offset * Easers.BackIn(_away);
            (group.Alpha, group.BlocksRaycasts) = (1 - _away * _away, _target == 0);
        }
    }
}
