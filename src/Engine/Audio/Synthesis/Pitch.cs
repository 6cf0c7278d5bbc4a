using System;

namespace Engine.Synthesis;

/// <summary>Notes by name, "C4" to "A6", as semitones above C0.</summary>
internal static class Pitch
{
    private static readonly int[] _scale = [0, 2, 4, 7, 9];

    public static bool TryParse(string text, out int semitones)
    {
        semitones = 0;
        if (text.Length != 2 || !char.IsAsciiDigit(text[1]))
            return false;
        var note = "C D EF G A B".IndexOf(text[0]);
        semitones = (text[1] - '0') * 12 + note;
        return note >= 0 && text[0] != ' ';
    }

    public static float Frequency(int semitones) => 440 * MathF.Pow(2, (semitones - 57) / 12f);

    /// <summary>This many steps up the scale C D E G A, in which the whole game sounds.</summary>
    public static int Raise(int semitones, int steps)
    {
        if (steps == 0)
            return semitones;
        var place = Array.FindLastIndex(_scale, note => note <= semitones % 12) + steps;
        var octaves = (int)MathF.Floor(place / (float)_scale.Length);
        return (semitones / 12 + octaves) * 12 + _scale[place - octaves * _scale.Length];
    }
}
