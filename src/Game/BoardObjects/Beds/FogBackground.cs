using Engine;

namespace Nimbril;

/// <summary>Keeps the road out of sight under an area of fog.</summary>
public sealed class FogBackground : BedMesh
{
    public static readonly Color BackgroundColor = Color.Parse("#5a78b4");

    public void SetAlpha(float alpha)
    {
        foreach (var mesh in GetComponentsInChildren<MeshBehaviour>())
            mesh.Color = mesh.Color.WithAlpha(alpha);
    }
}

[Template("Entities/FogBackground")]
internal sealed class FogBackgroundTemplate() : BedTemplate<FogBackground>("board/fog-bank", FogBackground.BackgroundColor, order: -3);
