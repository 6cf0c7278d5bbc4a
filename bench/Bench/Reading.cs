/*
 * Turns a benchmark summary into readings, one for each limit that applies to a benchmark. The
 * public Take walks the summary's cases, and the private one finds the limit, takes medians and
 * yields the values. Both are lazy, so the work is done while Readings.Add enumerates and prints.
 */
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;

/// <summary>A measured value beside its limit.</summary>
/// <param name="Value">Null when it could not be measured, which misses the limit.</param>
internal sealed record Reading(string Name, double? Value, double Limit, string Unit)
{
    private const double NanosecondsPerMillisecond = 1e6;

    /// <summary>
    /// Comparing null with a number gives false; a value equal to the limit still meets it.
    /// </summary>
    public bool IsMet => Value <= Limit;

    public static IEnumerable<Reading> Take(Summary summary)
        => summary.BenchmarksCases.SelectMany(benchmark => Take(summary, benchmark));

    private static IEnumerable<Reading> Take(Summary summary, BenchmarkCase benchmark)
    {
        var about = benchmark.Descriptor;
        // The method's own limit goes before its type's. A baseline doesn't inherit the type's
        // limit, so without its own it yields nothing.
        var limit = about.WorkloadMethod.GetCustomAttribute<LimitAttribute>()
            ?? (about.Baseline ? null : about.Type.GetCustomAttribute<LimitAttribute>());
        if (limit is null)
            yield break;
        var name = $"{about.Type.Name}.{about.WorkloadMethod.Name} {benchmark.Parameters.ValueInfo}";
        var time = GetTime(benchmark);
        if (limit.Milliseconds > 0)
            yield return new(name, time / NanosecondsPerMillisecond, limit.Milliseconds, "ms");
        if (limit.TimesBaseline > 0)
        {
            // Only a baseline with the same parameters counts. Without one GetTime returns null,
            // the ratio is null too, and the reading is missed.
            var baseline = summary.BenchmarksCases
                .FirstOrDefault(other => other.Descriptor.Baseline && other.Parameters.ValueInfo == benchmark.Parameters.ValueInfo);
            yield return new(name, time / GetTime(baseline), limit.TimesBaseline, "times the baseline");
        }
        // The method's first case is the measure for its others, and so gets no such reading
        // itself.
        var first = summary.BenchmarksCases.First(other => other.Descriptor.WorkloadMethod == about.WorkloadMethod);
        if (limit.TimesFirstParams > 0 && first != benchmark)
            yield return new(name, time / GetTime(first), limit.TimesFirstParams, $"times {first.Parameters.ValueInfo}");
        if (limit.AllocatesNothing)
            yield return new(name, time is null ? null : summary[benchmark]?.GcStats.GetBytesAllocatedPerOperation(benchmark), 0, "bytes");

        double? GetTime(BenchmarkCase? of) => of is null ? null : summary[of]?.ResultStatistics?.Median;
    }

    public override string ToString()
        => $"{(IsMet ? "ok" : "MISSED"),-7}{Name,-44}{Value?.ToString("0.##") ?? "?",9}  limit {Limit} {Unit}";
}
