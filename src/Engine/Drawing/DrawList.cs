using System;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
public struct DrawVertex(Vector2 position, Vector2 uv, uint color)
{
    /// <summary>In the world.</summary>
    public Vector2 Position = position;

    public Vector2 Uv = uv;

    /// <summary>See <see cref="Color.Packed"/>.</summary>
    public uint Color = color;

    /// <summary>Copies vertices and moves the copies from their own space to the world.</summary>
    public static void Place(ReadOnlySpan<DrawVertex> from, Span<DrawVertex> to, in Matrix3x2 localToWorld)
    {
        from.CopyTo(to);
        foreach (ref var vertex in to)
            vertex.Position = Vector2.Transform(vertex.Position, localToWorld);
    }
}

/// <summary>How triangles meet the mask of their pass.</summary>
public enum MaskUse : byte
{
    None,

    /// <summary>Draws nothing, but adds the shape (where its alpha is above a half) to the mask.</summary>
    Add,

    /// <summary>Takes the shape out again.</summary>
    Remove,

    /// <summary>Shows only where the mask is.</summary>
    Inside,
}

/// <summary>Everything but the vertices; triangles of equal state are drawn in one go.</summary>
/// <param name="Texture">What the uvs mean; null for plain colour.</param>
/// <param name="Material">
/// Gives its shader and numbers alone: its colour is in the vertices already, and its texture in <paramref name="Texture"/>.
/// </param>
/// <param name="Mask">
/// One of eight, 0 to 7, each with a bit of the stencil of its own, all empty when a pass begins. Sprite masks use 0.
/// </param>
public record struct DrawState(Texture? Texture, Material? Material = null, MaskUse MaskUse = MaskUse.None, byte Mask = 0)
{
    public readonly bool Equals(DrawState other)
        => ReferenceEquals(Texture, other.Texture) && ReferenceEquals(Material, other.Material)
            && MaskUse == other.MaskUse && Mask == other.Mask;

    public override readonly int GetHashCode() => HashCode.Combine(Texture, Material, MaskUse, Mask);
}

/// <summary>A stretch of the indices with one state.</summary>
public struct DrawCommand
{
    public DrawState State;
    public int FirstVertex;
    public int FirstIndex;
    public int IndexCount;
}

/// <summary>What one camera sees: commands from <see cref="FirstCommand"/> on, up to the next pass.</summary>
public struct DrawPass
{
    /// <summary>From the world to -1..1, y up.</summary>
    public Matrix3x2 WorldToClip;

    /// <summary>The part of the window, as fractions.</summary>
    public Rect Viewport;

    /// <summary>Null leaves what earlier passes drew.</summary>
    public Color? Clear;

    public int FirstCommand;
}

/// <summary>
/// The triangles of one frame, in the order of drawing. Whoever draws adds to it; the renderer of the host carries it
/// out. Its arrays grow to the largest frame and are then reused.
/// </summary>
public sealed class DrawList
{
    private DrawVertex[] _vertices = new DrawVertex[4096];
    private int[] _indices = new int[6144];
    private DrawCommand[] _commands = new DrawCommand[64];
    private DrawPass[] _passes = new DrawPass[4];
    private int _vertexCount, _indexCount, _commandCount, _passCount;

    public ReadOnlySpan<DrawVertex> Vertices => _vertices.AsSpan(0, _vertexCount);

    public ReadOnlySpan<int> Indices => _indices.AsSpan(0, _indexCount);

    public ReadOnlySpan<DrawCommand> Commands => _commands.AsSpan(0, _commandCount);

    public ReadOnlySpan<DrawPass> Passes => _passes.AsSpan(0, _passCount);

    /// <summary>The last pass hides all others, so their art may still be missing.</summary>
    public bool IsBehindCurtain { get; set; }

    public void Clear() => _vertexCount = _indexCount = _commandCount = _passCount = 0;

    public void BeginPass(in Matrix3x2 worldToClip, Rect viewport, Color? clear)
    {
        Grow(ref _passes, _passCount + 1);
        _passes[_passCount++] = new DrawPass
        {
            WorldToClip = worldToClip,
            Viewport = viewport,
            Clear = clear,
            FirstCommand = _commandCount
        };
    }

    /// <summary>Room for four corners: left bottom, left top, right bottom, right top. Fill all of them.</summary>
    public Span<DrawVertex> AddQuad(in DrawState state)
    {
        Continue(state, 6);
        Grow(ref _vertices, _vertexCount + 4);
        var first = _vertexCount;
        var at = _indices.AsSpan(_indexCount, 6);
        (at[0], at[1], at[2], at[3], at[4], at[5]) = (first, first + 1, first + 2, first + 2, first + 1, first + 3);
        _indexCount += 6;
        _vertexCount += 4;
        return _vertices.AsSpan(first, 4);
    }

    /// <summary>Room for several of them, four corners each.</summary>
    public Span<DrawVertex> AddQuads(in DrawState state, int count)
    {
        Continue(state, count * 6);
        Grow(ref _vertices, _vertexCount + count * 4);
        var first = _vertexCount;
        var at = _indices.AsSpan(_indexCount, count * 6);
        for (; at.Length > 0; at = at[6..], _vertexCount += 4)
            (at[0], at[1], at[2], at[3], at[4], at[5]) = (_vertexCount, _vertexCount + 1, _vertexCount + 2,
                _vertexCount + 2, _vertexCount + 1, _vertexCount + 3);
        _indexCount += count * 6;
        return _vertices.AsSpan(first, count * 4);
    }

    /// <summary>Room for a mesh's vertices; the indices count from its first one.</summary>
    public Span<DrawVertex> AddMesh(in DrawState state, int count, ReadOnlySpan<int> triangles)
    {
        Continue(state, triangles.Length);
        Grow(ref _vertices, _vertexCount + count);
        var first = _vertexCount;
        for (var i = 0; i < triangles.Length; i++)
            _indices[_indexCount + i] = first + triangles[i];
        _indexCount += triangles.Length;
        _vertexCount += count;
        return _vertices.AsSpan(first, count);
    }

    /// <summary>
    /// For a renderer that keeps textures as parts of larger ones. Commands that become alike by it stay apart: each covers little, so
    /// the renderer can still order them.
    /// </summary>
    /// <param name="find">The larger texture and the part of it, as fractions; null for a texture that stands alone.</param>
    public void Relocate(Func<Texture, (Texture Texture, Rect Area)?> find)
    {
        for (var i = 0; i < _commandCount; i++)
        {
            ref var command = ref _commands[i];
            if (command.State.Texture is not { } texture || find(texture) is not var (larger, area))
                continue;
            command.State.Texture = larger;
            var end = i + 1 < _commandCount ? _commands[i + 1].FirstVertex : _vertexCount;
            foreach (ref var vertex in _vertices.AsSpan(command.FirstVertex..end))
                vertex.Uv = area.Position + vertex.Uv * area.Size;
        }
    }

    private void Continue(in DrawState state, int more)
    {
        Grow(ref _indices, _indexCount + more);
        var isNew = _commandCount == 0 || _passes[_passCount - 1].FirstCommand == _commandCount
            || _commands[_commandCount - 1].State != state;
        if (isNew)
        {
            Grow(ref _commands, _commandCount + 1);
            _commands[_commandCount++] = new DrawCommand { State = state, FirstVertex = _vertexCount, FirstIndex = _indexCount };
        }
        _commands[_commandCount - 1].IndexCount += more;
    }

    private static void Grow<T>(ref T[] array, int needed)
    {
        if (needed > array.Length)
            Array.Resize(ref array, Math.Max(needed, array.Length * 2));
    }
}
