using System;

namespace Nimbril;

public static partial class ExtensionMethods
{
    /// <summary>Equal but for rounding.</summary>
    public static bool IsAbout(this float a, float b)
        => Math.Abs(b - a) < Math.Max(0.000001f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);
}
