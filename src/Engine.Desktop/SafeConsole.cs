using System;
using System.IO;
using System.Text;

namespace Engine.Desktop;

/// <summary>A console that drops its text when the program was started with a closed or full output, instead of throwing.</summary>
public sealed class SafeConsole : TextWriter
{
    private TextWriter _console = Null;

    private SafeConsole(Func<TextWriter> open) => Try(() => _console = open());

    public override Encoding Encoding => _console.Encoding;

    public static void Install()
    {
        Console.SetOut(new SafeConsole(static () => Console.Out));
        Console.SetError(new SafeConsole(static () => Console.Error));
    }

    public override void Write(char value) => Try(() => _console.Write(value));

    public override void WriteLine(string? value) => Try(() => _console.WriteLine(value));

    private void Try(Action use)
    {
        try
        {
            use();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            _console = Null;
        }
    }
}
