// Without arguments everything is measured; "--screens" runs only the tour, and all else goes to BenchmarkDotNet.
using System;
using System.Linq;
using BenchmarkDotNet.Running;

var summaries = args is ["--screens"] ? []
    : BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args is [] ? ["--filter", "*"] : args).ToArray();
Reading[] readings = [.. summaries.SelectMany(Reading.Take), .. args is [] or ["--screens"] ? EveryScreen.Measure() : []];
Console.WriteLine();
foreach (var reading in readings)
    Console.WriteLine(reading);
var haveAllRun = summaries.All(static summary => !summary.HasCriticalValidationErrors && summary.Reports.All(static run => run.Success));
return haveAllRun && readings.All(static reading => reading.IsMet) ? 0 : 1;
