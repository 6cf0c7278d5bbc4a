using System;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The calls of OpenGL that take an offset or nothing in place of a pointer.</summary>
internal static unsafe class GlBuffers
{
    /// <summary>Fills the bound buffer with new content without waiting for frames that still draw from the old one.</summary>
    public static void Stream<T>(this GL gl, BufferTargetARB target, ReadOnlySpan<T> content, ref int capacity) where T : unmanaged
    {
        var size = content.Length * sizeof(T);
        while (capacity < size)
            capacity = Math.Max(64 * 1024, capacity * 2);
        gl.BufferData(target, (nuint)capacity, null, BufferUsageARB.StreamDraw);
        gl.BufferSubData(target, 0, content);
    }

    public static void DrawTriangles(this GL gl, int firstIndex, int count)
        => gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstIndex * sizeof(int)));

    /// <summary>Room for pixels that come later.</summary>
    public static void ReserveTexture(this GL gl, int width, int height, int level = 0)
        => gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height,
            0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
}
