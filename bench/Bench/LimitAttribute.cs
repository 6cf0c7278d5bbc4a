using System;

/// <summary>
/// What a benchmark may cost; times are medians. On a class it holds for all its benchmarks but the baseline. The run ends
/// with a status other than 0 when a limit is missed.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
internal sealed class LimitAttribute : Attribute
{
    public double Milliseconds { get; set; }

    /// <summary>As a multiple of the class's benchmark with <c>Baseline = true</c>.</summary>
    public double TimesBaseline { get; set; }

    /// <summary>As a multiple of the same benchmark with the first of its <c>[Params]</c>: for costs that must not grow.</summary>
    public double TimesFirstParams { get; set; }

    /// <summary>Needs <c>[MemoryDiagnoser]</c> on the class.</summary>
    public bool AllocatesNothing { get; set; }
}
