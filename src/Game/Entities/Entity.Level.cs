using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>What a kind keeps for a level, delayed calls, effects, settings.</content>
public abstract partial class Entity
{
    private static readonly PerGame<Dictionary<EntityType, Callback?>> _staticCallbacks = new(() => []);

    /// <summary>Whether the kind has registered in this level already; its first entity does.</summary>
    public static bool HasStatic(EntityType entityType) => _staticCallbacks.Value.ContainsKey(entityType);

    /// <summary>The callback, if the kind needs one, clears what it keeps when the level ends.</summary>
    public static void AddStatic(EntityType entityType, Callback? clearCallback) => _staticCallbacks.Value.Add(entityType, clearCallback);

    /// <summary>The level has ended.</summary>
    public static void DoClear()
    {
        foreach (var clear in _staticCallbacks.Value.Values)
            clear?.Invoke();
        _staticCallbacks.Value.Clear();
        _collectLastTime.Value = 0;
    }

    /// <summary>Outlives the entity; without a delay it is called at once.</summary>
    public static void DelayCall(float delay, Callback? callback)
    {
        if (delay > 0)
            MainGame.Instance.DelayCall(delay, callback);
        else
            callback?.Invoke();
    }

    /// <summary>The same, but dies with the entity's object.</summary>
    public void SelfDelayCall(float delay, Callback? callback)
    {
        if (delay > 0)
            this.DelayCallFunc(delay, callback);
        else
            callback?.Invoke();
    }

    /// <summary>A copy of the effect where the entity is, or at the given place.</summary>
    public GameObject? PlayEffect(GameObject? effect, Vector3? effectPos = null)
    {
        if (effect is null)
            return null;
        var made = effect.Copy(EffectParent);
        made.transform.Position = effectPos ?? transform.Position;
        if (InfoOnly)
            made.AddSortingOrder(SortingOrders.InfoStart);
        return made;
    }

    /// <summary>The settings of a kind; null when they are missing.</summary>
    public static T? LoadConfig<T>(string? name = null) where T : class
        => Resources.Load<T>("Entities/" + (string.IsNullOrEmpty(name) ? typeof(T).Name : name));

    public static bool GetOrLoadConfig<T>(ref T? config, string? name = null) where T : class
        => (config ??= LoadConfig<T>(name)) is not null;
}
