using System;
using System.Linq;
using System.Numerics;
using Engine;

namespace Nimbril;

public interface ISagaCloudElement
{
    ISetSortingOrders SortingOrders { get; }

    /// <summary>Its clouds swap places, so that no two rows look alike.</summary>
    void RandomCloudPosition();
}

/// <summary>A row of clouds across the widest window, drifting a little.</summary>
public sealed class SagaCloudElement : Component, ISagaCloudElement
{
    private const int Count = 15;
    private const float Pitch = 3.1f;

    private Transform[] _clouds = [];
    private Vector3[] _places = [];

    public ISetSortingOrders SortingOrders => GetComponent<ISetSortingOrders>()!;

    /// <summary>From 0 to 1: the clouds make way to both sides, and fade.</summary>
    public float Parting { get; set; }

    public void Build()
    {
        _places = [.. Enumerable.Range(0, Count).Select(static i => new Vector3((i - Count / 2) * Pitch, (i % 3 - 1) * 0.22f, 0))];
        var clouds = Enumerable.Range(0, Count)
            .Select(i => gameObject.Child("Cloud").Drawn($"map/cloud-{i % 2 + 1}").Scaled(1 + i % 4 * 0.07f)).ToArray();
        _clouds = Array.ConvertAll(clouds, static cloud => cloud.transform);
        gameObject.Ordered(clouds);
    }

    public void RandomCloudPosition()
    {
        for (var i = 0; i + 1 < _places.Length; i++)
        {
            var other = Chance.Effects.Range(i, _places.Length);
            (_places[i], _places[other]) = (_places[other], _places[i]);
        }
        OnFrame();
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _clouds.Length; i++)
        {
            var side = _places[i].X + transform.LocalPosition.X < 0 ? -1 : 1;
            var drift = 0.16f * MathF.Sin(Clock.Time * 0.45f + i * 1.7f) + side * Parting * Parting * 7;
            _clouds[i].LocalPosition = _places[i] + new Vector3(drift, 0, 0);
            if (Parting > 0)
                _clouds[i].GetComponent<SpriteRenderer>()!.Color = Color.White.WithAlpha(Math.Min(1, 2.5f * (1 - Parting)));
        }
    }
}

[Template(Path)]
internal sealed class SagaCloudElementTemplate : Template
{
    public const string Path = "Map/Clouds";

    public override void Build(GameObject root) => root.AddComponent<SagaCloudElement>().Build();
}
