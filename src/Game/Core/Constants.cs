namespace Nimbril;

public static class Constants
{
    /// <summary>Angles in degrees of a sprite that faces right by itself.</summary>
    public const float RotateRight = 0;
    public const float RotateUp = 90;
    public const float RotateLeft = 180;
    public const float RotateDown = 270;

    /// <summary>A short wait, in seconds.</summary>
    public const float FrameTime = 0.02f;

    public const int LanguageCount = (int)LanguageType.Limit;
}
