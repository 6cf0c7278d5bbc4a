using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Plays the effects of a level. The frequent ones (smoke, matches, deployed cars, mana) are used again and again; the
/// others remove themselves.
/// </summary>
public static partial class EffectHelper
{
    private const int PoolCapacity = 10;

    private static readonly PerGame<Pools?> _pools = new();

    /// <summary>What a running level keeps ready.</summary>
    private sealed class Pools(Transform parent)
    {
        public readonly Transform Parent = parent;
        public readonly ParticleSystemPool CarSmoke = new(EffectFactory.Instance?.CarSmoke, parent, PoolCapacity);
        public readonly ParticleSystemPool Matching = new(EffectFactory.Instance?.Matching, parent, PoolCapacity);
        public readonly ParticleSystemPool DeployCar = new(EffectFactory.Instance?.DeployCar, parent, PoolCapacity);
        public readonly ParticleSystemPool CollectMana = new(EffectFactory.Instance?.CollectMana, parent, PoolCapacity);
    }

    /// <summary>The level controller calls it when it wakes.</summary>
    /// <param name="effectParent">What all effects are scaled and removed with.</param>
    public static void Init(Transform effectParent) => _pools.Value = new Pools(effectParent);

    /// <summary>The level controller calls it once a frame.</summary>
    public static void Update()
    {
        if (_pools.Value is not { } level)
            return;
        level.CarSmoke.Update();
        level.Matching.Update();
        level.DeployCar.Update();
        level.CollectMana.Update();
    }

    /// <summary>The level controller calls it at its end; the effects go with its scene.</summary>
    public static void Destroy() => _pools.Value = null;

    public static GameObject? Create(GameObject? template) => template.Create(_pools.Value?.Parent.OrNull());

    public static GameObject? Create(GameObject? template, Vector3 position) => template.Create(_pools.Value?.Parent.OrNull(), position);

    /// <summary>Lifts it over what stands around the board, and over others by the difference of their heights.</summary>
    public static void ShowAboveInterface(this GameObject effect, int height = 0)
    {
        var group = effect.AddComponent<SortingGroup>();
        (group.SortingLayerId, group.SortingOrder) = (SortingLayers.UIID, SortingOrders.UIAboveCanvasOverlay + height);
    }

    public static T? Create<T>(GameObject? template, Vector3 position) where T : class => Create(template, position)?.GetComponent<T>();

    /// <summary>Follows a driving car until it is returned. There is none outside of a level.</summary>
    public static ParticleSystemPoolItem? CreateCarSmoke(Transform parent, Vector3 position)
    {
        var item = _pools.Value?.CarSmoke.Create(parent, position);
        // Behind the body, with which it is sorted.
        item?.ParticleSystem?.SortingOrder = -1;
        return item;
    }

    public static void ReturnCarSmoke(ref ParticleSystemPoolItem? item)
    {
        item?.ParticleSystem?.SortingOrder = SortingOrders.Object - 1;
        _pools.Value?.CarSmoke.Return(ref item);
        item = null;
    }

    /// <summary>The burst in which a matched car vanishes, with the emblems of its colour.</summary>
    public static void CreateMatching(Vector3 position, EntityColor color = EntityColor.None)
    {
        if (_pools.Value is { } level && level.Matching.Create(level.Parent, position) is { } item)
            SetEmblems(item.GameObject, color);
    }

    public static void SetEmblems(GameObject burst, EntityColor color)
    {
        if (burst.GetChild(MatchingEffect.Emblems)?.GetComponent<ParticleSystem>() is { } emblems)
            emblems.Sprite = EffectFactory.Instance?.GetEmblem(color) ?? emblems.Sprite;
    }

    /// <summary>A car that pops up before its lane. Return it when the real one drives on.</summary>
    public static ParticleSystemPoolItem? CreateDeployCar(Vector3 position, TripleSprite car, EntityColor color, Direction direction)
    {
        if (_pools.Value is not { } level || level.DeployCar.Create(level.Parent, position) is not { } item)
            return null;
        if (item.GameObject.GetComponentInChildren<SpriteRenderer>() is { } renderer)
        {
            renderer.SetSprite(car, direction);
            renderer.SetAlpha(1);
        }
        if (EffectFactory.Instance is { } factory)
            item.ParticleSystem?.SetStartColor(color == EntityColor.None ? Color.White : factory.GetCarColor(color));
        return item;
    }

    public static void ReturnDeployCar(ref ParticleSystemPoolItem? item) => ReturnHidden(_pools.Value?.DeployCar, ref item);

    /// <summary>A bubble of mana on a bent way. Calls back when it has arrived, at once when there is none.</summary>
    public static ParticleSystemPoolItem? CreateManaMove(Vector3 startPos, Vector3 endPos, float duration,
        EaseType easeType, Callback? callback)
    {
        if (_pools.Value is not { } level || level.CollectMana.Create(level.Parent, startPos) is not { } item)
        {
            callback?.Invoke();
            return null;
        }
        item.GameObject.SetSpriteAlpha(1, includeInactive: true);
        var isUp = Chance.Effects.Value < 0.5f;
        var offset = Chance.Effects.Range(-1f, 1f);
        var control = isUp ? new Vector3(startPos.X + offset, endPos.Y, 0) : new Vector3(endPos.X, startPos.Y + offset, 0);
        var move = QuadBezierMove.Create(item.GameObject, endPos, control, duration, easeType);
        item.GameObject.PlayAction(Sequence.Create(move, () =>
        {
            var arrived = item;
            ReturnManaMove(ref arrived);
            callback?.Invoke();
        }));
        return item;
    }

    public static void ReturnManaMove(ref ParticleSystemPoolItem? item) => ReturnHidden(_pools.Value?.CollectMana, ref item);

    /// <summary>Its picture vanishes at once, its particles when they are done.</summary>
    private static void ReturnHidden(ParticleSystemPool? pool, ref ParticleSystemPoolItem? item)
    {
        item?.GameObject.SetSpriteAlpha(0);
        pool?.Return(ref item);
        item = null;
    }
}
