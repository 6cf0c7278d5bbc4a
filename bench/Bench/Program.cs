// Without arguments everything is measured; "--screens" runs only the tour, in a window of the size that may follow it, and all
// else goes to BenchmarkDotNet.
using System;
using System.Linq;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Running;

// Windows are opened in any case, on a machine without a screen as well.
if (OperatingSystem.IsLinux() && new[] { "DISPLAY", "WAYLAND_DISPLAY", "SDL_VIDEO_DRIVER" }.All(static name => IsUnset(name)))
    Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", "offscreen");

var readings = new Readings();
var isTour = args is ["--screens", ..];
// It builds all anew, which takes a small machine longer than the two minutes that it would be given.
var config = ManualConfig.Create(DefaultConfig.Instance).AddEventProcessor(readings).WithBuildTimeout(TimeSpan.FromMinutes(10));
var summaries = isTour ? [] : BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly)
    .Run(args is [] ? ["--filter", "*"] : args, config).ToArray();
if (args is [] || isTour)
    readings.Add(EveryScreen.Measure(args.ElementAtOrDefault(1) ?? "720x1280"));
Console.WriteLine();
foreach (var reading in readings.All)
    Console.WriteLine(reading);
var haveAllRun = summaries.All(static summary => !summary.HasCriticalValidationErrors && summary.Reports.All(static run => run.Success));
return haveAllRun && readings.All.All(static reading => reading.IsMet) ? 0 : 1;

static bool IsUnset(string name) => string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));
