using System.Numerics;
using Engine;

namespace Nimbril;

// What a camera sees of the world.
public static partial class ExtensionMethods
{
    private static Vector2 GetHalfSize(Camera camera) => new(camera.OrthographicSize * camera.Aspect, camera.OrthographicSize);

    public static float GetWidth(this Camera camera) => camera.GetSize().X;

    public static Vector2 GetSize(this Camera camera) => GetHalfSize(camera) * 2;

    public static float GetLeft(this Camera camera) => camera.transform.Position.X - GetHalfSize(camera).X;

    public static float GetRight(this Camera camera) => camera.transform.Position.X + GetHalfSize(camera).X;

    public static float GetTop(this Camera camera) => camera.transform.Position.Y + GetHalfSize(camera).Y;

    public static float GetBottom(this Camera camera) => camera.transform.Position.Y - GetHalfSize(camera).Y;
}
