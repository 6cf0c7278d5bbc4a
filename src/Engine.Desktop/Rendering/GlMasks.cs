using System;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>
/// Masks of any shape in the stencil buffer, a bit each. Eight can stand at once; one more takes the bit of an older one.
/// </summary>
internal sealed class GlMasks(GL gl)
{
    private readonly int[] holders = new int[8];
    private (MaskUse Use, byte Mask) current;

    public void BeginPass()
    {
        Array.Fill(holders, -1);
        current = default;
        gl.Disable(EnableCap.StencilTest);
    }

    public void Use(in DrawState state)
    {
        var wanted = state.MaskUse == MaskUse.None ? default : (state.MaskUse, state.Mask);
        if (wanted == current)
            return;
        current = wanted;
        if (wanted.MaskUse == MaskUse.None)
        {
            gl.ColorMask(true, true, true, true);
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        var bit = Take(state.Mask);
        var isInside = state.MaskUse == MaskUse.Inside;
        gl.ColorMask(isInside, isInside, isInside, isInside);
        gl.StencilMask(isInside ? 0 : bit);
        gl.StencilFunc(isInside ? StencilFunction.Equal : StencilFunction.Always, state.MaskUse == MaskUse.Remove ? 0 : (int)bit, bit);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, isInside ? StencilOp.Keep : StencilOp.Replace);
    }

    /// <summary>The mask's bit, empty when the mask is new.</summary>
    private uint Take(byte mask)
    {
        var place = mask % holders.Length;
        var bit = 1u << place;
        if (holders[place] != mask)
        {
            holders[place] = mask;
            gl.StencilMask(bit);
            gl.ClearStencil(0);
            gl.Clear(ClearBufferMask.StencilBufferBit);
        }
        return bit;
    }

    public void EndPass()
    {
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.StencilTest);
    }
}
