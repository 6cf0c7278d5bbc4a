using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Runtime.CompilerServices;

/// <summary>A program of this repository, built as the game is given away.</summary>
/// <param name="Project">Its folder in the repository.</param>
internal sealed record Published(string Project, string Name)
{
    public static Published EmptyWindow { get; } = new("bench/EmptyWindow", "EmptyWindow");

    public static Published Game { get; } = new("src/Desktop", "JollyJunction");

    public static Published Tour { get; } = new("bench/Tour", "Tour");

    private string Folder => Path.Combine(Root(), "out", "bench", Name);

    private static string Root([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(file, "../../.."));

    public void Build()
    {
        using var build = Process.Start("dotnet",
            ["publish", Path.Combine(Root(), Project), "-o", Folder, "-v", "quiet", "--disable-build-servers"]);
        build.WaitForExit();
        if (build.ExitCode != 0)
            throw new InvalidOperationException($"{Project} could not be published.");
    }

    public Process Start(IEnumerable<string> arguments)
        => Process.Start(new ProcessStartInfo(Path.Combine(Folder, Name), arguments) { RedirectStandardOutput = true })!;

    /// <summary>Runs it to its end and returns the lines that it printed.</summary>
    public string[] Run(params string[] arguments)
    {
        using var process = Start(arguments);
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? output.Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries)
            : throw new InvalidOperationException($"{Name} ended with status {process.ExitCode}:\n{output}");
    }
}
