/*
 * Turns a draw list into OpenGL calls, for the window or for a texture. A frame first gets its
 * textures uploaded and relocated, then DrawBatcher merges its commands, and each pass draws the
 * merged batches with textures, masks and shaders set per batch. The last list is kept, so that
 * Capture and the screenshots built on it can draw it again at another size. All colours are
 * handled multiplied by alpha, and row 0 is the bottom one until a screenshot turns the picture
 * over.
 */
using System;
using System.IO;
using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>
/// Draws frames with OpenGL 3.3 into the window of the current context, which needs 8 stencil bits for masks.
/// </summary>
public sealed class GlRenderer : IFrameRenderer, IDisposable
{
    private readonly GL _gl;
    private readonly GlShaders _shaders;
    private readonly GlTextures _textures;
    private readonly GlMasks _masks;
    private readonly DrawBatcher _batcher = new();
    private readonly uint _arrays, _vertexBuffer, _indexBuffer;
    private int _vertexCapacity, _indexCapacity;
    /// <summary>
    /// Never below 1, so a window shrunk to nothing still gives a valid viewport and screenshot.
    /// </summary>
    private int _width = 1, _height = 1;
    private DrawList? _last;
    private RenderTarget? _target;

    /// <param name="getProcAddress">Finds the functions of OpenGL by name, as the window's context gives them.</param>
    public GlRenderer(Func<string, nint> getProcAddress)
    {
        _gl = GL.GetApi(getProcAddress);
        _shaders = new GlShaders(_gl);
        _textures = new GlTextures(_gl);
        _masks = new GlMasks(_gl);
        _arrays = _gl.GenVertexArray();
        _vertexBuffer = _gl.GenBuffer();
        _indexBuffer = _gl.GenBuffer();
        // The vertex array remembers the index buffer and the attribute layout set while it is
        // bound, and each attribute takes the vertex buffer bound at that moment. So both buffers
        // are bound before the attributes, and later draws need not repeat the layout.
        _gl.BindVertexArray(_arrays);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexBuffer);
        var size = (uint)Marshal.SizeOf<DrawVertex>();
        Attribute(0, 2, VertexAttribPointerType.Float, isFraction: false, nameof(DrawVertex.Position));
        Attribute(1, 2, VertexAttribPointerType.Float, isFraction: false, nameof(DrawVertex.Uv));
        // Four bytes read as fractions: 255 arrives in the shader as 1.
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, isFraction: true, nameof(DrawVertex.Color));

        void Attribute(uint index, int count, VertexAttribPointerType type, bool isFraction, string field)
        {
            _gl.EnableVertexAttribArray(index);
            _gl.VertexAttribPointer(index, count, type, isFraction, size, Marshal.OffsetOf<DrawVertex>(field));
        }
    }

    /// <summary>The graphics card and its version of OpenGL.</summary>
    public string Driver => $"{_gl.GetStringS(StringName.Renderer)}, OpenGL {_gl.GetStringS(StringName.Version)}";

    /// <summary>
    /// False while drawings still wait for their upload; each Draw may bring some of them in.
    /// </summary>
    public bool IsComplete => _textures.IsComplete;

    /// <summary>Of the last frame.</summary>
    public int DrawCalls => _batcher.Count;

    /// <summary>Size of the window's drawing area in pixels.</summary>
    public void Resize(int width, int height) => (_width, _height) = (Math.Max(1, width), Math.Max(1, height));

    public void Draw(DrawList list)
    {
        _last = list;
        // Must come before batching: it moves drawings onto shared sheets, and only commands with
        // equal state can be merged.
        _textures.BeginFrame(list);
        Draw(list, _width, _height);
        // Or the graphics card might begin only when the picture is due.
        _gl.Flush();
    }

    /// <summary>Waits until all is drawn.</summary>
    public void Finish() => _gl.Finish();

    /// <summary>The window may show the last frame already, and what it held is gone then; so it is drawn once more.</summary>
    public void Capture(Texture into)
    {
        var list = _last ?? new DrawList();
        // A texture can't be drawn from and into at once.
        var held = Shows(list, into) ? _textures.Create(into) : _textures.Bind(into);
        // The target is made at the first capture and then reused.
        _target ??= new RenderTarget(_gl);
        _target.Begin(held, into.Width, into.Height);
        Draw(list, into.Width, into.Height);
        // Only a texture that has pixels in memory gets the picture read back.
        if (into.HasPixels)
        {
            _target.Read(into.Pixels);
            into.Apply();
        }
        _target.End();
        // The old one goes only now, since the list may have been drawn from it. Taking over the
        // version, after Apply, keeps the next Bind from uploading the pixels over the picture.
        if (into.RendererData is GlTexture old && old != held)
            old.Free();
        (into.RendererData, held.Version) = (held, into.Version);
    }

    private static bool Shows(DrawList list, Texture texture)
    {
        foreach (ref readonly var command in list.Commands)
        {
            if (command.State.Texture == texture)
                return true;
        }
        return false;
    }

    /// <summary>Saves the last frame as a PNG file.</summary>
    public void SaveScreenshot(string path)
    {
        using var bitmap = TakeScreenshot();
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var file = new FileStream(path, FileMode.Create, FileAccess.Write);
        png.SaveTo(file);
    }

    /// <summary>The last frame, the top row first.</summary>
    public SKBitmap TakeScreenshot()
    {
        // The capture is read into this array, bottom row first.
        var pixels = new uint[_width * _height];
        var frame = new Texture(_width, _height, pixels) { IsPremultiplied = true };
        // The texture is needed only for this capture, so its id is queued at once instead of
        // waiting for the collector; the next BeginFrame deletes it.
        Capture(frame);
        ((GlTexture)frame.RendererData!).Free();
        var bitmap = new SKBitmap(new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        // Turns the rows over: with a height of 3, row 0 goes to row 2 and row 1 stays.
        for (var row = 0; row < _height; row++)
            pixels.AsSpan(row * _width, _width).CopyTo(rows[((_height - 1 - row) * _width)..]);
        return bitmap;
    }

    private void Draw(DrawList list, int width, int height)
    {
        // Batches point into the batcher's own index list, so it must be arranged before that list
        // is uploaded below.
        _batcher.Arrange(list);
        _gl.BindVertexArray(_arrays);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        _gl.Stream(BufferTargetARB.ArrayBuffer, list.Vertices, ref _vertexCapacity);
        _gl.Stream(BufferTargetARB.ElementArrayBuffer, _batcher.Indices, ref _indexCapacity);
        _gl.Enable(EnableCap.Blend);
        // Colours already hold their alpha, so the source is added whole; multiplying again would
        // darken soft edges.
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        Clear(Color.Black);

        for (var i = 0; i < list.Passes.Length; i++)
            Draw(list.Passes[i], _batcher.GetBatches(i), list.Vertices, width, height);
    }

    private void Draw(in DrawPass pass, ReadOnlySpan<DrawCommand> commands, ReadOnlySpan<DrawVertex> vertices, int width, int height)
    {
        // Edges are rounded, not sizes, so neighbours share theirs: halves of 101 pixels become 0
        // to 50 and 50 to 101, without gap or overlap.
        int left = Pixel(pass.Viewport.XMin, width), bottom = Pixel(pass.Viewport.YMin, height);
        int wide = Pixel(pass.Viewport.XMax, width) - left, tall = Pixel(pass.Viewport.YMax, height) - bottom;
        _gl.Viewport(left, bottom, (uint)wide, (uint)tall);
        if (pass.Clear is { } color)
        {
            // A clear ignores the viewport; without the scissor it would wipe the passes drawn
            // beside this one.
            _gl.Enable(EnableCap.ScissorTest);
            _gl.Scissor(left, bottom, (uint)wide, (uint)tall);
            Clear(color);
            _gl.Disable(EnableCap.ScissorTest);
        }
        _masks.BeginPass();
        _shaders.BeginPass();
        // The matrix row is one world unit along x in clip space, which is 2 wide. A length of 0.2
        // on 1000 pixels makes 100 screen pixels a unit, which is then divided by the design's
        // pixels per unit.
        var designPixel = new Vector2(pass.WorldToClip.M11, pass.WorldToClip.M12).Length() * wide / 2 / Sprite.DefaultPixelsPerUnit;
        foreach (ref readonly var command in commands)
        {
            _textures.Bind(command.State.Texture);
            _masks.Use(command.State);
            _shaders.Use(command.State, pass.WorldToClip, designPixel);
            // Known only after Use has chosen the shader.
            if (_shaders.NeedsBounds)
                DrawQuadByQuad(command, vertices);
            else
                _gl.DrawTriangles(command.FirstIndex, command.IndexCount);
        }
        _masks.EndPass();

        static int Pixel(float fraction, int size) => (int)MathF.Round(fraction * size);
    }

    /// <summary>
    /// Bounds are a uniform and so fixed for a whole call, which is why each quad gets its own.
    /// DrawCalls counts the batch as one all the same.
    /// </summary>
    private void DrawQuadByQuad(in DrawCommand command, ReadOnlySpan<DrawVertex> vertices)
    {
        // Groups of six fit the quads only while every command in the batch holds whole quads.
        const int QuadIndices = 6;
        for (int first = command.FirstIndex, end = first + command.IndexCount; first < end; first += QuadIndices)
        {
            var indices = _batcher.Indices.Slice(first, Math.Min(QuadIndices, end - first));
            // Starts inside out, so that the first corner replaces both; this suits coordinates
            // from 0 to 1.
            var (min, max) = (Vector2.One, Vector2.Zero);
            foreach (var index in indices)
                (min, max) = (Vector2.Min(min, vertices[index].Uv), Vector2.Max(max, vertices[index].Uv));
            _shaders.SetBounds(min, max);
            _gl.DrawTriangles(first, indices.Length);
        }
    }

    private void Clear(Color color)
    {
        // White at half alpha is cleared as 0.5 in all four channels, to match the blending.
        _gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>What it holds on the graphics card goes with the window's context.</summary>
    public void Dispose() => _gl.Dispose();
}
