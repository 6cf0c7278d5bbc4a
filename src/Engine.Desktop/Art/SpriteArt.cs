using System;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>
/// What stands behind the texture of a drawing. The game sees a texture for each drawing; its pixels lie on a sheet of the
/// renderer while they are needed, and come from the cache again when they have had to make room.
/// </summary>
internal sealed class SpriteArt
{
    private readonly SvgSprites _owner;
    private readonly Drawing _drawing;
    private Task<(ArtPicture Picture, string? Fault)>? _work;
    private int _workScale;

    public SpriteArt(SvgSprites owner, Drawing drawing)
    {
        (_owner, _drawing) = (owner, drawing);
        Texture = new Texture(ArtPicture.WithEdge(drawing.Width), ArtPicture.WithEdge(drawing.Height), name: drawing.Name)
        {
            IsPremultiplied = true,
            RendererData = this,
        };
    }

    /// <summary>In units that are the same at any resolution, edge included.</summary>
    public Texture Texture { get; }

    /// <summary>A backdrop, which shares no sheet with others.</summary>
    public bool IsLarge => int.Max(_drawing.Width, _drawing.Height) > 1000;

    /// <summary>Pixels for two units, as the renderer should show it next.</summary>
    public int Scale => _owner.Scale;

    /// <summary>Where it lies, and there its lower left corner.</summary>
    public (ArtSheet Sheet, int X, int Y)? Place { get; set; }

    /// <summary>The number of the frame.</summary>
    public long LastDrawn { get; set; }

    /// <summary>Its picture is on its way, and taking it now would mean to wait.</summary>
    public bool IsComing => _work is { IsCompleted: false };

    /// <summary>No frame waits for it any longer, and nothing is shown in its place.</summary>
    public bool IsLate { get; private set; }

    /// <summary>Begins to draw it, or to fetch it from the cache, unless that is under way.</summary>
    public void Fetch(int scale)
    {
        if (_work is not null && _workScale == scale)
            return;
        Drop();
        _workScale = scale;
        _work = Task.Factory.StartNew(() => (_owner.Cache.Get(_drawing, scale, out var fault, isUrgent: !_drawing.IsFromOutside), fault),
            default, TaskCreationOptions.DenyChildAttach, _drawing.IsFromOutside ? _owner.ForOutside : TaskScheduler.Default);
    }

    /// <summary>
    /// True when it can be taken. A drawing from outside may take minutes, so only the first frame that needs it waits for it, and not
    /// longer than this.
    /// </summary>
    public bool IsReady(TimeSpan patience)
    {
        IsLate = _drawing.IsFromOutside && !_work!.Wait(IsLate || patience < TimeSpan.Zero ? TimeSpan.Zero : patience);
        return !IsLate;
    }

    /// <summary>Waits for the picture. The caller disposes of it.</summary>
    public ArtPicture Take(int scale)
    {
        Fetch(scale);
        var (picture, fault) = _work!.Result;
        _work = null;
        if (fault is not null)
            Log.Error(fault);
        return picture;
    }

    /// <summary>Lets go of a picture that was fetched and not taken.</summary>
    public void Drop()
    {
        _work?.ContinueWith(static work => work.Result.Picture.Dispose(), TaskScheduler.Default);
        _work = null;
    }
}
