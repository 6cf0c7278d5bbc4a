/*
 * Runs a script against the game, a frame at a time. The constructor parses all of it, so a step
 * that can't be read throws before any is played; each step becomes a lazy sequence that acts only
 * when Play reaches it. Advance moves this chain on to its next NextFrame, which hands control
 * back until the next call. Hear queues logged lines, and Until takes them out. _current names the
 * step at hand for the messages of Fail, both while parsing and while playing.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Numerics;

namespace Engine.Desktop;

/// <summary>Plays a person, one step a line. README.md lists the steps.</summary>
internal sealed class ScriptPlayer
{
    private const double TapTime = 0.08;
    /// <summary>
    /// Seconds that repeated taps and drags leave for the game to answer before the log is looked
    /// at again.
    /// </summary>
    private const double TapPause = 0.3;

    /// <summary>For an object that is just about to come.</summary>
    private const double Patience = 2;

    private readonly PointerInput _pointer;
    private readonly InputState _input;
    private readonly Action<string> _takePicture;
    private readonly Action<int, int> _resize;
    private readonly List<(string Name, IEnumerable<NextFrame> Play)> _steps = [];
    private readonly Queue<string> _heard = new();
    private readonly IEnumerator<NextFrame> _play;
    private string _current = "";

    /// <param name="file">For the messages.</param>
    /// <param name="takePicture">Saves this frame under a path, once it is drawn.</param>
    /// <param name="resize">Gives the window that width and height.</param>
    public ScriptPlayer(string file, string script, PointerInput pointer, InputState input, Action<string> takePicture,
        Action<int, int> resize)
    {
        (_pointer, _input, _takePicture, _resize) = (pointer, input, takePicture, resize);
        var number = 0;
        foreach (var line in script.Split('\n', StringSplitOptions.TrimEntries))
        {
            // Set before Parse, which may fail. Empty lines and remarks are counted too, so the
            // number matches the one in an editor.
            _current = $"{file}:{++number}: {line}";
            if (line.Length > 0 && line[0] != '#')
                _steps.Add((_current, Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries))));
        }
        _play = Play().GetEnumerator();
    }

    /// <summary>
    /// Turns a file that can't be read into a ScriptException, the same kind that a bad step
    /// throws.
    /// </summary>
    public static string Read(string file)
    {
        try
        {
            return File.ReadAllText(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ScriptException(fault.Message);
        }
    }

    /// <summary>False once the last step is done.</summary>
    public bool IsPlaying { get; private set; } = true;

    public void Hear(LogLine line) => _heard.Enqueue(line.Text);

    /// <summary>Does what is due in this frame. Throws when a step can't be done.</summary>
    public void Advance() => IsPlaying = IsPlaying && _play.MoveNext();

    private IEnumerable<NextFrame> Play()
    {
        foreach (var (name, frames) in _steps)
        {
            // Parsing left the last line here, so each step puts its own name back before it can
            // fail.
            _current = name;
            foreach (var frame in frames)
                yield return frame;
        }
    }

    /// <summary>
    /// The order of the cases matters: two numbers are a place and are tried before names, and the
    /// plain tap of an object comes last since it takes any words. In "tap 10 20 until Game over 5"
    /// the text is "Game over" and the limit 5 seconds. Numbers and keys are checked here, not when
    /// the step is played.
    /// </summary>
    private IEnumerable<NextFrame> Parse(string[] words) => words switch
    {
        ["wait", var seconds] => Wait(Number(seconds)),
        ["tap", var x, var y] when IsNumber(x) && IsNumber(y) => Tap(Place(x, y)),
        ["tap", var x, var y, "until", _, .., var seconds] when IsNumber(x) && IsNumber(y)
            => TapUntil(Place(x, y), string.Join(' ', words[4..^1]), Number(seconds)),
        ["tap", var names, "until", _, .., var seconds]
            => TapUntil(names.Split('|'), string.Join(' ', words[3..^1]), Number(seconds)),
        ["tap", _, ..] => TapObject(string.Join(' ', words[1..])),
        ["drag", var from, var to, "until", _, .., var seconds] => DragUntil(from, to, string.Join(' ', words[4..^1]), Number(seconds)),
        ["drag", var x, var y, var x2, var y2, var seconds] => Drag(Place(x, y), Place(x2, y2), Number(seconds)),
        ["key", var name] => Press(Enum.TryParse<Key>(name, ignoreCase: true, out var key) ? key : throw Fail("there is no such key")),
        ["type", _, ..] => TypeText(string.Join(' ', words[1..])),
        ["until", _, .., var seconds] => Until(string.Join(' ', words[1..^1]), Number(seconds)),
        ["size", var width, var height] => Resize((int)Number(width), (int)Number(height)),
        ["shot", _, ..] => Shoot(string.Join(' ', words[1..])),
        ["quit"] => Quit(),
        _ => throw Fail("there is no such step"),
    };

    private ScriptException Fail(string reason) => new($"{_current}: {reason}");

    /// <summary>
    /// Takes a point as the decimal sign whatever the system's language, and refuses NaN and
    /// infinity, with which a wait might never end.
    /// </summary>
    private static bool IsNumber(string text)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number);

    private float Number(string text)
        => IsNumber(text) ? float.Parse(text, CultureInfo.InvariantCulture) : throw Fail($"\"{text}\" is no number");

    private Vector2 Place(string x, string y) => new(Number(x), Number(y));

    private static IEnumerable<NextFrame> Wait(double seconds)
    {
        // With 0 seconds no frame passes at all.
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end;)
            yield return default;
    }

    private IEnumerable<NextFrame> TapObject(string name)
    {
        Vector2? found;
        // Looks before it checks the time, so an object that is already there costs no frame.
        for (var end = Clock.RealTime + Patience; (found = ObjectFinder.FindOnScreen(name)) is null;)
        {
            if (Clock.RealTime >= end)
                throw Fail("no object of that name is visible");
            yield return default;
        }
        foreach (var frame in Tap(FromTop(found.Value)))
            yield return frame;
    }

    private IEnumerable<NextFrame> TapUntil(string[] names, string text, float seconds)
    {
        // Until watches the log and the time, and each frame it yields is a chance to tap. A tap
        // and its pause run to their end before it looks again; what is logged meanwhile waits in
        // the queue. The first of the names that is on screen is tapped, and with none there only
        // the frame passes.
        foreach (var frame in Until(text, seconds))
        {
            yield return frame;
            if (Array.Find(names, static name => ObjectFinder.FindOnScreen(name) is not null) is not { } name)
                continue;
            foreach (var tapping in TapObject(name).Concat(Wait(TapPause)))
                yield return tapping;
        }
    }

    private IEnumerable<NextFrame> TapUntil(Vector2 place, string text, float seconds)
        => Until(text, seconds).SelectMany(frame => Tap(place).Concat(Wait(TapPause)).Prepend(frame));

    private IEnumerable<NextFrame> DragUntil(string from, string to, string text, float seconds)
    {
        foreach (var frame in Until(text, seconds))
        {
            yield return frame;
            // Both ends have to be in the window; otherwise the next frame tries again, until the
            // time is up.
            if (ObjectFinder.FindOnScreen(from) is not { } start || ObjectFinder.FindOnScreen(to) is not { } end)
                continue;
            foreach (var dragging in Drag(FromTop(start), FromTop(end), (float)TapTime).Concat(Wait(TapPause)))
                yield return dragging;
        }
    }

    /// <summary>
    /// Found objects count Y from the bottom, the pointer from the top: at a height of 600, 100
    /// becomes 500. Places written in the script are passed on as they are.
    /// </summary>
    private Vector2 FromTop(Vector2 onScreen) => onScreen with { Y = _pointer.Height - onScreen.Y };

    private IEnumerable<NextFrame> Tap(Vector2 place)
    {
        _pointer.Change(PointerInput.Mouse, TouchPhase.Moved, place);
        _pointer.Change(PointerInput.Mouse, TouchPhase.Began, place);
        // Frames have to pass between press and release, and one more after it, so that the game
        // can see each state before the next step changes it.
        foreach (var frame in Wait(TapTime))
            yield return frame;
        _pointer.Change(PointerInput.Mouse, TouchPhase.Ended, place);
        yield return default;
    }

    private IEnumerable<NextFrame> Drag(Vector2 from, Vector2 to, float seconds)
    {
        _pointer.Change(PointerInput.Mouse, TouchPhase.Began, from);
        yield return default;
        // The first move is at the start itself. From X 100 to 300 in 2 seconds, 0.5 seconds give
        // a quarter of the way, 150. With 0 seconds the loop is skipped, and so is the division.
        for (double start = Clock.RealTime, passed = 0; passed < seconds; passed = Clock.RealTime - start)
        {
            _pointer.Change(PointerInput.Mouse, TouchPhase.Moved, Vector2.Lerp(from, to, (float)(passed / seconds)));
            yield return default;
        }
        // The loop stops short of the end, so the exact place is sent before the release.
        _pointer.Change(PointerInput.Mouse, TouchPhase.Moved, to);
        yield return default;
        _pointer.Change(PointerInput.Mouse, TouchPhase.Ended, to);
        yield return default;
    }

    private IEnumerable<NextFrame> Press(Key key)
    {
        _input.Press(key);
        yield return default;
    }

    private IEnumerable<NextFrame> TypeText(string text)
    {
        _input.Type(text);
        yield return default;
    }

    /// <summary>Lines that were logged since the last such step count too: the game may have been faster.</summary>
    private IEnumerable<NextFrame> Until(string text, float seconds)
    {
        for (var end = Clock.RealTime + seconds; ;)
        {
            // Takes lines up to and including the match and leaves later ones for the next such
            // step: of A, B and C, waiting for B leaves C. This comes before the check of the
            // time, so with 0 seconds a line already logged still counts.
            while (_heard.TryDequeue(out var line))
            {
                if (line.Contains(text, StringComparison.Ordinal))
                    yield break;
            }
            if (Clock.RealTime >= end)
                throw Fail("no such line was logged");
            yield return default;
        }
    }

    private IEnumerable<NextFrame> Resize(int width, int height)
    {
        _resize(width, height);
        yield return default;
    }

    private IEnumerable<NextFrame> Shoot(string file)
    {
        _takePicture(file);
        yield return default;
    }

    private static IEnumerable<NextFrame> Quit()
    {
        // Runs when the step is played, not when it is parsed, because the yield below makes this
        // method an iterator.
        Game.Current.Quit();
        yield return default;
    }

    /// <summary>A step hands it over to let a frame pass.</summary>
    private readonly struct NextFrame;
}
