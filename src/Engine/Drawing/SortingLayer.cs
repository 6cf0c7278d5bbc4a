using System;

namespace Engine;

/// <summary>The named layers in their order of drawing. An id is also the place in that order.</summary>
public static class SortingLayer
{
    public const int Default = 0;
    public const int Effect = 1;
    public const int Ui = 2;

    private static readonly string[] _names = ["Default", "Effect", "UI"];

    public static ReadOnlySpan<string> Names => _names;

    /// <summary>The layer of that name, or Default when there is none.</summary>
    public static int Find(string name) => Math.Max(0, Array.IndexOf(_names, name));
}
