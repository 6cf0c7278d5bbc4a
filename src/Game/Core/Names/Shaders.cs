/// <summary>The shaders that the game uses, by the names that materials know them by.</summary>
public static class Shaders
{
    public const string SpriteDefault = "Sprites/Default";
    public const string SpriteGrayscale = "Sprites/Grayscale";
    public const string SpriteOutline = "Sprites/Outline";
    public const string SpriteBlur = "Sprites/Blur";
}
