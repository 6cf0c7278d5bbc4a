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
    private int _width = 1, _height = 1;
    private DrawList? _last;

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
        _gl.BindVertexArray(_arrays);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indexBuffer);
        var size = (uint)Marshal.SizeOf<DrawVertex>();
        Attribute(0, 2, VertexAttribPointerType.Float, isFraction: false, nameof(DrawVertex.Position));
        Attribute(1, 2, VertexAttribPointerType.Float, isFraction: false, nameof(DrawVertex.Uv));
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, isFraction: true, nameof(DrawVertex.Color));

        void Attribute(uint index, int count, VertexAttribPointerType type, bool isFraction, string field)
        {
            _gl.EnableVertexAttribArray(index);
            _gl.VertexAttribPointer(index, count, type, isFraction, size, Marshal.OffsetOf<DrawVertex>(field));
        }
    }

    /// <summary>The largest width and height of a texture here.</summary>
    public int MaxTextureSize => _gl.GetInteger(GetPName.MaxTextureSize);

    /// <summary>Of the last frame.</summary>
    public int DrawCalls => _batcher.Count;

    /// <summary>Size of the window's drawing area in pixels.</summary>
    public void Resize(int width, int height) => (_width, _height) = (Math.Max(1, width), Math.Max(1, height));

    public void Draw(DrawList list)
    {
        _last = list;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        Draw(list, _width, _height);
    }

    /// <summary>Draws the last frame again, in the size of the texture.</summary>
    public void Capture(Texture into)
    {
        using var target = DrawLast(into.Width, into.Height);
        var held = _textures.Bind(into);
        _gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, (uint)into.Width, (uint)into.Height);
        if (into.HasPixels)
        {
            target.Read(into.Pixels);
            into.Apply();
            held.Version = into.Version;
        }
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
        using var target = DrawLast(_width, _height);
        var pixels = new uint[_width * _height];
        target.Read(pixels);
        var bitmap = new SKBitmap(new SKImageInfo(_width, _height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var rows = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var row = 0; row < _height; row++)
            pixels.AsSpan(row * _width, _width).CopyTo(rows[((_height - 1 - row) * _width)..]);
        return bitmap;
    }

    /// <summary>The window may show the frame already, and what it held is gone then; so it is drawn once more.</summary>
    private RenderTarget DrawLast(int width, int height)
    {
        var target = new RenderTarget(_gl, width, height);
        Draw(_last ?? new DrawList(), width, height);
        return target;
    }

    private void Draw(DrawList list, int width, int height)
    {
        _textures.BeginFrame();
        // A change to a texture in the middle of a frame would wait for all that is drawn up to there.
        foreach (ref readonly var command in list.Commands)
            _textures.Update(command.State.Texture);
        _batcher.Arrange(list);
        _gl.BindVertexArray(_arrays);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertexBuffer);
        _gl.Stream(BufferTargetARB.ArrayBuffer, list.Vertices, ref _vertexCapacity);
        _gl.Stream(BufferTargetARB.ElementArrayBuffer, _batcher.Indices, ref _indexCapacity);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        Clear(Color.Black);

        for (var i = 0; i < list.Passes.Length; i++)
            Draw(list.Passes[i], _batcher.GetBatches(i), width, height);
    }

    private void Draw(in DrawPass pass, ReadOnlySpan<DrawCommand> commands, int width, int height)
    {
        int left = Pixel(pass.Viewport.XMin, width), bottom = Pixel(pass.Viewport.YMin, height);
        int wide = Pixel(pass.Viewport.XMax, width) - left, tall = Pixel(pass.Viewport.YMax, height) - bottom;
        _gl.Viewport(left, bottom, (uint)wide, (uint)tall);
        if (pass.Clear is { } color)
        {
            _gl.Enable(EnableCap.ScissorTest);
            _gl.Scissor(left, bottom, (uint)wide, (uint)tall);
            Clear(color);
            _gl.Disable(EnableCap.ScissorTest);
        }
        _masks.BeginPass();
        _shaders.BeginPass();
        var designPixel = new Vector2(pass.WorldToClip.M11, pass.WorldToClip.M12).Length() * wide / 2 / Sprite.DefaultPixelsPerUnit;
        foreach (ref readonly var command in commands)
        {
            _textures.Bind(command.State.Texture);
            _masks.Use(command.State);
            _shaders.Use(command.State, pass.WorldToClip, designPixel);
            _gl.DrawTriangles(command.FirstIndex, command.IndexCount);
        }
        _masks.EndPass();

        static int Pixel(float fraction, int size) => (int)MathF.Round(fraction * size);
    }

    private void Clear(Color color)
    {
        _gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
        _gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>What it holds on the graphics card goes with the window's context.</summary>
    public void Dispose() => _gl.Dispose();
}
