using System;
using Engine;

namespace Pellwright;

public interface IPoolData
{
    IPool? GetInstance(Transform? parent, bool spaw);
}

/// <summary>Everyone gets the same copy, made for the first.</summary>
/// <param name="poolObject">Gives the template.</param>
public sealed class PoolData(Func<GameObject?> poolObject) : IPoolData
{
    private IPool? _instanceObject;

    public IPool? GetInstance(Transform? parent, bool spaw)
    {
        if (_instanceObject.Exists() && !PanelHelper.IsTestPopup)
        {
            if (parent.Exists() && !IsBelow(_instanceObject.transform, parent))
                _instanceObject.transform.SetParent(parent);
            return _instanceObject;
        }
        return spaw ? _instanceObject = poolObject()?.Copy(parent).GetComponent<IPool>() : null;
    }

    private static bool IsBelow(Transform transform, Transform parent)
    {
        for (var at = transform.Parent; at is not null; at = at.Parent)
        {
            if (ReferenceEquals(at, parent))
                return true;
        }
        return false;
    }
}

/// <summary>Everyone gets a copy of their own.</summary>
/// <param name="poolObject">Gives the template.</param>
public sealed class PoolDataMultiple(Func<GameObject?> poolObject) : IPoolData
{
    public IPool? GetInstance(Transform? parent, bool spaw) => poolObject()?.Copy(parent).GetComponent<IPool>();
}
