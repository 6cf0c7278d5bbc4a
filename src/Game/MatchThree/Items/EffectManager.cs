using System.Numerics;
using Engine;

namespace MatchThree;

/// <summary>Hands out effects and takes them back. They are scaled with the board.</summary>
public static class EffectManager
{
    private static readonly PerGame<KindPool<EffectType, EffectController>> _pool
        = new(static () => new("EffectPool", Config.GetEffectPrefab));

    public static EffectController CreateEffect(Vector3 position, EffectType type)
    {
        var effect = _pool.Value.Take(type, BoardManager.Instance.transform);
        effect.Begin(position);
        for (var i = 0; effect.AutoScale && i < effect.transform.ChildCount; i++)
            effect.transform.GetChild(i).LocalScale = new Vector3(Config.ParticleSize);
        return effect;
    }

    /// <summary>One that goes wherever the object goes, and ends when that is put away.</summary>
    public static EffectController CreateEffectChild(Transform parent, EffectType type)
    {
        var effect = CreateEffect(parent.Position, type);
        effect.Followed = parent;
        return effect;
    }

    /// <summary>One that has a line, which is drawn between the two places.</summary>
    public static EffectController CreateEffectMiddle(Vector3 from, Vector3 to, EffectType type)
    {
        var effect = CreateEffect(to, type);
        effect.GetComponent<LineRenderer>()!.SetPositions(from, to);
        return effect;
    }

    /// <summary>A second call for the same effect does nothing.</summary>
    public static void RemoveEffect(EffectController effect) => _pool.Value.Return(effect.Type, effect);

    public static void RemoveAll()
    {
        while (_pool.Value.Live is [.., var effect])
            RemoveEffect(effect);
    }

    public static void Clear() => _pool.Value.Clear();

    /// <summary>Enough for a board that bursts all at once.</summary>
    public static void PreLoadPool(Transform parent)
    {
        foreach (var type in (EffectType[])[EffectType.Red, EffectType.Green, EffectType.Blue, EffectType.Yellow, EffectType.Purple])
            _pool.Value.PreLoad(type, 18, parent);
        _pool.Value.PreLoad(EffectType.Tnt, 18, parent);
    }
}
