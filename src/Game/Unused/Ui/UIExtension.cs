using System.Numerics;
using Engine;

/// <summary>Edges of parts of the interface, in the world.</summary>
public static class UIExtension
{
    public static float maxY(this RectTransform rect) => rect.ToWorld(new Vector3(0, rect.Rect.YMax, 0)).Y;

    public static float minY(this RectTransform rect) => rect.ToWorld(new Vector3(0, rect.Rect.YMin, 0)).Y;
}
