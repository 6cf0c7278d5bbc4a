/*
 * Draws into a texture through one framebuffer, which is made with the object and reused for each
 * texture. Begin binds it, attaches the texture and makes depth and stencil storage of the same
 * size; Read copies pixels while it is bound, with the size of the last Begin; End goes back to
 * the window.
 */
using System;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Lets a texture be drawn into instead of the window.</summary>
internal sealed class RenderTarget(GL gl)
{
    private readonly uint _frame = gl.GenFramebuffer(), _stencil = gl.GenRenderbuffer();
    private (uint Width, uint Height) _size;

    public void Begin(GlTexture texture, int width, int height)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        Attach(texture.Id);
        // The size starts at (0, 0), so the first picture makes the storage; 640 x 480 twice in a
        // row makes it once.
        if (_size != (width, height))
        {
            _size = ((uint)width, (uint)height);
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _stencil);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, _size.Width, _size.Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment,
                RenderbufferTarget.Renderbuffer, _stencil);
        }
        var status = gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer);
        if (status != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"A picture of {width} x {height} can't be drawn into: {status}");
    }

    /// <summary>The bottom row first.</summary>
    public void Read(Span<uint> pixels)
        => gl.ReadPixels(0, 0, _size.Width, _size.Height, PixelFormat.Rgba, PixelType.UnsignedByte, out MemoryMarshal.GetReference(pixels));

    public void End()
    {
        // Comes before the unbinding, as attaching acts on whichever framebuffer is bound.
        Attach(texture: 0);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    private void Attach(uint texture)
        => gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D, texture, level: 0);
}
