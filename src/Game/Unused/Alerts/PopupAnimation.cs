/*
 * Moves the parts of a popup by curves when it shows or hides. PopupBehaviour looks for this
 * component and, if it is there, leaves out its own fade and scaling. Construct fills Parts, and
 * Show and Hide both go through Play, which differs only in the curves it picks. The callback
 * completes the popup's change of state, so each run has to lead to it.
 */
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

    /// <summary>The usual entrance: shade and body, then the other parts one after another. Only shade and body play on leaving.</summary>
    public void Construct(GameObject? shadow, GameObject popup, GameObject? top = null, GameObject? middle = null,
        GameObject? bottom = null, GameObject? title = null, GameObject? close = null, params GameObject[] buttons)
    {
        Add(shadow, AnimationConfig.ShowShadowCurves, AnimationConfig.HideShadowCurves);
        Add(popup, AnimationConfig.ShowPopupCurves, AnimationConfig.HidePopupCurves);
        Add(top, AnimationConfig.ShowTopCurves, []);
        Add(middle, AnimationConfig.ShowMiddleCurves, []);
        Add(bottom, AnimationConfig.ShowBottomCurves, []);
        Add(title, AnimationConfig.ShowTitleCurves, []);
        Add(close, AnimationConfig.ShowCloseCurves, []);
        foreach (var button in buttons)
            Add(button, AnimationConfig.ShowButtonCurves, []);

        void Add(GameObject? part, PropertyCurve[] showCurves, PropertyCurve[] hideCurves)
        {
            // Absent parts are skipped, so callers name only what their popup has.
            if (part is not null)
                Parts.Add(new Part(part, showCurves, hideCurves));
        }
    }

    public void Show(Callback? callback) => Play(static part => part.ShowCurves, callback);

    public void Hide(Callback? callback) => Play(static part => part.HideCurves, callback);

    private void Play(Func<Part, PropertyCurve[]> getCurves, Callback? callback)
    {
        // Blocks input during the moves; PopupBehaviour.OnShowFinished allows it again.
        GetComponent<CanvasGroup>()?.Interactable = false;
        // A Hide may come while Show still plays, and two actions would then pull at the same
        // parts.
        _runner.OrNull()?.Destroy();
        var moves = Parts.FindAll(part => getCurves(part).Length > 0).ConvertAll(part => ActionX.Create(part.Target, getCurves(part)));
        // With nothing to move the callback comes at once; otherwise a hiding popup would never
        // reach the step that destroys it.
        if (moves.Count == 0)
            callback?.Invoke();
        else
            _runner = this.PlayAction(Sequence.Create(Parallel.Create(moves, isOne: false), callback));
    }

    public sealed record Part(GameObject Target, PropertyCurve[] ShowCurves, PropertyCurve[] HideCurves);
}
