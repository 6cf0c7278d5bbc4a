using System;
using System.Diagnostics;
using System.IO;
using Engine.Desktop.Tests;
using Xunit;

namespace JollyJunction.Tests;

/// <summary>Starts the real program, with a window that nobody sees.</summary>
public sealed class ProgramTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("jolly-junction").FullName;

    private static string Program => Path.Combine(AppContext.BaseDirectory, "JollyJunction.dll");

    private Process Start(string arguments, string? display = null)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Program}\" --data \"{_folder}\" {arguments}")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        };
        (start.Environment["SDL_VIDEO_DRIVER"], start.Environment["SDL_AUDIO_DRIVER"]) = (display ?? HiddenWindow.Display, "dummy");
        return Process.Start(start)!;
    }

    private (int Status, string Output) Run(string arguments, string? display = null)
    {
        using var process = Start(arguments, display);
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
        var (status, output) = Run($"--fast --level 2 --date 2031-03-05 {Script("tap BestMove until Level 2 started 30\nquit")}");

        Assert.True(status == 0, output);
        Assert.Contains("2031-03-05", output);
    }

    [Fact]
    public void A_second_copy_stays_out_of_the_data_folder_and_a_hang_up_ends_the_first_in_order()
    {
        using var first = Start($"--size 360x640 --scene Gallery {Script("wait 60\nquit")}");
        while (first.StandardOutput.ReadLine() is { } line && !line.StartsWith("Jolly Junction", StringComparison.Ordinal))
            continue;

        var (status, output) = Run(Script("quit"));
        if (OperatingSystem.IsWindows())
            first.Kill();
        else
            Process.Start("sh", ["-c", $"kill -HUP {first.Id}"]).Dispose();
        first.WaitForExit();

        Assert.Equal((3, "Jolly Junction is already running."), (status, output.Trim()));
        Assert.True(OperatingSystem.IsWindows() || first.ExitCode == 0, $"The first copy ended with {first.ExitCode}.");
    }

    [Fact]
    public void A_data_folder_that_cannot_be_written_does_not_stop_the_game()
    {
        var script = Script("tap BestMove until Level 1 started 30\nquit");
        var (status, output) = Run($"--data \"{Path.Combine(_folder, "script.txt", "below a file")}\" --fast {script}");

        Assert.True(status == 0, output);
    }

    [Fact]
    public void A_closed_output_does_not_stop_the_program()
    {
        if (OperatingSystem.IsWindows())
            return;
        using var process = Process.Start("sh", ["-c", "dotnet \"$0\" --help >&-", Program]);
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }

    [Fact]
    public void A_crash_leaves_a_report()
    {
        var (status, _) = Run(Script("quit"), display: "none at all");

        Assert.Equal(2, status);
        var report = File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(_folder, "logs"), "crash-*.txt")));
        Assert.Contains("Version: 1.", report);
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
