using System.Collections.Generic;
using System.Numerics;

namespace Engine.Tests.Drawing;

/// <summary>A game that somebody looks at: <see cref="List"/> holds the last frame's triangles.</summary>
public abstract class DrawingTest : GameTest, IFrameRenderer
{
    protected DrawingTest()
    {
        Host.Watcher = this;
        Camera = new GameObject("camera").AddComponent<Camera>();
    }

    /// <summary>Shows 10 units of height, 5.625 of width.</summary>
    protected Camera Camera { get; }

    protected DrawList List { get; private set; } = new();

    void IFrameRenderer.Draw(DrawList list) => List = list;

    void IFrameRenderer.Capture(Texture into) { }

    /// <summary>
    /// Steps a frame and tells the textures in the order of drawing: "name" plain, "(name)" inside a mask, "+name" and
    /// "-name" for the shape of a mask.
    /// </summary>
    protected string Drawn()
    {
        Step();
        var names = new List<string>();
        foreach (var command in List.Commands)
        {
            var name = command.State.Texture?.Name ?? "-";
            names.Add(command.State.MaskUse switch
            {
                MaskUse.Add => "+" + name,
                MaskUse.Remove => "-" + name,
                MaskUse.Inside => $"({name})",
                _ => name,
            });
        }
        return string.Join(' ', names);
    }

    /// <summary>A square of one unit with its pivot in the middle.</summary>
    protected static Sprite Square(string name, Border border = default)
        => new(name, new Texture(100, 100, name: name), new Rect(0, 0, 100, 100), new Vector2(100), new Vector2(0.5f), border);

    protected static SpriteRenderer Show(string name, Transform? parent = null, int order = 0, int layer = SortingLayer.Default)
    {
        var renderer = new GameObject(name, parent).AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.SortingOrder, renderer.SortingLayerId) = (Square(name), order, layer);
        return renderer;
    }
}
