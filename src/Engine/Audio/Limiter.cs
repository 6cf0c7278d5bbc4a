using System;
using Engine.Synthesis;

namespace Engine;

/// <summary>
/// Keeps the sum below full scale without distorting it: it is a block late, and so turns down before a peak comes.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Ceiling = 0.95f;

    /// <summary>How far it opens again within a block.</summary>
    private const float Recovery = 0.01f;

    private readonly float[] _waiting = new float[blockLength * 2];
    private float _waitingGain = 1;
    private float _gain = 1;

    public void Pass(ReadOnlySpan<float> input, Span<float> output)
    {
        var inputGain = Math.Min(1, Ceiling / Math.Max(Samples.Highest(input), Ceiling));
        var next = Math.Min(Math.Min(inputGain, _waitingGain), _gain + Recovery);
        var step = (next - _gain) / output.Length;
        for (var i = 0; i < output.Length; i++)
            output[i] = _waiting[i] * (_gain + step * i);
        _gain = next;
        _waitingGain = inputGain;
        input.CopyTo(_waiting);
    }
}
