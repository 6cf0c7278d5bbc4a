using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Sprites that have their true size, pivot and border, but no pixels.</summary>
internal sealed class SvgSizes(AssetFiles assets) : ISpriteSource
{
    public IEnumerable<string> Names
        => assets.List("art").Where(file => file.EndsWith(".svg", StringComparison.Ordinal))
            .Select(file => file["art/".Length..^".svg".Length]);

    public Sprite? Load(string path)
    {
        var file = path.IndexOf(':') is var colour and >= 0 ? path[..colour] : path;
        return assets.Read($"art/{file}.svg") is { } svg ? Create(path, svg) : null;
    }

    public Sprite Create(string name, string svg, bool isFromOutside) => Create(name, Encoding.UTF8.GetBytes(svg));

    private static Sprite Create(string name, byte[] svg)
    {
        var header = SvgHeader.Parse(svg) ?? throw new FormatException("its first tag has no width and height");
        var texture = new Texture((int)header.Size.X, (int)header.Size.Y, name: name);
        return new Sprite(name, texture, new Rect(Vector2.Zero, header.Size), header.Size, header.Pivot, header.Border);
    }
}
