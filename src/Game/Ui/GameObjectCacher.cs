using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;

namespace Pellwright;

/// <summary>
/// Gives objects to the places in view and takes them back when they have left it, so that a map of hundreds of levels
/// needs a few buttons only. Copies are never destroyed.
/// </summary>
public sealed class GameObjectCacher : Component, IGameObjectCacher
{
    private const float MaxSquaredDistance = 1e-10f;

    private readonly List<CacheData> _gameObjectPooleds = [];
    private readonly Dictionary<Type, CachePool?> _pools = [];
    private Transform? _parent;
    private float _minPosition;
    private float _maxPosition;

    /// <summary>One template of each kind. They are copied, never lent.</summary>
    public GameObject[] Pools { get; set; } = [];

    private Transform Parent => _parent ??= gameObject.Child("Pools").transform;

    public void SetLimit(float minPosition, float maxPosition) => (_minPosition, _maxPosition) = (minPosition, maxPosition);

    public void OnUpdate()
    {
        for (var i = 0; i < _gameObjectPooleds.Count; i++)
            _gameObjectPooleds[i] = Refresh(_gameObjectPooleds[i]);
    }

    public void AddPositions<T>(ICacheSender cacheSender, IReadOnlyList<Vector3> localPositions, float topOffset, float bottomOffset)
        where T : class
    {
        for (var i = 0; i < localPositions.Count; i++)
            AddPosition<T>(cacheSender, localPositions[i], topOffset, bottomOffset);
    }

    public void AddPosition<T>(ICacheSender cacheSender, Vector3 localPosition, float topOffset, float bottomOffset) where T : class
        => _gameObjectPooleds.Add(Refresh(new CacheData(cacheSender, localPosition, FindPool<T>(), topOffset, bottomOffset)));

    private CachePool? FindPool<T>() where T : class
    {
        if (!_pools.TryGetValue(typeof(T), out var pool))
        {
            if (Pools.FirstOrDefault(static template => template.GetComponent<T>() is not null) is { } template)
                pool = new CachePool(template);
            _pools.Add(typeof(T), pool);
        }
        return pool;
    }

    private CacheData Refresh(CacheData place)
    {
        var height = place.Sender.ToWorldPosition(new Vector2(place.LocalPosition.X, place.LocalPosition.Y)).Y;
        if (height > _maxPosition + place.TopOffset || height < _minPosition - place.BottomOffset)
        {
            place.Release();
        }
        else if (place.Lent is null && place.Pool?.Get(Parent) is { } free)
        {
            place.Lent = free;
            place.Sender.SetGameObject(free, new Vector2(place.LocalPosition.X, place.LocalPosition.Y));
        }
        return place;
    }

    public void RemovePositions(int id)
    {
        for (var i = _gameObjectPooleds.Count - 1; i >= 0; i--)
        {
            if (_gameObjectPooleds[i].Sender.Id == id)
                RemoveAt(i);
        }
    }

    public void RemovePositions(int id, IReadOnlyList<Vector3> localPositions)
    {
        foreach (var position in localPositions)
            RemovePosition(id, position);
    }

    public void RemovePosition(int id, Vector3 localPosition)
    {
        if (Find(id, localPosition) is >= 0 and var index)
            RemoveAt(index);
    }

    public GameObject? GetGameObject(int id, Vector3 localPosition)
        => Find(id, localPosition) is >= 0 and var index ? _gameObjectPooleds[index].Lent : null;

    /// <summary>The newest of an owner's equal places.</summary>
    private int Find(int id, Vector3 position)
        => _gameObjectPooleds.FindLastIndex(
            place => place.Sender.Id == id && Vector3.DistanceSquared(place.LocalPosition, position) < MaxSquaredDistance);

    private void RemoveAt(int index)
    {
        _gameObjectPooleds[index].Release();
        _gameObjectPooleds.RemoveAt(index);
    }

    private static void Show(GameObject item, bool isShown)
    {
        if (item.GetComponent<ISetActive>() is { } switchable)
            switchable.SetActive(isShown);
        else
            item.SetActive(isShown);
    }

    /// <summary>A value, so that places come and go without garbage while a view scrolls.</summary>
    private record struct CacheData(ICacheSender Sender, Vector3 LocalPosition, CachePool? Pool, float TopOffset, float BottomOffset)
    {
        public GameObject? Lent { get; set; }

        public void Release()
        {
            if (Lent.Exists())
                Show(Lent, false);
            Lent = null;
        }
    }

    private sealed class CachePool(GameObject template)
    {
        private readonly List<GameObject> _copies = [];

        public GameObject Get(Transform parent)
        {
            var free = _copies.Find(static copy => !copy.ActiveSelf);
            if (free is null)
                _copies.Add(free = template.Copy(parent));
            Show(free, true);
            return free;
        }
    }
}
