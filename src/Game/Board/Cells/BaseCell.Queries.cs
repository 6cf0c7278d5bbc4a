using System;
using System.Collections.Generic;

namespace Nimbril;

/// <content>What moves, matches, hints and damage ask of a place.</content>
public abstract partial class BaseCell
{
    public bool HasObject => _object is not null;

    public bool HasBlock => _object is Block;

    public bool HasDeployer => _objectBelow is Deployer;

    public Deployer? GetDeployer() => _objectBelow as Deployer;

    /// <summary>None while something stands on the deployer: then nothing can be deployed here.</summary>
    public Direction GetDeployDirection() => _object is null && _objectBelow is Deployer deployer ? deployer.Direction : Direction.None;

    /// <summary>Something here hides what stands below it.</summary>
    public bool HasCover => GetCover() is not null;

    private Entity? GetCover()
    {
        for (var i = 0; i < _objectAboves?.Count; i++)
        {
            if (_objectAboves[i] is { Coverable: true } cover)
                return cover;
        }
        return null;
    }

    /// <summary>The colour that shows: that of the lowest cover, even when it has none, else that of the object.</summary>
    public EntityColor Color => (GetCover() ?? _object)?.Color ?? EntityColor.None;

    public EntityColor TargetColor => !HasCover && _object is { Target: true } ? _object.Color : EntityColor.None;

    public bool HasEntity(EntityType type) => GetEntity(type) is not null;

    /// <summary>The lowest of that kind.</summary>
    public Entity? GetEntity(EntityType type)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity && entity.Type == type)
                return entity;
        }
        return null;
    }

    /// <summary>The highest that passes.</summary>
    public Entity? GetEntity(Func<Entity, bool> accept)
    {
        for (var i = LayerCount - 1; i >= 0; i--)
        {
            if (GetLayer(i) is { } entity && accept(entity))
                return entity;
        }
        return null;
    }

    public Entity? GetEntityAbove(EntityType type)
    {
        for (var i = 0; i < _objectAboves?.Count; i++)
        {
            if (_objectAboves[i] is { } entity && entity.Type == type)
                return entity;
        }
        return null;
    }

    public bool HasEntityAbove(EntityType type) => GetEntityAbove(type) is not null;

    public Entity? GetFog() => GetEntityAbove(EntityType.Fog);

    /// <summary>The component of the highest entity that carries one.</summary>
    public T? GetComponent<T>() where T : class
    {
        for (var i = LayerCount - 1; i >= 0; i--)
        {
            if (GetLayer(i) is { } entity && entity.GetComponent<T>() is { } component)
                return component;
        }
        return null;
    }

    /// <summary>Whether nothing here refuses a vehicle of that kind that drives in this direction.</summary>
    public bool EnableToEnter(EntityType type, Direction direction)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity && !entity.EnableToEnter(type, direction))
                return false;
        }
        return true;
    }

    public bool EnableToHint(Direction direction)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity && !entity.EnableToHint(direction))
                return false;
        }
        return true;
    }

    public bool EnableToAdd(EntityType type)
    {
        for (var i = 0; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity && !entity.EnableToAdd(type))
                return false;
        }
        return true;
    }

    public bool HasBonusScore
    {
        get
        {
            for (var i = 0; i < LayerCount; i++)
            {
                if (GetLayer(i) is { } entity && entity.HasBonusScore())
                    return true;
            }
            return false;
        }
    }

    public void GetObjectAndObjectAboves(List<Entity> list)
    {
        list.Clear();
        for (var i = (int)EntityLayer.Object; i < LayerCount; i++)
        {
            if (GetLayer(i) is { } entity)
                list.Add(entity);
        }
    }

    public void HighlightJump()
    {
        BrowseObjectAboves(static entity => entity.OnHighlightJump());
        _object?.OnHighlightJump();
    }
}
