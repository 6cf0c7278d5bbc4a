using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Pellwright;

namespace Nimbril;

public interface ISagaClounds : ICacheSender
{
    /// <summary>Of the rows of clouds.</summary>
    List<Vector3> Positions { get; }

    Vector3 GatePosition { get; }

    /// <param name="orderChanged">Called after each row, with the next free order.</param>
    void SetOrder(int order, Callback<int>? orderChanged);
}

/// <summary>
/// The clouds over a zone that is still closed. They begin a little way in, so that the gate and a glimpse of the district
/// show, and reach as far into the next zone.
/// </summary>
public sealed class SagaClouds : StorePositions, ISagaClounds
{
    private const int Rows = 8;
    private const float Bottom = 4 - MapLayout.ZoneHeight / 2;

    private Callback<int>? _onOrderChanged;
    private int _order = 2;

    public Vector3 GatePosition => GatePlace;

    internal static Vector3 GatePlace => new(0, 1.4f - MapLayout.ZoneHeight / 2, 0);

    internal static IEnumerable<Vector3> RowPlaces
        => Enumerable.Range(0, Rows)
            .Select(static row => new Vector3(row % 2 * 1.6f - 0.8f, Bottom + row * MapLayout.ZoneHeight / Rows, 0));

    /// <summary>What shimmers between the clouds.</summary>
    internal static GameObject AddHaze(GameObject parent)
        => parent.Child("Haze").Filled(Color.Parse("#d9e4fb").WithAlpha(0.82f), ZoneScenery.Width, MapLayout.ZoneHeight, order: 1)
            .At(0, Bottom + MapLayout.ZoneHeight / 2);

    public void Build()
    {
        Positions.AddRange(RowPlaces);
        AddHaze(gameObject);
    }

    public void SetOrder(int order, Callback<int>? orderChanged) => (_order, _onOrderChanged) = (order, orderChanged);

    public Vector2 ToWorldPosition(Vector2 localPosition) => Vector2.Transform(localPosition, transform.LocalToWorld);

    public void SetGameObject(GameObject gameObjectCache, Vector2 localPosition)
    {
        if (!Positions.Contains(new Vector3(localPosition, 0)))
            return;
        var row = gameObjectCache.GetComponent<ISagaCloudElement>()!;
        row.RandomCloudPosition();
        if (row.SortingOrders.SetSortingOrder(_order) is var next && next > _order)
            _onOrderChanged?.Invoke(next);
        gameObjectCache.transform.Position = new Vector3(ToWorldPosition(localPosition), 0);
    }
}
