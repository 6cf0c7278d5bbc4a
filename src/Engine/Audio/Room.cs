using System;

namespace Engine;

/// <summary>
/// A little wooden room that everything sounds in: four echoes that feed one another and lose their brightness. It puts
/// the drawn sounds into one place.
/// </summary>
internal sealed class Room
{
    private const float Send = 0.11f;
    private const float Feedback = 0.72f;
    private const float Brightness = 0.45f;

    private readonly float[][] _echoes = [new float[1116], new float[1423], new float[1777], new float[2137]];
    private readonly int[] _places = new int[4];
    private readonly float[] _dull = new float[4];

    public void AddTo(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            // The tiny constant keeps the dying echo out of the numbers that processors are slow with.
            var input = (stereo[i] + stereo[i + 1]) * Send + 1e-15f;
            var all = 0f;
            for (var echo = 0; echo < 4; echo++)
            {
                _dull[echo] += (_echoes[echo][_places[echo]] - _dull[echo]) * Brightness;
                all += _dull[echo];
            }
            stereo[i] += _dull[0] + _dull[2];
            stereo[i + 1] += _dull[1] + _dull[3];
            for (var echo = 0; echo < 4; echo++)
            {
                _echoes[echo][_places[echo]] = input + (_dull[echo] - all / 2) * Feedback;
                _places[echo] = (_places[echo] + 1) % _echoes[echo].Length;
            }
        }
    }
}
