using System.Numerics;

namespace Engine;

/// <summary>Draws the mesh of its object's <see cref="MeshFilter"/> with the texture and colour of its material.</summary>
public sealed class MeshRenderer : Renderer
{
    private MeshFilter? _filter;

    private Mesh? Mesh => (_filter = _filter.OrNull() ?? GetComponent<MeshFilter>())?.Mesh;

    protected internal override Rect Bounds => Mesh is { } mesh ? mesh.Bounds.Transform(transform.LocalToWorld) : default;

    protected internal override void Draw(DrawList list, in DrawState state)
    {
        if (Mesh is not { } mesh || mesh.Triangles.IsEmpty)
            return;
        var material = SharedMaterial;
        var to = list.AddMesh(state with { Texture = material?.Texture }, mesh.VertexCount, mesh.Triangles);
        DrawVertex.Place(mesh.Vertices, to, transform.LocalToWorld);
        if (material is null)
            return;
        var tint = material.Color;
        var packed = tint.Packed;
        if (tint != Color.White)
        {
            foreach (ref var vertex in to)
                vertex.Color = mesh.HasColors ? (Color.Unpack(vertex.Color) * tint).Packed : packed;
        }
        if (material.TextureScale != Vector2.One || material.TextureOffset != Vector2.Zero)
        {
            foreach (ref var vertex in to)
                vertex.Uv = vertex.Uv * material.TextureScale + material.TextureOffset;
        }
    }
}
