using System;
using System.Collections.Generic;
using BenchmarkDotNet.EventProcessors;
using BenchmarkDotNet.Reports;

/// <summary>Prints each reading as soon as it is there, as a whole run takes long and may be stopped, and keeps it for the end.</summary>
internal sealed class Readings : EventProcessor
{
    private readonly List<Reading> _all = [];

    public IReadOnlyList<Reading> All => _all;

    public override void OnEndRunBenchmarksInType(Type type, Summary summary) => Add(Reading.Take(summary));

    public void Add(IEnumerable<Reading> readings)
    {
        foreach (var reading in readings)
        {
            Console.WriteLine(reading);
            _all.Add(reading);
        }
    }
}
