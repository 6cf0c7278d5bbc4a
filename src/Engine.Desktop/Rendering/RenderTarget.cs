using System;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A picture in the graphics card's memory that can be drawn into instead of the window.</summary>
internal sealed class RenderTarget : IDisposable
{
    private readonly GL _gl;
    private readonly uint _frame, _color, _stencil;

    public RenderTarget(GL gl, int width, int height)
    {
        (_gl, Width, Height) = (gl, width, height);
        _frame = gl.GenFramebuffer();
        _color = gl.GenRenderbuffer();
        _stencil = gl.GenRenderbuffer();
        Bind();
        Attach(_color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(_stencil, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"A picture of {width} x {height} can't be drawn into: {status}");
    }

    public int Width { get; }

    public int Height { get; }

    private void Attach(uint buffer, InternalFormat format, FramebufferAttachment place)
    {
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        _gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }

    public void Bind() => _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);

    /// <summary>The bottom row first.</summary>
    public void Read(Span<uint> pixels)
        => _gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte,
            out MemoryMarshal.GetReference(pixels));

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_frame);
        _gl.DeleteRenderbuffer(_color);
        _gl.DeleteRenderbuffer(_stencil);
    }
}
