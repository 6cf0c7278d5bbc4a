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

    private const int FastFramesPerDrawing = 30;

    /// <summary>In which a new scene begins.</summary>
    private const int StartFrames = 2;

    private static readonly (int Width, int Height) _designSize = (720, 1280);
    private static readonly (int Width, int Height) _smallestSize = (320, 480);
    private static readonly WindowPlace _plainPlace = new(_designSize.Width, _designSize.Height);
    private static readonly PosixSignal[] _quitSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    private readonly string _title;
    private readonly DesktopOptions _options;
    private readonly long _start = Stopwatch.GetTimestamp();
    private readonly DateTimeOffset _startTime = TimeProvider.System.GetUtcNow();
    private readonly TimeSpan _dateShift;
    private readonly LogFiles _logs;
    private readonly WindowSettings _settings;
    private readonly PointerInput _pointer;
    private readonly HttpWeb _web = new();
    private readonly SvgSprites _sprites;

    // The first picture mostly has no letters, and loading fonts meanwhile would hold up the window.
    private readonly Lazy<SkiaTextShaper> _text = new(() => new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts")));

    private Game _game = null!;
    private SdlWindow _window = null!;
    private FramePacer _pacer = null!;
    private GlRenderer? _renderer;
    private SdlSound? _sound;
    private PosixSignalRegistration[] _signals = [];
    private ScriptPlayer? _script;
    private WindowPlace _place = _plainPlace;
    private bool _hasLastStartFailed;
    private string? _wantedPicture;
    private double _virtualTime;
    private long _frameStart;
    private Scene _drawnScene = null!;
    private Scene? _shownScene;
    private Scene? _firstScene;
    private double _shownTime;
    private bool _isBetweenPictures;
    private int _sceneFrames;
    private bool _isClosing;

    /// <param name="title">Of the window; the folders have its name too.</param>
    public DesktopHost(string title, DesktopOptions options)
    {
        (_title, _options) = (title, options);
        _dateShift = options.Date?.ToUniversalTime() - _startTime.UtcDateTime ?? TimeSpan.Zero;
        Folders = options.GetFolders(title);
        _sprites = new SvgSprites(Assets, Folders.Cache) { IsShown = true };
        _logs = new LogFiles(Folders);
        _settings = new WindowSettings(Folders);
        _pointer = new PointerInput(Input);
        Device = new DesktopDevice(Folders, () => PixelsPerDesignPixel);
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

    /// <summary>Drawing is most of what a fast script costs, so it draws only its pictures and a sample of the other frames.</summary>
    protected override bool IsFrameSkipped
        => _isClosing || (_wantedPicture is null && (IsSwitching || (_shownScene == _drawnScene
            && (_options.IsFast ? Clock.FrameCount % FastFramesPerDrawing != 0 : _isBetweenPictures))));

    /// <summary>To end a scene, to build the next one and to begin it takes frames of their own. The window keeps its picture.</summary>
    private bool IsSwitching
        => _shownScene is not null && (_sceneFrames < StartFrames || _game.Scenes.IsSwitchDue || _game.Scenes.Active != _drawnScene);

    /// <summary>Loading is a chain of answers that each take a frame, so in the first scene these don't wait for the display.</summary>
    private bool IsInHaste => _game.Scenes.Active == _firstScene && _game.HasPostedCalls;

    protected override Task RunAside(Action work) => Task.Run(work);

    protected override void MakeRoom() => _sprites.Cache.GiveWay();

    private float PixelsPerDesignPixel
        => Math.Min(_size.Width / (float)_designSize.Width, _size.Height / (float)_designSize.Height);

    /// <summary>Virtual with <c>--fast</c>: a sixtieth of a second each frame.</summary>
    public override double RealTime() => _options.IsFast ? _virtualTime : Stopwatch.GetElapsedTime(_start).TotalSeconds;

    public override DateTime WallClock()
        => (_options.IsFast ? _startTime.AddSeconds(_virtualTime) : TimeProvider.System.GetUtcNow()).UtcDateTime + _dateShift;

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
        ChoosePlace();
        // The device comes after the first picture. What sounds before is heard then.
        Audio.IsOpen = !_options.IsFast;
    }

    private void ChoosePlace()
    {
        _hasLastStartFailed = _settings.HasLastStartFailed;
        _settings.BeginStart();
        if (_hasLastStartFailed)
            Log.Warning("The last start failed before its first picture: the window opens with plain settings.");
        else
            _place = _settings.Load() ?? _plainPlace;
        if (_options.Size is { } asked)
            _place = new WindowPlace(asked.Width, asked.Height);
        _size = (_place.Width, _place.Height);
    }

    private void OpenWindow()
    {
        var isFitted = _options.Size is null && _script is null;
        try
        {
            _window = new SdlWindow(_title, _place, _smallestSize, isHighDensity: !_hasLastStartFailed, isFitted);
        }
        catch (SdlException fault) when (!_hasLastStartFailed)
        {
            Log.Warning($"{fault.Message}. Trying plain settings.");
            _window = new SdlWindow(_title, _place = _plainPlace, _smallestSize, isHighDensity: false, isFitted);
        }
        _place = _window.GetPlace(_place);
        var isSynchronised = _window.Synchronise(!_options.IsFast);
        _pacer = new FramePacer(RealTime, Sdl.Wait, isSynchronised, _window.RefreshRate);
        _renderer = new GlRenderer(SdlWindow.GetProcAddress);
        TakeSize();
    }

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

    private void ReportSecondCopy()
    {
        var message = $"{_title} is already running.";
        Console.Error.WriteLine(message);
        if (_options.Script is null)
            Sdl.ShowError(_title, message);
    }

    /// <summary>The system wants the program to end: it still gets the time to save.</summary>
    private void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _game?.Quit();
    }

    private void RunFrames()
    {
        // This frame builds the first scene, whose pictures are then drawn or fetched on other cores while the window opens.
        _virtualTime += FrameTime;
        _game.Frame(FrameTime);
        _firstScene = _game.Scenes.Active;
        OpenWindow();
        var last = RealTime();
        while (!_game.IsQuitting)
        {
            _window.TakeEvents(this);
            if (_isAway && !_isDrawingNeeded)
            {
                SdlWindow.WaitForEvents(seconds: 0.5);
                last = RealTime();
                continue;
            }
            _isDrawingNeeded = false;
            _virtualTime += FrameTime;
            var now = RealTime();
            _game.Frame(_isAway ? 0 : now - last);
            last = now;
        }
        _isClosing = true;
        _game.Finish();
    }

    /// <summary>The end of another thread is the end of the program.</summary>
    private void OnThreadCrashed(object sender, UnhandledExceptionEventArgs crash)
        => _logs.WriteCrash(WallClock(), Device.Version, _game.Scenes.Active.Name, (Exception)crash.ExceptionObject, []);

    private void ReportCrash(Exception fault)
    {
        Log.Error($"The game has crashed: {fault}");
        var file = _logs.WriteCrash(WallClock(), Device.Version, _game.Scenes.Active.Name, fault, _game.LogLines);
        if (_options.Script is null)
            Sdl.ShowError(_title, $"{_title} had to stop. We are sorry!\n\n{fault.Message}\n\nThe details are in {file ?? Folders.Logs}");
    }

    protected override void BeginFrame()
    {
        _frameStart = Stopwatch.GetTimestamp();
        _sceneFrames = _drawnScene == _game.Scenes.Active ? _sceneFrames + 1 : 0;
        _drawnScene = _game.Scenes.Active;
        _isBetweenPictures = IsInHaste && RealTime() < _shownTime + FrameTime;
        // The first frame builds the first scene, before there is a window.
        if (_window is not null)
            _script?.Advance();
        base.BeginFrame();
    }

    protected override void EndFrame()
    {
        // The first scene was built just now, at the end of this frame, so there is nothing to see yet.
        if (Clock.FrameCount == 1)
            return;
        FrameDone?.Invoke(Stopwatch.GetElapsedTime(_frameStart), _renderer!.DrawCalls);
        if (IsFrameSkipped)
            return;
        var isFirst = _shownScene is null;
        if (isFirst)
            _window.Show();
        if (_wantedPicture is not null)
            TakePicture(_wantedPicture);
        _wantedPicture = null;
        _window.Swap();
        _sprites.EndFrame();
        if (_shownScene != _drawnScene)
            Log.Info($"Showing {_drawnScene.Name}");
        (_shownScene, _shownTime) = (_drawnScene, RealTime());
        if (isFirst)
            CompleteStart();
        if (!_options.IsFast && !IsInHaste)
            _pacer.EndFrame();
    }

    /// <summary>What can wait until there is something to see.</summary>
    private void CompleteStart()
    {
        _settings.EndStart();
        Log.Info($"{_title} {Device.Version} on {Device.System}, {Clock.Now:yyyy-MM-dd HH:mm}");
        _signals = Array.ConvertAll(_quitSignals, signal => PosixSignalRegistration.Create(signal, Quit));
        if (!_options.IsFast)
            _sound = new SdlSound(_game);
        Task.Run(async () =>
        {
            _ = _text.Value;
            if (_sprites.GetBitmap("icons/app") is { } icon)
                _game.Post(() => _window.SetIcon(icon));
            if (_options.IsFast)
                return;
            await Task.Delay(DrawAheadDelay).ConfigureAwait(false);
            _sprites.BeginDrawingAhead();
        });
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

    public override void Dispose()
    {
        foreach (var signal in _signals)
            signal.Dispose();
        _sound?.Dispose();
        if (_window is not null)
        {
            if (_options.Size is null && _script is null)
                _settings.Save(_window.GetPlace(_place));
            _renderer?.Dispose();
            _window.Dispose();
        }
        _web.Dispose();
        AppDomain.CurrentDomain.UnhandledException -= OnThreadCrashed;
        _logs.Dispose();
        base.Dispose();
    }
}
