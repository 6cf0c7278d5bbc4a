using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Pellwright;

/// <summary>
/// Lends objects to those places of a long view that can be seen. T is what an object must have on it to serve a place.
/// </summary>
public interface IGameObjectCacher
{
    /// <summary>What can be seen, in heights of the world.</summary>
    void SetLimit(float minPosition, float maxPosition);

    /// <summary>After the view has moved.</summary>
    void OnUpdate();

    /// <param name="topOffset">How far above the view a place is served already.</param>
    /// <param name="bottomOffset">How far below the view a place is served still.</param>
    void AddPositions<T>(ICacheSender cacheSender, IReadOnlyList<Vector3> localPositions, float topOffset, float bottomOffset)
        where T : class;

    void AddPosition<T>(ICacheSender cacheSender, Vector3 localPosition, float topOffset, float bottomOffset) where T : class;

    void RemovePositions(int id);

    void RemovePositions(int id, IReadOnlyList<Vector3> localPositions);

    void RemovePosition(int id, Vector3 localPosition);

    /// <summary>Null while the place can't be seen.</summary>
    GameObject? GetGameObject(int id, Vector3 localPosition);
}

/// <summary>The owner of places in such a view.</summary>
public interface ICacheSender
{
    /// <summary>Every component has one.</summary>
    int Id { get; }

    Vector2 ToWorldPosition(Vector2 localPosition);

    /// <summary>Puts the object there and fills it in.</summary>
    void SetGameObject(GameObject gameObjectCache, Vector2 localPosition);
}
