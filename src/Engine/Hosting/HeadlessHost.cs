using System;
using System.IO;

namespace Engine;

/// <summary>
/// Runs a game without window or sound, in virtual time: as fast as the processor can, and always the same.
/// </summary>
public class HeadlessHost : Host
{
    private readonly PlainTextShaper _letters = new();

    /// <summary>The same time of day in every time zone.</summary>
    private readonly DateTime _start = new DateTime(2027, 1, 4, 9, 0, 0).ToUniversalTime();
    private double _time;

    public HeadlessHost(AssetFiles? assets = null, Folders? folders = null)
    {
        Assets = assets ?? new MemoryAssets();
        Folders = folders ?? Folders.Temporary();
        Sprites = new SvgSizes(Assets);
    }

    public override AssetFiles Assets { get; }

    public override Folders Folders { get; }

    public override TestDevice Device { get; } = new();

    public override ISpriteSource Sprites { get; }

    public override ITextShaper Text => _letters;

    /// <summary>Signs for which this machine pretends to have no font.</summary>
    public string MissingSigns
    {
        get => _letters.MissingSigns;
        set => _letters.MissingSigns = value;
    }

    public override TestWeb Web { get; } = new();

    public override (int Width, int Height) ScreenSize => Size;

    /// <summary>Change it as a player would drag the window's edge.</summary>
    public (int Width, int Height) Size { get; set; } = (720, 1280);

    /// <summary>Gets what a window would show; null, and then nothing is drawn.</summary>
    public IFrameRenderer? Watcher { get; set; }

    protected internal override IFrameRenderer? Renderer => Watcher;

    public override double RealTime() => _time;

    public override DateTime WallClock() => _start + WallClockOffset + TimeSpan.FromSeconds(_time);

    /// <summary>Set the clock forward or back, as a player can.</summary>
    public TimeSpan WallClockOffset { get; set; }

    /// <summary>Runs frames of a sixtieth of a second.</summary>
    public void Run(Game game, double seconds)
    {
        const double Frame = 1 / 60.0;
        for (var frames = Math.Max(1, (int)Math.Round(seconds / Frame)); frames > 0 && !game.IsQuitting; frames--)
            Step(game, Frame);
    }

    /// <summary>Runs one frame of the given length.</summary>
    public void Step(Game game, double seconds)
    {
        _time += seconds;
        game.Frame(seconds);
    }

    /// <summary>Removes what its games have written. Not by itself: the next game on the host may go on with it.</summary>
    public void DeleteFiles()
    {
        if (Directory.Exists(Folders.Data))
            Directory.Delete(Folders.Data, recursive: true);
    }
}
