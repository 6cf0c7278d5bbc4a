using System;
using System.Diagnostics;
using System.IO;
using Xunit;

namespace JollyJunction.Tests;

/// <summary>Starts the real program, with a window that nobody sees.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("jolly-junction").FullName;

    private (int Status, string Output) Run(string arguments, string display = "offscreen")
    {
        var program = Path.Combine(AppContext.BaseDirectory, "JollyJunction.dll");
        var start = new ProcessStartInfo("dotnet", $"\"{program}\" --data \"{_folder}\" {arguments}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        };
        (start.Environment["SDL_VIDEO_DRIVER"], start.Environment["SDL_AUDIO_DRIVER"]) = (display, "dummy");
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output + errors.Result);
    }

    private string Script(string steps)
    {
        var file = Path.Combine(_folder, "script.txt");
        File.WriteAllText(file, steps);
        return $"--script \"{file}\"";
    }

    [Fact]
    public void A_script_plays_on_the_real_window()
    {
        var picture = Path.Combine(_folder, "new", "gallery.png");
        var (status, output) = Run($"--size 360x640 --scene Gallery {Script($"until Scene Gallery 10\nwait 0.2\nshot {picture}\nquit")}");

        Assert.True(status == 0, output);
        var header = File.ReadAllBytes(picture).AsSpan(16, 8);
        Assert.Equal((360, 640), (header[2] << 8 | header[3], header[6] << 8 | header[7]));
    }

    [Fact]
    public void A_step_that_cannot_be_done_ends_the_program_with_its_line()
    {
        var (status, output) = Run($"--fast {Script("wait 0.1\ntap Nobody")}");

        Assert.Equal(1, status);
        Assert.Contains("script.txt:2: tap Nobody: no object of that name is visible", output);
    }

    [Fact]
    public void The_game_starts_at_the_level_and_on_the_day_that_are_asked_for()
    {
        var (status, output) = Run($"--fast --level 3 --date 2031-03-05 {Script("until Level 3 started 30\nquit")}");

        Assert.True(status == 0, output);
        Assert.Contains("2031-03-05", output);
    }

    [Fact]
    public void A_crash_leaves_a_report()
    {
        var (status, _) = Run(Script("quit"), display: "none at all");

        Assert.Equal(2, status);
        var report = File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(_folder, "logs"), "crash-*.txt")));
        Assert.Contains("Version: 0.1.0", report);
        Assert.Contains("   at Engine.Desktop.SdlWindow", report);
        Assert.Contains("plain settings", Run($"--fast {Script("quit")}").Output);
    }

    [Fact]
    public void An_option_that_makes_no_sense_is_explained()
    {
        var (status, output) = Run("--scene Nowhere");

        Assert.Equal(64, status);
        Assert.StartsWith("There is no scene, popup or template Nowhere.", output);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
