using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>How a renderer's pixels are made: a named shader with a colour, a texture and numbers.</summary>
public sealed class Material(string shader = Material.DefaultShader)
{
    public const string DefaultShader = "Sprites/Default";

    private readonly Dictionary<string, float> _numbers = [];

    /// <summary>A name that the renderer knows; an unknown one draws like the default.</summary>
    public string Shader { get; set; } = shader;

    public Color Color { get; set; } = Color.White;

    public Texture? Texture { get; set; }

    /// <summary>What lines and meshes do to their texture coordinates: multiply, then add.</summary>
    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Vector2 TextureOffset { get; set; }

    /// <summary>Nothing but a colour and a texture, so that renderers with different ones can be drawn together.</summary>
    internal bool IsPlain => _numbers.Count == 0 && Shader == DefaultShader;

    public float GetNumber(string name, float otherwise = 0) => _numbers.GetValueOrDefault(name, otherwise);

    public void SetNumber(string name, float value) => _numbers[name] = value;

    /// <summary>Its own copy, as a renderer takes it before changing what others share.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader)
        {
            Color = Color,
            Texture = Texture,
            TextureScale = TextureScale,
            TextureOffset = TextureOffset,
        };
        foreach (var (name, value) in _numbers)
            copy._numbers[name] = value;
        return copy;
    }
}
