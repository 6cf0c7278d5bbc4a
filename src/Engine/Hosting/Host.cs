using System;
using System.Threading.Tasks;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// What a game runs on: its files, its screen, its device. The headless host has no window, no sound and virtual
/// time; the desktop host has the real things.
/// </summary>
public abstract class Host : IDisposable
{
    protected Host() => Audio = new AudioMixer(RealTime);

    /// <summary>All that is loaded and is not code.</summary>
    public abstract AssetFiles Assets { get; }

    public abstract Folders Folders { get; }

    public abstract IDevice Device { get; }

    public abstract ISpriteSource Sprites { get; }

    public abstract ITextShaper Text { get; }

    public abstract IWeb Web { get; }

    /// <summary>Size of the drawing area in pixels.</summary>
    public abstract (int Width, int Height) ScreenSize { get; }

    public InputState Input { get; } = new();

    /// <summary>All that sounds; a host with a sound device opens it and pulls from it.</summary>
    public AudioMixer Audio { get; }

    /// <summary>Seconds since the start, running on whatever the game does.</summary>
    public abstract double RealTime();

    /// <summary>The device's date and time, in UTC.</summary>
    public abstract DateTime WallClock();

    /// <summary>Reads a picture that came from outside. Throws as <see cref="Png.Read"/> does for anything else.</summary>
    public virtual Texture ReadPicture(byte[] file) => Png.Read(file);

    /// <summary>Sees every frame; null when nobody looks, and then nothing is collected.</summary>
    protected internal virtual IFrameRenderer? Renderer => null;

    /// <summary>This frame is not drawn, although there is a renderer.</summary>
    protected internal virtual bool IsFrameSkipped => false;

    /// <summary>
    /// Does work that touches nothing of the game, such as a write to a slow disk, while the frames go on. In virtual
    /// time it is done at once.
    /// </summary>
    protected internal virtual Task RunAside(Action work)
    {
        work();
        return Task.CompletedTask;
    }

    /// <summary>A file could not be saved. The host frees what space it can spare, for the next try.</summary>
    protected internal virtual void MakeRoom() { }

    protected internal virtual void Begin(Game game) { }

    protected internal virtual void BeginFrame() => Input.BeginFrame();

    protected internal virtual void EndFrame() { }

    public virtual void Dispose() => GC.SuppressFinalize(this);
}

/// <summary>Carries out a frame's drawing.</summary>
public interface IFrameRenderer
{
    void Draw(DrawList list);

    /// <summary>
    /// Copies the last drawn frame into the texture, scaled to its size. The texture need not have pixels in memory.
    /// </summary>
    void Capture(Texture into);

    /// <summary>False when art of the last frame is still on its way, as it may be behind a curtain.</summary>
    bool IsComplete => true;
}

/// <summary>Makes sprites of drawings, by path below assets/art without extension.</summary>
public interface ISpriteSource
{
    /// <summary>
    /// Null when there is no such drawing. A colour name behind the path gives that paint: "vehicles/car-right:blue".
    /// </summary>
    Sprite? Load(string path);

    /// <summary>Makes a sprite of a bundle's drawing.</summary>
    /// <param name="isFromOutside">Then it may take minutes to draw, and no frame waits for it to the end.</param>
    Sprite Create(string name, string svg, bool isFromOutside);

    /// <summary>The drawings of this folder, such as "districts/farm/", will be asked for soon.</summary>
    void Expect(string folder) { }

    /// <summary>Gives back the memory of a large drawing. A small one shares its sheet with others, and stays.</summary>
    void Unload(string path) { }

    /// <summary>Everything that can be loaded, a drawing in all its colours included.</summary>
    IEnumerable<string> Names { get; }
}
