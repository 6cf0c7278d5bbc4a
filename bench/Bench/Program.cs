using System;
using System.Linq;
using BenchmarkDotNet.Running;

var summaries = BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args is [] ? ["--filter", "*"] : args).ToArray();
var readings = summaries.SelectMany(Reading.Take).ToArray();
Console.WriteLine();
foreach (var reading in readings)
    Console.WriteLine(reading);
var haveAllRun = summaries.All(static summary => !summary.HasCriticalValidationErrors && summary.Reports.All(static run => run.Success));
return haveAllRun && readings.All(static reading => reading.IsMet) ? 0 : 1;
