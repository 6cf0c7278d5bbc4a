using System.Numerics;
using Engine;

namespace Nimbril;

// What a camera sees of the world.
public static partial class ExtensionMethods
{
    private static Vector2 GetHalfSize(Camera camera) => new(camera.OrthographicSize * camera.Aspect, camera.OrthographicSize);

    public static float GetWidth(this Camera camera) => camera.GetSize().X;

    public static Vector2 GetSize(this Camera camera) => GetHalfSize(camera) * 2;

    public static void GetSize(this Camera camera, out float width, out float height)
        => (width, height) = (camera.GetSize().X, camera.GetSize().Y);

    public static float GetLeft(this Camera camera) => camera.transform.Position.X - GetHalfSize(camera).X;

    public static float GetRight(this Camera camera) => camera.transform.Position.X + GetHalfSize(camera).X;

    public static float GetTop(this Camera camera) => camera.transform.Position.Y + GetHalfSize(camera).Y;

    public static float GetBottom(this Camera camera) => camera.transform.Position.Y - GetHalfSize(camera).Y;

    public static void GetBounds(this Camera camera, out float left, out float top, out float right, out float bottom)
        => (left, top, right, bottom) = (camera.GetLeft(), camera.GetTop(), camera.GetRight(), camera.GetBottom());

    public static void GetAABB(this Camera camera, out float left, out float top, out float right, out float bottom)
        => camera.GetBounds(out left, out top, out right, out bottom);
}
