using Engine;

namespace Nimbril;

// The colour and texture of a renderer's own material. A renderer without a material counts as white and stays as it is.
public static partial class ExtensionMethods
{
    private static Material? OwnMaterial(Renderer? renderer)
        => renderer.Exists() && renderer.SharedMaterial is not null ? renderer.Material : null;

    public static Color GetColor(this Renderer? renderer) => renderer.OrNull()?.SharedMaterial?.Color ?? Color.White;

    public static void SetColor(this Renderer? renderer, Color color)
    {
        if (OwnMaterial(renderer) is { } material)
            material.Color = color;
    }

    public static Texture? GetTexture(this Renderer? renderer) => renderer.OrNull()?.SharedMaterial?.Texture;

    public static void SetTexture(this Renderer? renderer, Sprite? sprite)
    {
        if (OwnMaterial(renderer) is { } material)
            material.Texture = sprite?.Texture;
    }

    /// <summary>For a mesh that is built of sprites.</summary>
    public static MeshRenderer AddMeshRenderer(this GameObject go)
    {
        var renderer = go.AddComponent<MeshRenderer>();
        renderer.SharedMaterial = Cached.SpritesDefault;
        return renderer;
    }
}
