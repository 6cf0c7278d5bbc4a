using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Keeps finished effects of one kind for the next use. Call <see cref="Update"/> once a frame.</summary>
/// <param name="parkParent">Where effects are kept that nobody holds any more.</param>
/// <param name="capacity">This many wait at most; more are destroyed.</param>
public sealed class ParticleSystemPool(GameObject? template, Transform? parkParent, int capacity)
{
    /// <summary>Between two looks for finished effects.</summary>
    private const float UpdateDelayTime = 0.1f;

    private readonly List<ParticleSystemPoolItem> _activeItems = [];
    private readonly Stack<ParticleSystemPoolItem> _deactiveItems = new();
    private float _delayTime = UpdateDelayTime;

    /// <summary>Plays the effect there; null when there is no template.</summary>
    public ParticleSystemPoolItem? Create(Transform? parent, Vector3 position)
    {
        var item = TakeIdle(parent, position);
        if (item is null && template.Create(parent, position) is { } created)
            item = new ParticleSystemPoolItem(created);
        if (item is not null)
            _activeItems.Add(item);
        return item;
    }

    private ParticleSystemPoolItem? TakeIdle(Transform? parent, Vector3 position)
    {
        while (_deactiveItems.TryPop(out var item))
        {
            if (!item.GameObject.Exists())
                continue;
            item.GameObject.transform.SetParent(parent);
            item.GameObject.transform.Position = position;
            item.GameObject.SetActive(true);
            item.ParticleSystem.SafePlay();
            item.FromPool = true;
            return item;
        }
        return null;
    }

    /// <summary>No new particles come; the others live to their end before the effect is used again.</summary>
    public void Return(ref ParticleSystemPoolItem? item)
    {
        if (item is not null && item.GameObject.Exists())
        {
            item.GameObject.StopParticleSystem();
            item.GameObject.transform.SetParent(parkParent);
        }
        item = null;
    }

    public void Update()
    {
        if (_delayTime > 0)
        {
            _delayTime -= Clock.DeltaTime;
            return;
        }
        _delayTime = UpdateDelayTime;
        for (var i = _activeItems.Count - 1; i >= 0; i--)
        {
            var item = _activeItems[i];
            var exists = item.GameObject.Exists();
            if (exists && !item.IsOver)
                continue;
            _activeItems.RemoveAt(i);
            if (exists)
                Park(item);
        }
    }

    private void Park(ParticleSystemPoolItem item)
    {
        if (_deactiveItems.Count < capacity)
        {
            item.GameObject.SetActive(false);
            _deactiveItems.Push(item);
        }
        else
        {
            item.GameObject.Destroy();
        }
    }
}
