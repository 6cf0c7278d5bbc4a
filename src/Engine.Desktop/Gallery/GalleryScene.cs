using System;
using System.Linq;

namespace Engine.Desktop;

/// <summary>Shows developers what the game has, each thing alone.</summary>
[Scene(Name)]
internal sealed class GalleryScene : SceneBuilder
{
    public const string Name = "Gallery";

    private static readonly PerGame<string?> _template = new();

    /// <summary>Set it before the scene is loaded, and it begins with this template instead of its lists.</summary>
    public static string? Template
    {
        get => _template.Value;
        set => _template.Value = value;
    }

    /// <summary>The whole path of a template, or of the popup or part whose path ends so.</summary>
    public static string? FindTemplate(TypeCatalog types, string name)
        => types.Templates.FirstOrDefault(path => $"/{path}".EndsWith($"/{name}", StringComparison.Ordinal));

    public override void Build()
    {
        new GameObject("Camera").With<Camera>(camera => camera.Background = new Color(0.45f, 0.78f, 0.93f)).With<DesignCamera>();
        GameObject.CreateRect("Gallery").With<Canvas>().With<GraphicRaycaster>().With<CanvasScaler>()
            .With<AudioSource>().With<GalleryPages>();
    }
}
