namespace Engine;

/// <summary>The drawing area of the window.</summary>
public static class Screen
{
    public static int Width => Game.Current.Host.ScreenSize.Width;

    public static int Height => Game.Current.Host.ScreenSize.Height;

    /// <summary>Wider than high: screens then show their layout for wide windows, see <see cref="UiBuilding.Placed"/>.</summary>
    public static bool IsWide => Width > Height;

    /// <inheritdoc cref="IFrameRenderer.IsComplete"/>
    public static bool IsComplete => Game.Current.Host.Renderer?.IsComplete ?? true;

    /// <summary>Photographs the last drawn frame, scaled to the texture. Without a renderer the texture stays as it was.</summary>
    public static void Capture(Texture into) => Game.Current.Host.Renderer?.Capture(into);
}
