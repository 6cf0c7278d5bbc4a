using System;
using Engine;

/// <summary>What the shape of the window means for the interface.</summary>
public static class DetectResolution
{
    private const float DesignAspect = 0.5625f;

    private static readonly float[] _tabletAspects = [2f / 3, 1.5f, 0.75f, 4f / 3];

    /// <summary>
    /// How much something that is laid out for the window's width must shrink to fit its height. A canvas with a
    /// <see cref="CanvasScaler"/> and the world under a <see cref="DesignCamera"/> have shrunk by this already.
    /// </summary>
    public static float UIScaleFactor => Math.Min(1, DesignAspect / Aspect);

    public static bool IsTablet => Array.Exists(_tabletAspects, static aspect => Math.Abs(aspect - Aspect) <= 0.005f);

    private static float Aspect => (float)Screen.Width / Math.Max(1, Screen.Height);
}
