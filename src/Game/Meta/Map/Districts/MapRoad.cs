using System;
using System.Collections.Generic;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;

namespace Nimbril;

/// <summary>Bends one straight piece of road along a layout, again and again.</summary>
public sealed class MapRoad : Component
{
    private readonly Mesh _mesh = new();
    private readonly Material _material = new();
    private readonly List<Vector3> _corners = [];
    private readonly List<Vector2> _uvs = [];
    private readonly List<int> _triangles = [];

    public int SortingOrder { get; set; }

    protected override void OnCreated()
    {
        gameObject.AddComponent<MeshFilter>().Mesh = _mesh;
        var renderer = gameObject.AddComponent<MeshRenderer>();
        (renderer.SharedMaterial, renderer.SortingOrder) = (_material, SortingOrder);
    }

    /// <param name="piece">Runs from left to right.</param>
    public void Show(MapLayout layout, Sprite? piece)
    {
        _corners.Clear();
        _uvs.Clear();
        _triangles.Clear();
        for (var step = 0; piece is not null && step + 1 < layout.Road.Count; step++)
        {
            var (first, part) = (_corners.Count, step % MapLayout.StepsPerPiece);
            AddEdge(layout.Road, step, piece, part);
            AddEdge(layout.Road, step + 1, piece, part + 1);
            _triangles.AddRange((ReadOnlySpan<int>)[first, first + 1, first + 2, first + 2, first + 1, first + 3]);
        }
        _material.Texture = piece?.Texture;
        _mesh.SetVertices(CollectionsMarshal.AsSpan(_corners));
        _mesh.SetUvs(CollectionsMarshal.AsSpan(_uvs));
        _mesh.SetTriangles(CollectionsMarshal.AsSpan(_triangles));
    }

    private void AddEdge(IReadOnlyList<Vector2> road, int step, Sprite piece, int part)
    {
        var heading = step == 0 || step == road.Count - 1 ? Vector2.UnitY : Vector2.Normalize(road[step + 1] - road[step - 1]);
        var left = new Vector2(-heading.Y, heading.X) * piece.Size.Y / 2;
        var uv = piece.Uv;
        var bottom = uv.Position + new Vector2(uv.Size.X * part / MapLayout.StepsPerPiece, 0);
        _corners.Add(new Vector3(road[step] - left, 0));
        _corners.Add(new Vector3(road[step] + left, 0));
        _uvs.Add(bottom);
        _uvs.Add(bottom + new Vector2(0, uv.Size.Y));
    }
}
