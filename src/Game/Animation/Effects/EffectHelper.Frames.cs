using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Effects that are drawn picture by picture.</content>
public static partial class EffectHelper
{
    public const float FrameTime = 0.1f;

    /// <summary>Shows the pictures, then calls back and removes the effect; without one it calls back at once.</summary>
    public static void PlayFrames(GameObject? effect, Sprite?[] frames, Callback? callback, float frameTime = FrameTime)
    {
        if (effect?.GetComponentInChildren<SpriteRenderer>() is not { } renderer)
        {
            callback?.Invoke();
            return;
        }
        effect.PlayAction(Sequence.Create(
            DelayCallFuncLoop.Create(frameTime, 1, frameTime, frames.Length, index => renderer.Sprite = frames[index]),
            Delay.Create(frameTime),
            CallFunc.Create(callback))).SetFinishType(FinishType.DestroyGameObject);
    }
}
