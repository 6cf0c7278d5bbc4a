using System;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>Runs a game in a window of the player's desktop.</summary>
public sealed partial class DesktopHost : Host
{
    private const double FrameTime = 1 / 60.0;

    /// <summary>In milliseconds. What the first scenes show is drawn before what may be needed later.</summary>
    private const int DrawAheadDelay = 1000;

    private static readonly PosixSignal[] _quitSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    private readonly string _title;
    private readonly DesktopOptions _options;
    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly DateTimeOffset _startTime = TimeProvider.System.GetUtcNow();
    private readonly TimeSpan _dateShift;
    private readonly LogFiles _logs;
    private readonly PointerInput _pointer;
    private readonly HttpWeb _web = new();
    private readonly SvgSprites _sprites;

    // The first picture mostly has no letters, and loading fonts meanwhile would hold up the window.
    private readonly Lazy<SkiaTextShaper> _text = new(() => new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts")));

    private Game _game = null!;
    private WindowOpener _opener = null!;
    private SdlWindow _window = null!;
    private FramePacer _pacer = null!;
    private DrawnFrames _frames = null!;
    private GlRenderer? _renderer;
    private SdlSound? _sound;
    private PosixSignalRegistration[] _signals = [];
    private ScriptPlayer? _script;
    private string? _wantedPicture;
    private double _virtualTime;
    private double _lastFrame;
    private bool _isInFrame;
    private bool _isClosing;

    /// <param name="title">Of the window; the folders have its name too.</param>
    public DesktopHost(string title, DesktopOptions options)
    {
        (_title, _options) = (title, options);
        _dateShift = options.Date?.ToUniversalTime() - _startTime.UtcDateTime ?? TimeSpan.Zero;
        Folders = options.GetFolders(title);
        _sprites = new SvgSprites(Assets, Folders.Cache);
        _logs = new LogFiles(Folders);
        _pointer = new PointerInput(Input);
        Device = new DesktopDevice(Folders);
    }

    /// <summary>With the time that the game's thread took before it waits for the screen, and the number of draw calls.</summary>
    public event Action<TimeSpan, int>? FrameDone;

    public override AssetFiles Assets { get; } = FolderAssets.BesideProgram();

    public override Folders Folders { get; }

    public override IDevice Device { get; }

    public override ISpriteSource Sprites => _sprites;

    public override ITextShaper Text => _text.Value;

    public override IWeb Web => field ??= new StandInWeb(_web);

    public override (int Width, int Height) ScreenSize => _size;

    protected override IFrameRenderer? Renderer => _renderer;

    protected override bool IsFrameSkipped => _isClosing || (_wantedPicture is null && _frames is { IsSkipped: true });

    protected override Task RunAside(Action work) => Task.Run(work);

    protected override void MakeRoom() => _sprites.Cache.GiveWay();

    /// <summary>Virtual with <c>--fast</c>: a sixtieth of a second each frame.</summary>
    public override double RealTime() => _options.IsFast ? _virtualTime : Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public override DateTime WallClock()
        => (_options.IsFast ? _startTime.AddSeconds(_virtualTime) : TimeProvider.System.GetUtcNow()).UtcDateTime + _dateShift;

    public override Texture ReadPicture(byte[] file) => Photo.Read(file);

    /// <summary>
    /// Opens the window and runs the game from its first scene to its end. The answer is the status for the system: 1
    /// when the script could not be played, 2 after a crash, 3 when the game is running already.
    /// </summary>
    /// <param name="home">The scene to begin with, unless the options ask for another, or for a popup or template alone.</param>
    /// <param name="prepare">Runs in the new game, before its first scene.</param>
    public int Run(TypeCatalog types, string home, Action? prepare = null)
    {
        var template = _options.Scene is { } asked && !types.Scenes.Contains(asked) ? GalleryScene.FindTemplate(types, asked)
            ?? throw new FormatException($"There is no scene, popup or template {asked}.") : null;
        using var dataLock = new DataLock(Folders.Data);
        if (dataLock.IsHeldByAnother)
        {
            ReportSecondCopy();
            return 3;
        }
        try
        {
            _game = new Game(this, types, _options.Seed ?? (ulong)_startTime.Ticks);
            prepare?.Invoke();
            GalleryScene.Template = template;
            _game.Scenes.Load(template is null ? _options.Scene ?? home : GalleryScene.Name);
            RunFrames();
            return 0;
        }
        catch (ScriptException fault)
        {
            Log.Error(fault.Message);
            return 1;
        }
        catch (Exception fault) when (_game is not null)
        {
            ReportCrash(fault);
            return 2;
        }
        finally
        {
            _game?.Dispose();
        }
    }

    protected override void Begin(Game game)
    {
        _game = game;
        MakeRoom();
        _logs.Begin();
        AppDomain.CurrentDomain.UnhandledException += OnThreadCrashed;
        game.Logged += _logs.Write;
        if (_options.Script is { } file)
        {
            _script = new ScriptPlayer(file, ScriptPlayer.Read(file), _pointer, Input, picture => _wantedPicture = picture,
                (width, height) => _window.Resize(width, height));
            game.Logged += _script.Hear;
        }
        _opener = new WindowOpener(_title, _options, Folders);
        TakeSize((_opener.Place.Width, _opener.Place.Height));
        // The device comes after the first picture. What sounds before is heard then.
        Audio.IsOpen = !_options.IsFast;
    }

    private void RunFrames()
    {
        // This frame builds the first scene, whose pictures are then drawn or fetched on other cores while the window opens.
        _virtualTime += FrameTime;
        _game.Frame(FrameTime);
        OpenWindow();
        _frames = new DrawnFrames(_game, RealTime, _options.IsFast);
        for (_lastFrame = RealTime(); !_game.IsQuitting;)
        {
            _window.TakeEvents(this);
            if (!_isAway || _isDrawingNeeded)
                RunFrame();
            else if (!SdlWindow.WaitForEvents(seconds: 0.5))
                _sound?.Close();
        }
        _isClosing = true;
        _game.Finish();
    }

    private void RunFrame()
    {
        _isInFrame = true;
        _isDrawingNeeded = false;
        _virtualTime += FrameTime;
        _script?.Advance();
        _frames.BeginFrame();
        var now = RealTime();
        _game.Frame(_isAway ? 0 : now - _lastFrame);
        _lastFrame = now;
        // To begin anew after a tap brings back an on-screen keyboard that the player has put away. Not earlier: an input method may still
        // answer the tap.
        if (Input.Touch is { Phase: TouchPhase.Ended })
            _window.TakeText(null);
        if (Input.Touch is null or { Phase: TouchPhase.Ended })
            _window.TakeText(InputField.FocusedArea);
        FrameDone?.Invoke(TimeSpan.FromSeconds(RealTime() - now), _renderer!.DrawCalls);
        if (!IsFrameSkipped)
            ShowFrame();
        _isInFrame = false;
    }

    private void OpenWindow()
    {
        _window = _opener.Open();
        _window.Synchronise(!_options.IsFast);
        _pacer = new FramePacer(RealTime, Sdl.Wait, _window.Swap);
        _renderer = new GlRenderer(SdlWindow.GetProcAddress);
        TakeSize(_window.PixelSize);
    }

    private void ShowFrame()
    {
        var isFirst = !_frames.HasShown;
        if (isFirst)
            _window.Show();
        if (_wantedPicture is not null)
            TakePicture(_wantedPicture);
        _wantedPicture = null;
        if (_options.IsFast || _frames.IsInHaste)
            _window.Swap();
        else
            _pacer.Swap(_window.RefreshRate);
        // A processor that draws would fall behind, as nothing else holds a script up.
        if (_options.Script is not null)
            _renderer!.Finish();
        _sprites.EndFrame();
        if (_frames.Show())
            Log.Info($"Showing {_frames.Scene.Name}");
        if (isFirst)
            CompleteStart();
    }

    private void TakePicture(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            _renderer!.SaveScreenshot(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ScriptException($"{file} could not be written: {fault.Message}");
        }
    }

    /// <summary>What can wait until there is something to see.</summary>
    private void CompleteStart()
    {
        _opener.EndStart();
        Log.Info($"{_title} {Device.Version} on {Device.System}, {_renderer!.Driver}, {Clock.Now:yyyy-MM-dd HH:mm}");
        _signals = Array.ConvertAll(_quitSignals, signal => PosixSignalRegistration.Create(signal, Quit));
        if (!_options.IsFast)
            _sound = new SdlSound(_game);
        Task.Run(async () =>
        {
            _ = _text.Value;
            // Windows shows the one in the program's file, which was drawn for each size.
            if (!OperatingSystem.IsWindows() && _sprites.GetBitmap("icons/app") is { } icon)
                _game.Post(() => _window.SetIcon(icon));
            if (_options.IsFast)
                return;
            await Task.Delay(DrawAheadDelay).ConfigureAwait(false);
            _sprites.BeginDrawingAhead();
        });
    }

    /// <summary>The system wants the program to end: it still gets the time to save.</summary>
    private void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _game?.Quit();
    }

    private void ReportSecondCopy()
    {
        var message = $"{_title} is already running.";
        Console.Error.WriteLine(message);
        if (_options.Script is null)
            Sdl.ShowError(_title, message);
    }

    /// <summary>The end of another thread is the end of the program.</summary>
    private void OnThreadCrashed(object sender, UnhandledExceptionEventArgs crash)
        => _logs.WriteCrash(WallClock(), Device.Version, _game.Scenes.Active.Name, (Exception)crash.ExceptionObject, []);

    private void ReportCrash(Exception fault)
    {
        // The window may still be dragged while the player reads, but no frame follows.
        _game.Quit();
        Log.Error($"The game has crashed: {fault}");
        var file = _logs.WriteCrash(WallClock(), Device.Version, _game.Scenes.Active.Name, fault, _game.LogLines);
        var reason = fault.GetBaseException().Message;
        if (_options.Script is null)
            Sdl.ShowError(_title, $"{_title} had to stop. We are sorry!\n\n{reason}\n\nThe details are in {file ?? Folders.Logs}");
    }

    public override void Dispose()
    {
        foreach (var signal in _signals)
            signal.Dispose();
        _sound?.Dispose();
        if (_window is not null)
        {
            _opener.Remember(_window.Place);
            _renderer?.Dispose();
            _window.Dispose();
        }
        _web.Dispose();
        AppDomain.CurrentDomain.UnhandledException -= OnThreadCrashed;
        _logs.Dispose();
        base.Dispose();
    }
}
