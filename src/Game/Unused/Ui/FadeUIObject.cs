using System;
using Engine;
using Nimbril;
using Nimbril.Actions;

namespace Pellwright;

/// <summary>Fades the canvas group on its object. A fade that is cut short calls back when the next one ends.</summary>
public sealed class FadeUIObject : Component, IFade
{
    private ActionBehaviour? _fade;
    private Action? _callback;

    public float Value
    {
        get => GetComponent<CanvasGroup>()?.Alpha ?? 1;
        set => GetComponent<CanvasGroup>()?.Alpha = value;
    }

    public void OnFadeIn(float duration, Action? callback) => FadeTo(1, duration, callback);

    public void OnFadeOut(float duration, Action? callback) => FadeTo(0, duration, callback);

    protected override void OnRemoved() => CallBack();

    private void FadeTo(float alpha, float duration, Action? callback)
    {
        if (GetComponent<CanvasGroup>() is not { } group)
        {
            callback?.Invoke();
            return;
        }
        _fade.OrNull()?.Stop();
        _callback += callback;
        var fade = CallFuncFloat.Create(LerpFloatController.Create(group.Alpha, alpha, duration), value => group.Alpha = value);
        _fade = this.PlayAction(Sequence.Create(fade, CallBack));
    }

    private void CallBack()
    {
        var done = _callback;
        _callback = null;
        done?.Invoke();
    }
}
