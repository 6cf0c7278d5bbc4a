using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>An effect that flies from a place to another. At its end it is handed to the callback, which has to put it away.</summary>
public sealed record EffectMoveData
{
    public GameObject? Effect { get; init; }

    public MoveData MoveData { get; init; } = new();

    /// <summary>In seconds.</summary>
    public float Duration { get; init; } = 1;

    public AudioClip? StartSound { get; init; }

    public AudioClip? EndSound { get; init; }

    /// <summary>Calls back with the new effect, or at once with null when there is no template.</summary>
    public void Play(Vector3 startPos, Vector3 endPos, Callback<GameObject?>? doneCallback)
    {
        var effect = Effect.Create(parent: null);
        Play(effect, startPos, endPos, () => doneCallback?.Invoke(effect));
    }

    /// <summary>The same with an effect that is there already.</summary>
    public void Play(GameObject? effect, Vector3 startPos, Vector3 endPos, Callback? doneCallback)
    {
        if (!effect.Exists())
        {
            doneCallback?.Invoke();
            return;
        }
        SoundManager.PlaySound(StartSound);
        effect.PlayAction(Sequence.Create(MoveData.CreateAction(effect, startPos, endPos, Duration), () =>
        {
            SoundManager.PlaySound(EndSound);
            doneCallback?.Invoke();
        }));
    }
}
