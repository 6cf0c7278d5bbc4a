using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Lets amounts fly to their counters, also while scenes change.</summary>
public static class Collector
{
    private const int StartSortingOrder = 1000;

    private static readonly PerGame<SpriteRendererPool> _pool = new(CreatePool);

    public static SpriteRendererPool SpriteRendererPool => _pool.Value;

    /// <summary>Calls back once, with the arrival of the picture that started last; at once when there is nothing to fly.</summary>
    public static void Collect(CollectParams? request, Callback? doneCallback = null)
    {
        if (request is not { Total: > 0 })
        {
            doneCallback?.Invoke();
            return;
        }
        var items = new SpriteRenderer[request.ItemCount];
        request.EmitData.GetPositions(request.StartPos, items.Length, (index, position) =>
        {
            var item = items[index] = SpriteRendererPool.Pop();
            (item.transform.Position, item.transform.LocalScale) = (position, Vector3.One);
            (item.Sprite, item.SortingOrder) = (request.Sprite, StartSortingOrder + index);
        });
        GetAmountAndOdd(request.Total, items.Length, out var amount, out var odd);
        // The one on top, which came last, flies first.
        var starts = DelayCallFuncLoop.Create(request.MoveDelayData, items.Length, step =>
        {
            SoundManager.PlaySound(request.StartSound);
            if (step == 0 && request.GroupEffect)
                FlyGroupEffect(request);
            Fly(request, items[^(step + 1)], step < odd ? amount + 1 : amount, step == items.Length - 1 ? doneCallback : null);
        });
        Manager.Instance.PlayAction(Sequence.Create(Delay.Create(request.ShowDuration), starts));
    }

    /// <summary>Equal shares of a total; as many as the odd says get one more.</summary>
    public static void GetAmountAndOdd(int total, int count, out int amount, out int odd)
        => (amount, odd) = (total / count, total % count);

    private static void Fly(CollectParams request, SpriteRenderer item, int share, Callback? doneCallback)
    {
        var effect = request.GroupEffect ? null : request.EffectPrefab.Create(item.transform);
        SetAutoDestroy(effect, isEnabled: false);
        var flight = request.AnimationData.CreateAction(item.gameObject, item.transform.Position, request.EndPos);
        request.StartCallback?.Invoke(share);
        item.PlayAction(Sequence.Create(flight, () =>
        {
            SoundManager.PlaySound(request.CollectSound);
            effect.OrNull()?.transform.SetParent(null);
            SetAutoDestroy(effect, isEnabled: true);
            SpriteRendererPool.Push(item);
            request.CollectCallback?.Invoke(share);
            doneCallback?.Invoke();
        }));
    }

    private static void FlyGroupEffect(CollectParams request)
    {
        if (request.EffectPrefab.Create(parent: null) is not { } effect)
            return;
        var flight = (request.AnimationData with { FadeDisabled = true }).CreateAction(effect, request.StartPos, request.EndPos);
        effect.PlayAction(Sequence.Create(flight, () => SetAutoDestroy(effect, isEnabled: true)));
    }

    /// <summary>An effect that ends by itself does so only once it has arrived. A trail gets no new particles then.</summary>
    private static void SetAutoDestroy(GameObject? effect, bool isEnabled)
    {
        if (effect.OrNull()?.GetComponentInChildren<AutoDestroy>() is { } autoDestroy)
            autoDestroy.enabled = isEnabled;
        else if (isEnabled)
            effect.OrNull()?.StopParticleSystem();
    }

    private static SpriteRendererPool CreatePool()
    {
        var parent = new GameObject("Sprites", Manager.Instance.transform).transform;
        return new SpriteRendererPool
        {
            PopCallback = renderer => (renderer.transform.LocalAngle, renderer.Color) = (0, Color.White),
            NewCallback = renderer =>
            {
                renderer.transform.SetParent(parent);
                renderer.SortingLayerId = SortingLayer.Ui;
            },
        };
    }
}
