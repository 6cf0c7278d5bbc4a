using Engine;

namespace Nimbril;

public static partial class Cached
{
    private static readonly PerGame<Material> _spritesDefault = new(static () => new Material(Shaders.SpriteDefault));

    /// <summary>Shared by all meshes; one that is given a colour or a texture takes a copy.</summary>
    public static Material SpritesDefault => _spritesDefault.Value;
}
