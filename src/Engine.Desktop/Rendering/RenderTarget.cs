using System;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A picture in the graphics card's memory that can be drawn into instead of the window.</summary>
internal sealed class RenderTarget : IDisposable
{
    private readonly GL gl;
    private readonly uint frame, color, stencil;

    public RenderTarget(GL gl, int width, int height)
    {
        (this.gl, Width, Height) = (gl, width, height);
        frame = gl.GenFramebuffer();
        color = gl.GenRenderbuffer();
        stencil = gl.GenRenderbuffer();
        Bind();
        Attach(color, InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        Attach(stencil, InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"A picture of {width} x {height} can't be drawn into: {status}");
    }

    public int Width { get; }

    public int Height { get; }

    private void Attach(uint buffer, InternalFormat format, FramebufferAttachment place)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }

    public void Bind() => gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);

    /// <summary>The bottom row first.</summary>
    public void Read(Span<uint> pixels)
        => gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, out MemoryMarshal.GetReference(pixels));

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteRenderbuffer(color);
        gl.DeleteRenderbuffer(stencil);
    }
}
