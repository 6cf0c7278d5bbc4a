using System;
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril.Alerts;

/// <summary>Lets a <see cref="PopupBehaviour"/> come and go by curves of its own instead of popping.</summary>
public sealed class PopupAnimation : Component
{
    private ActionBehaviour? _runner;

    public List<Part> Parts { get; } = [];

    public void Show(Callback? callback) => Play(static part => part.ShowCurves, callback);

    public void Hide(Callback? callback) => Play(static part => part.HideCurves, callback);

    private void Play(Func<Part, PropertyCurve[]> getCurves, Callback? callback)
    {
        GetComponent<CanvasGroup>()?.Interactable = false;
        _runner.OrNull()?.Destroy();
        var moves = Parts.FindAll(part => getCurves(part).Length > 0).ConvertAll(part => ActionX.Create(part.Target, getCurves(part)));
        if (moves.Count == 0)
            callback?.Invoke();
        else
            _runner = this.PlayAction(Sequence.Create(Parallel.Create(moves, isOne: false), callback));
    }

    public sealed record Part(GameObject Target, PropertyCurve[] ShowCurves, PropertyCurve[] HideCurves);
}
