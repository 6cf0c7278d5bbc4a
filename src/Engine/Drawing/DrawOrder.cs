using System.Collections.Generic;

namespace Engine;

/// <summary>Keeps the working renderers of the running game sorted.</summary>
internal static class DrawOrder
{
    private static readonly PerGame<List<Renderer>> renderers = new(() => []);

    public static void Add(Renderer renderer) => renderers.Value.Add(renderer);

    public static void Remove(Renderer renderer) => renderers.Value.Remove(renderer);

    public static void Changed() { }

    /// <summary>Collects what every camera sees and hands it to the renderer.</summary>
    public static void Draw(IFrameRenderer? renderer) { }
}
