using System;
using System.Collections.Concurrent;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// One running game with all its state. It belongs to the thread that made it; several run side by side, each on its
/// own thread. Give it its frames with <see cref="Frame"/>.
/// </summary>
public sealed class Game : IDisposable
{
    [ThreadStatic]
    private static Game? _current;

    /// <summary>After so many seconds of a frame, the posted calls that are left wait for the next one.</summary>
    private const double PostedCallsTime = 0.004;

    private const double LastFrameTime = 1 / 60.0;

    /// <summary>A quarter of a minute, which takes much less when nothing is drawn.</summary>
    private const int MostLastFrames = 900;

    private readonly ConcurrentQueue<Action> _posted = new();
    private readonly Queue<LogLine> _logLines = new();
    private object?[] _slots = new object?[64];
    private int _lastId;
    private (int Width, int Height) _fittedSize;

    public Game(Host host, TypeCatalog types, ulong seed = 1)
    {
        if (_current is not null)
            throw new InvalidOperationException("This thread runs a game already; end it first.");
        _current = this;
        Host = host;
        Types = types;
        Rules = new Dice(seed);
        Effects = new Dice(seed + 1);
        Clock = new GameClock { RealTime = host.RealTime, WallClock = host.WallClock };
        LifeCycle = new LifeCycle(this);
        Scenes = new SceneManager(this);
        Preferences = new PreferenceStore(PreferenceStore.PathIn(host.Folders));
        host.Begin(this);
    }

    /// <summary>The game that runs on this thread.</summary>
    public static Game Current => _current ?? throw new InvalidOperationException(
        "No game runs on this thread. Work that ends elsewhere comes back through Post of the game it belongs to.");

    public static bool IsRunning => _current is not null;

    public Host Host { get; }

    public TypeCatalog Types { get; }

    public SceneManager Scenes { get; }

    public IReadOnlyCollection<LogLine> LogLines => _logLines;

    /// <summary>Raised for each line as soon as it is written.</summary>
    public event Action<LogLine>? Logged;

    /// <summary>Somebody asked for the end; the host closes after this frame.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Whether something is under way that the end of the game must not cut short. Asked when it ends.</summary>
    public Func<bool>? IsUnfinished { get; set; }

    /// <summary>Calls have been posted, and wait for the next frame.</summary>
    public bool HasPostedCalls => !_posted.IsEmpty;

    internal GameClock Clock { get; }

    internal Dice Rules { get; }

    internal Dice Effects { get; }

    internal LifeCycle LifeCycle { get; }

    internal FrameLoop Frames { get; } = new();

    internal RoutineRunner Routines { get; } = new();

    internal PreferenceStore Preferences { get; }

    internal Stack<Scene?> ConstructionScenes { get; } = new();

    internal int NextId() => ++_lastId;

    internal Slot<T> Slot<T>(int index, Func<T>? initial)
    {
        if (index < _slots.Length && _slots[index] is { } slot)
            return (Slot<T>)slot;
        var made = new Slot<T>(initial is null ? default! : initial());
        if (index >= _slots.Length)
            Array.Resize(ref _slots, Math.Max(index + 1, _slots.Length * 2));
        _slots[index] = made;
        return made;
    }

    internal void WriteLog(LogLine line)
    {
        if (_logLines.Count == 1000)
            _logLines.Dequeue();
        _logLines.Enqueue(line);
        Logged?.Invoke(line);
    }

    /// <summary>The one way back from another thread: runs at the beginning of the next frame. Call it from anywhere.</summary>
    public void Post(Action action) => _posted.Enqueue(action);

    /// <summary>One frame, from the input to the end of drawing.</summary>
    public void Frame(double seconds)
    {
        Clock.BeginFrame(seconds);
        Host.BeginFrame();
        // The first frame of a scene has enough to do.
        if (!Scenes.IsActiveNew)
            RunPosted();
        Frames.BeginFrame();
        LifeCycle.StartNewOnes();
        UiPointer.Run();

        var frameTime = Clock.DeltaTime;
        while (Clock.TakeFixedStep(frameTime))
        {
            Frames.Run(FrameCallback.Fixed);
            Routines.Run(PauseKind.FixedStep);
        }
        Frames.Run(FrameCallback.Frame);
        Routines.Run(PauseKind.NextFrame);
        Frames.Run(FrameCallback.Animation);
        LifeCycle.StartNewOnes();
        // Late callbacks read the layout, and this may be the last frame for a while: a window without the focus may get no other.
        if (_fittedSize != Host.ScreenSize)
        {
            _fittedSize = Host.ScreenSize;
            CanvasScaler.FitAll();
        }
        Frames.Run(FrameCallback.Late);

        CanvasScaler.FitAll();
        LayoutQueue.Run();
        DrawOrder.Draw(Host.IsFrameSkipped ? null : Host.Renderer);
        Routines.Run(PauseKind.FrameEnd);
        LifeCycle.RemoveDestroyed();
        Scenes.SwitchIfDue();
        Preferences.SaveIfDue();
        Host.EndFrame();
    }

    private void RunPosted()
    {
        var end = Clock.RealTime() + PostedCallsTime;
        for (var left = _posted.Count; left > 0 && Clock.RealTime() <= end && _posted.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception fault)
            {
                Log.Error($"A call from another thread failed: {fault}");
            }
        }
    }

    public void Pause(bool paused)
    {
        Host.Audio.IsPaused = paused;
        Frames.Run(FrameCallback.AppPaused, paused);
        if (paused)
            Preferences.Save();
    }

    public void Focus(bool focused) => Frames.Run(FrameCallback.AppFocus, focused);

    /// <summary>Ends the game after this frame.</summary>
    public void Quit() => IsQuitting = true;

    /// <summary>For a host whose player has closed the game: what he has begun comes to its end, undrawn and as fast as it can.</summary>
    public void Finish()
    {
        Quit();
        Host.Audio.IsPaused = true;
        for (var left = MostLastFrames; left > 0 && IsUnfinished?.Invoke() == true; left--)
            Frame(LastFrameTime);
    }

    /// <summary>Tells everyone that the game ends, and frees the thread for another.</summary>
    public void Dispose()
    {
        if (!ReferenceEquals(_current, this))
            return;
        IsQuitting = true;
        Frames.BeginFrame();
        Frames.Run(FrameCallback.AppQuit);
        Preferences.Save();
        Host.Dispose();
        _current = null;
    }
}
