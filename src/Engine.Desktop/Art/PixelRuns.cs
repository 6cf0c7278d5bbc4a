using System;

namespace Engine.Desktop;

/// <summary>
/// Reads packed pixels piece by piece. They are packed as stretches, each of these words: a count, so many pixels, another count,
/// and a pixel that stands so many times. Drawings shrink to a fifth so, and unpacking is no slower than copying them.
/// </summary>
internal ref struct PixelRuns(ReadOnlySpan<uint> packed)
{
    /// <summary>The words that a stretch needs beside its single pixels.</summary>
    public const int Overhead = 3;

    private const int ShortestRun = 8;

    private ReadOnlySpan<uint> _rest = packed;
    private ReadOnlySpan<uint> _singles;
    private int _repeats;
    private uint _repeated;

    /// <summary>Packs in place, and returns how many words it has become.</summary>
    /// <param name="words">The pixels, behind <see cref="Overhead"/> free words.</param>
    public static int Pack(Span<uint> words)
    {
        var length = 0;
        for (var rest = words[Overhead..]; !rest.IsEmpty;)
        {
            var (singles, repeats) = FindRun(rest);
            var repeated = repeats > 0 ? rest[singles] : 0;
            words[length++] = (uint)singles;
            rest[..singles].CopyTo(words[length..]);
            length += singles;
            words[length++] = (uint)repeats;
            words[length++] = repeated;
            rest = rest[(singles + repeats)..];
        }
        return length;
    }

    private static (int Start, int Length) FindRun(ReadOnlySpan<uint> pixels)
    {
        for (var start = 0; start + ShortestRun <= pixels.Length; start++)
        {
            if (pixels[start] != pixels[start + ShortestRun - 1])
                continue;
            var other = pixels[start..].IndexOfAnyExcept(pixels[start]);
            if (other is < 0 or >= ShortestRun)
                return (start, other < 0 ? pixels.Length - start : other);
        }
        return (pixels.Length, 0);
    }

    /// <summary>How many pixels it unpacks to; null when it ends within a stretch.</summary>
    public static long? Count(ReadOnlySpan<uint> packed)
    {
        var count = 0L;
        while (!packed.IsEmpty)
        {
            if (packed[0] > packed.Length - Overhead)
                return null;
            var singles = (int)packed[0];
            count += singles + packed[singles + 1];
            packed = packed[(singles + Overhead)..];
        }
        return count;
    }

    /// <summary>Fills it with the next pixels.</summary>
    public void Unpack(Span<uint> pixels)
    {
        while (!pixels.IsEmpty)
        {
            if (_singles.IsEmpty && _repeats == 0)
                BeginStretch();
            var singles = Math.Min(_singles.Length, pixels.Length);
            var repeats = Math.Min(_repeats, pixels.Length - singles);
            _singles[..singles].CopyTo(pixels);
            pixels.Slice(singles, repeats).Fill(_repeated);
            _singles = _singles[singles..];
            _repeats -= repeats;
            pixels = pixels[(singles + repeats)..];
        }
    }

    private void BeginStretch()
    {
        var singles = (int)_rest[0];
        _singles = _rest.Slice(1, singles);
        (_repeats, _repeated) = ((int)_rest[singles + 1], _rest[singles + 2]);
        _rest = _rest[(singles + Overhead)..];
    }
}
