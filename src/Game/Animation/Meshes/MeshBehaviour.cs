using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>
/// Draws a picture that is put together of quads. Tell it how many there will be (<see cref="Construct(int)"/>), add them,
/// and show them with <see cref="UpdateMesh()"/>. A rectangle is always given as left, top, right, bottom, in local units.
/// </summary>
public partial class MeshBehaviour : Component
{
    private Vector3[] _vertices = [];
    private int[] _triangles = [];
    private Vector2[] _uvs = [];
    private int _index4;
    private int _index6;
    private Renderer? _renderer;
    private Mesh? _mesh;

    /// <summary>Made with the first use when the object has none.</summary>
    public Renderer Renderer => _renderer = _renderer.OrNull() ?? GetComponent<Renderer>() ?? gameObject.AddMeshRenderer();

    public Mesh Mesh => _mesh ??= CreateMesh();

    private Mesh CreateMesh()
    {
        _ = Renderer;
        return gameObject.GetOrAddComponent<MeshFilter>().Mesh ??= new Mesh(GetType().Name);
    }

    public Color Color
    {
        get => Renderer.GetColor();
        set => Renderer.SetColor(value);
    }

    public int SortingLayerIndex
    {
        get => Renderer.GetSortingLayerIndex();
        set => Renderer.SetSortingLayerIndex(value);
    }

    public int SortingLayerID
    {
        get => Renderer.SortingLayerId;
        set => Renderer.SortingLayerId = value;
    }

    public int SortingOrder
    {
        get => Renderer.SortingOrder;
        set => Renderer.SortingOrder = value;
    }

    public int QuadCount => _index4 / 4;

    /// <summary>False for a picture that is built anew in every frame: it keeps its room and fills it again.</summary>
    protected virtual bool FreeQuads => true;

    /// <summary>Makes room. No quads leave nothing to see.</summary>
    public void Construct(int quadCount)
    {
        if (quadCount < 1)
        {
            ClearMesh();
            return;
        }
        (_vertices, _triangles, _uvs) = (new Vector3[quadCount * 4], new int[quadCount * 6], new Vector2[quadCount * 4]);
        ResetIndices();
    }

    public void Construct(List<Quad> quads)
    {
        Construct(quads.Count);
        foreach (var quad in quads)
            AddQuad(quad);
    }

    /// <summary>The next quad takes the place of the first.</summary>
    public void ResetIndices() => (_index4, _index6) = (0, 0);

    public void ClearMesh() => _mesh?.Clear();

    public void UpdateMesh()
    {
        Mesh.Clear();
        UpdateMesh(_vertices, _triangles, _uvs);
        if (FreeQuads)
            (_vertices, _triangles, _uvs) = ([], [], []);
    }

    public void UpdateMesh(Vector3[] vertices, int[] triangles, Vector2[] uvs)
    {
        Mesh.SetVertices(vertices);
        Mesh.SetTriangles(triangles);
        Mesh.SetUvs(uvs);
    }

    public bool HasTexture() => Renderer.GetTexture() is not null;

    public void SetTexture(Sprite? sprite) => Renderer.SetTexture(sprite);
}
