using System;

namespace Nimbril;

/// <content>Walks over what stands here. Those with a function stop when it answers true.</content>
public abstract partial class BaseCell
{
    /// <summary>The layers that can hold something now.</summary>
    private protected int LayerCount => (int)EntityLayer.ObjectAbove + (_objectAboves?.Count ?? 0);

    private protected Entity? GetLayer(int layer) => (EntityLayer)layer switch
    {
        EntityLayer.Ground => _ground,
        EntityLayer.GroundAbove => _groundAbove,
        EntityLayer.ObjectBelow => _objectBelow,
        EntityLayer.Object => _object,
        _ => _objectAboves![layer - (int)EntityLayer.ObjectAbove],
    };

    private Entity? GetHolder(EntityLayer layer) => layer >= EntityLayer.Ground && (int)layer < LayerCount ? GetLayer((int)layer) : null;

    public void BrowseEntities(Func<Entity, bool> func)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity && func(entity))
                return;
        }
    }

    public void BrowseEntities(Callback<Entity> callback)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity)
                callback(entity);
        }
    }

    public void BrowseEntitiesTopDown(Func<Entity, bool> func)
    {
        for (var i = LayerCount - 1; i >= 0; i--)
        {
            if (GetLayer(i) is { } entity && func(entity))
                return;
        }
    }

    public void BrowseEntitiesTopDown(Callback<Entity> callback)
    {
        for (var i = LayerCount - 1; i >= 0; i--)
        {
            if (GetLayer(i) is { } entity)
                callback(entity);
        }
    }

    public void BrowseObjectAboves(Func<Entity, bool> func)
    {
        for (var i = 0; i < _objectAboves?.Count; i++)
        {
            if (_objectAboves[i] is { } entity && func(entity))
                return;
        }
    }

    public void BrowseObjectAboves(Callback<Entity> callback)
    {
        for (var i = 0; i < _objectAboves?.Count; i++)
        {
            if (_objectAboves[i] is { } entity)
                callback(entity);
        }
    }

    public void BrowseObjectAboves(Callback<int, Entity> callback)
    {
        for (var i = 0; i < _objectAboves?.Count; i++)
        {
            if (_objectAboves[i] is { } entity)
                callback(i, entity);
        }
    }
}
