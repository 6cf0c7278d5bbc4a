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

    private readonly float[][] echoes = [new float[1116], new float[1423], new float[1777], new float[2137]];
    private readonly int[] places = new int[4];
    private readonly float[] dull = new float[4];

    public void AddTo(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            // The tiny constant keeps the dying echo out of the numbers that processors are slow with.
            var input = (stereo[i] + stereo[i + 1]) * Send + 1e-15f;
            var all = 0f;
            for (var echo = 0; echo < 4; echo++)
            {
                dull[echo] += (echoes[echo][places[echo]] - dull[echo]) * Brightness;
                all += dull[echo];
            }
            stereo[i] += dull[0] + dull[2];
            stereo[i + 1] += dull[1] + dull[3];
            for (var echo = 0; echo < 4; echo++)
            {
                echoes[echo][places[echo]] = input + (dull[echo] - all / 2) * Feedback;
                places[echo] = (places[echo] + 1) % echoes[echo].Length;
            }
        }
    }
}
