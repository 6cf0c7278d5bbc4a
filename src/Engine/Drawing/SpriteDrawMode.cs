namespace Engine;

public enum SpriteDrawMode
{
    /// <summary>The whole picture, stretched.</summary>
    Simple,

    /// <summary>The border keeps its width, the middle is stretched.</summary>
    Sliced,

    /// <summary>The border keeps its width, the middle is repeated; the last piece is cut.</summary>
    Tiled,
}
