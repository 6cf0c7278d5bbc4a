using System;
using System.IO;
using Engine;
using Engine.Desktop;

/// <summary>Virtual time, but real letters and drawings, and every frame is put together as for a window.</summary>
internal sealed class DrawingHost : HeadlessHost, IFrameRenderer
{
    public DrawingHost(AssetFiles? assets = null) : base(assets ?? FolderAssets.BesideProgram())
    {
        Watcher = this;
        Sprites = new SvgSprites(Assets, Folders.Cache);
    }

    public override ISpriteSource Sprites { get; }

    public override ITextShaper Text { get; } = new SkiaTextShaper(Path.Combine(AppContext.BaseDirectory, "fonts"));

    public DrawList LastFrame { get; private set; } = null!;

    void IFrameRenderer.Draw(DrawList list) => LastFrame = list;

    void IFrameRenderer.Capture(Texture into) { }
}
