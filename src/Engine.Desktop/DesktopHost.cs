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

    private static readonly (int Width, int Height) designSize = (720, 1280);
    private static readonly (int Width, int Height) smallestSize = (320, 480);

    private readonly string title;
    private readonly DesktopOptions options;
    private readonly long start = Stopwatch.GetTimestamp();
    private readonly DateTimeOffset startTime = TimeProvider.System.GetUtcNow();
    private readonly LogFiles logs;
    private readonly WindowSettings settings;
    private readonly PointerInput pointer;
    private readonly HttpWeb web = new();

    private readonly SvgSprites sprites;

    // The first picture mostly has no letters, and loading fonts meanwhile would hold up the window.
    private readonly Lazy<SkiaTextShaper> text = new(() => new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts")));

    private Game game = null!;
    private SdlWindow window = null!;
    private FramePacer pacer = null!;
    private GlRenderer? renderer;
    private SdlSound? sound;
    private PosixSignalRegistration? interrupt, terminate;
    private ScriptPlayer? script;
    private WindowPlace place = new(designSize.Width, designSize.Height);
    private string? wantedPicture;
    private double virtualTime;
    private Scene drawnScene = null!;
    private Scene? shownScene;

    /// <param name="title">Of the window; the folders have its name too.</param>
    public DesktopHost(string title, DesktopOptions options)
    {
        (this.title, this.options) = (title, options);
        Folders = options.GetFolders(title);
        sprites = new SvgSprites(Assets, Folders.Cache);
        logs = new LogFiles(Folders);
        settings = new WindowSettings(Folders);
        pointer = new PointerInput(Input);
        Device = new DesktopDevice(Folders, () => PixelsPerDesignPixel);
    }

    public override AssetFiles Assets { get; } = FolderAssets.BesideProgram();

    public override Folders Folders { get; }

    public override IDevice Device { get; }

    public override ISpriteSource Sprites => sprites;

    public override ITextShaper Text => text.Value;

    public override IWeb Web => web;

    public override (int Width, int Height) ScreenSize => size;

    protected override IFrameRenderer? Renderer => renderer;

    protected override Task RunAside(Action work) => Task.Run(work);

    private float PixelsPerDesignPixel
        => Math.Min(size.Width / (float)designSize.Width, size.Height / (float)designSize.Height);

    /// <summary>Virtual with <c>--fast</c>: a sixtieth of a second each frame.</summary>
    public override double RealTime() => options.IsFast ? virtualTime : Stopwatch.GetElapsedTime(start).TotalSeconds;

    public override DateTime WallClock()
        => options.IsFast ? startTime.UtcDateTime + TimeSpan.FromSeconds(virtualTime) : TimeProvider.System.GetUtcNow().UtcDateTime;

    protected override void Begin(Game game)
    {
        this.game = game;
        logs.Begin();
        AppDomain.CurrentDomain.UnhandledException += OnThreadCrashed;
        game.Logged += logs.Write;
        if (options.Script is { } file)
        {
            script = new ScriptPlayer(file, ScriptPlayer.Read(file), pointer, Input, picture => wantedPicture = picture);
            game.Logged += script.Hear;
        }
        OpenWindow();
        // The device comes after the first picture. What sounds before is heard then.
        Audio.IsOpen = !options.IsFast;
    }

    private void OpenWindow()
    {
        var plain = new WindowPlace(designSize.Width, designSize.Height);
        var hasFailed = settings.HasLastStartFailed;
        settings.BeginStart();
        if (hasFailed)
            Log.Warning("The last start failed before its first picture: the window opens with plain settings.");
        place = hasFailed ? plain : settings.Load() ?? plain;
        if (options.Size is { } asked)
            place = new WindowPlace(asked.Width, asked.Height);
        try
        {
            window = new SdlWindow(title, place, smallestSize, isHighDensity: !hasFailed);
        }
        catch (SdlException fault) when (!hasFailed)
        {
            Log.Warning($"{fault.Message}. Trying plain settings.");
            window = new SdlWindow(title, place = plain, smallestSize, isHighDensity: false);
        }
        if (place.X is null && options.Size is null && script is null)
            window.FitToDisplay();
        var isSynchronised = window.Synchronise(!options.IsFast);
        pacer = new FramePacer(RealTime, Sdl.Wait, isSynchronised, window.RefreshRate);
        renderer = new GlRenderer(SdlWindow.GetProcAddress);
        TakeSize();
    }

    /// <summary>
    /// Opens the window and runs the game from its first scene to its end. The answer is the status for the system: 1
    /// when the script could not be played, 2 after a crash.
    /// </summary>
    /// <param name="home">The scene to begin with, unless the options ask for another, or for a popup or template alone.</param>
    public int Run(TypeCatalog types, string home)
    {
        var template = options.Scene is { } asked && !types.Scenes.Contains(asked) ? GalleryScene.FindTemplate(types, asked)
            ?? throw new FormatException($"There is no scene, popup or template {asked}.") : null;
        try
        {
            game = new Game(this, types, options.Seed ?? (ulong)startTime.Ticks);
            GalleryScene.Template = template;
            game.Scenes.Load(template is null ? options.Scene ?? home : GalleryScene.Name);
            RunFrames();
            return 0;
        }
        catch (ScriptException fault)
        {
            Log.Error(fault.Message);
            return 1;
        }
        catch (Exception fault) when (game is not null)
        {
            ReportCrash(fault);
            return 2;
        }
        finally
        {
            game?.Dispose();
        }
    }

    /// <summary>The system wants the program to end: it still gets the time to save.</summary>
    private void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        game?.Quit();
    }

    private void RunFrames()
    {
        var last = RealTime();
        while (!game.IsQuitting)
        {
            window.TakeEvents(this);
            if (isAway && !isDrawingNeeded)
            {
                SdlWindow.WaitForEvents(seconds: 0.5);
                last = RealTime();
                continue;
            }
            isDrawingNeeded = false;
            virtualTime += FrameTime;
            var now = RealTime();
            game.Frame(isAway ? 0 : now - last);
            last = now;
        }
    }

    /// <summary>The end of another thread is the end of the program.</summary>
    private void OnThreadCrashed(object sender, UnhandledExceptionEventArgs crash)
        => logs.WriteCrash(WallClock(), Device.Version, game.Scenes.Active.Name, (Exception)crash.ExceptionObject, []);

    private void ReportCrash(Exception fault)
    {
        Log.Error($"The game has crashed: {fault}");
        var file = logs.WriteCrash(WallClock(), Device.Version, game.Scenes.Active.Name, fault, game.LogLines);
        if (options.Script is null)
            Sdl.ShowError(title, $"{title} had to stop. We are sorry!\n\n{fault.Message}\n\nThe details are in {file ?? Folders.Logs}");
    }

    protected override void BeginFrame()
    {
        drawnScene = game.Scenes.Active;
        script?.Advance();
        base.BeginFrame();
    }

    protected override void EndFrame()
    {
        // The first scene was built just now, at the end of this frame, so there is nothing to see yet.
        if (Clock.FrameCount == 1)
            return;
        var isFirst = shownScene is null;
        if (isFirst)
            window.Show();
        if (wantedPicture is not null)
            TakePicture(wantedPicture);
        wantedPicture = null;
        window.Swap();
        if (shownScene != drawnScene)
            Log.Info($"Showing {drawnScene.Name}");
        shownScene = drawnScene;
        if (isFirst)
            CompleteStart();
        if (!options.IsFast)
            pacer.EndFrame();
    }

    /// <summary>What can wait until there is something to see.</summary>
    private void CompleteStart()
    {
        settings.EndStart();
        Log.Info($"{title} {Device.Version} on {Device.System}");
        interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        if (!options.IsFast)
            sound = new SdlSound(game);
        Task.Run(async () =>
        {
            _ = text.Value;
            if (sprites.GetBitmap("icons/app") is { } icon)
                game.Post(() => window.SetIcon(icon));
            await Task.Delay(DrawAheadDelay).ConfigureAwait(false);
            sprites.DrawAhead();
        });
    }

    private void TakePicture(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            renderer!.SaveScreenshot(file);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new ScriptException($"{file} could not be written: {fault.Message}");
        }
    }

    public override void Dispose()
    {
        interrupt?.Dispose();
        terminate?.Dispose();
        sound?.Dispose();
        if (window is not null)
        {
            if (options.Size is null && script is null)
                settings.Save(window.GetPlace(place));
            renderer?.Dispose();
            window.Dispose();
        }
        web.Dispose();
        AppDomain.CurrentDomain.UnhandledException -= OnThreadCrashed;
        logs.Dispose();
        base.Dispose();
    }
}
