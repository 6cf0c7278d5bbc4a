using System.Numerics;
using Engine;

namespace Pellwright;

/// <summary>The quad builder for pictures that fade as a whole or have a colour for each corner.</summary>
public class MeshBehaviour : Nimbril.MeshBehaviour
{
    public float Alpha
    {
        get => Renderer.SharedMaterial?.Color.A ?? 1;
        set => Renderer.Material.Color = Renderer.Material.Color.WithAlpha(value);
    }

    /// <summary>Gives the renderer a plain material of its own.</summary>
    public void Init() => Renderer.SharedMaterial = new Material(Shaders.SpriteDefault);

    public void UpdateMesh(Vector3[] vertices, int[] triangles, Vector2[] uvs, Color[] colors)
    {
        Mesh.Clear();
        UpdateMesh(vertices, triangles, uvs);
        Mesh.SetColors(colors);
    }
}
