// Without arguments everything is measured; "--screens" runs only the tour, in a window of the size that may follow it, and all
// else goes to BenchmarkDotNet.
using System;
using System.Linq;
using BenchmarkDotNet.Running;

var isTour = args is ["--screens", ..];
var summaries = isTour ? []
    : BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args is [] ? ["--filter", "*"] : args).ToArray();
Reading[] readings = [.. summaries.SelectMany(Reading.Take), .. args is [] || isTour ? EveryScreen.Measure(args.Skip(1)) : []];
Console.WriteLine();
foreach (var reading in readings)
    Console.WriteLine(reading);
var haveAllRun = summaries.All(static summary => !summary.HasCriticalValidationErrors && summary.Reports.All(static run => run.Success));
return haveAllRun && readings.All(static reading => reading.IsMet) ? 0 : 1;
