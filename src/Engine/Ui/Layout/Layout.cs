namespace Engine;

/// <summary>Layout runs by itself before drawing; who needs the numbers sooner asks here.</summary>
public static class Layout
{
    /// <summary>Lays out the rectangle and everything below it now.</summary>
    public static void Rebuild(RectTransform rect) => LayoutQueue.Rebuild(rect);
}
