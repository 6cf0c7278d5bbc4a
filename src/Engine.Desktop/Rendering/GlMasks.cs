/*
 * Gives each mask one stencil bit: Add and Remove shapes write it without colour, and masked
 * drawings appear only where it is set. GlRenderer calls BeginPass, then Use before each draw
 * call, then EndPass, which must reopen colour writes for the next clear.
 */
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Masks of any shape: each has a bit of the stencil buffer.</summary>
internal sealed class GlMasks(GL gl)
{
    private (MaskUse Use, byte Mask) _current;
    private bool _isClean;

    public void BeginPass() => _isClean = false;

    public void Use(in DrawState state)
    {
        var wanted = state.MaskUse == MaskUse.None ? default : (state.MaskUse, state.Mask);
        if (wanted == _current)
            return;
        _current = wanted;
        var isShape = state.MaskUse is MaskUse.Add or MaskUse.Remove;
        gl.ColorMask(!isShape, !isShape, !isShape, !isShape);
        if (state.MaskUse == MaskUse.None)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        // Cleared once a pass, at its first mask; the clear obeys the stencil mask, so all bits
        // are opened first.
        if (!_isClean)
        {
            _isClean = true;
            gl.StencilMask(0xFF);
            gl.Clear(ClearBufferMask.StencilBufferBit);
        }
        // Mask 3 gives bit 8: Add sets it, Remove zeroes it, the others stay.
        var bit = 1u << state.Mask;
        gl.StencilMask(isShape ? bit : 0);
        gl.StencilFunc(isShape ? StencilFunction.Always : StencilFunction.Equal, state.MaskUse == MaskUse.Remove ? 0 : (int)bit, bit);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, isShape ? StencilOp.Replace : StencilOp.Keep);
    }

    public void EndPass() => Use(default);
}
