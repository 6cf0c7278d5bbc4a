using System.Collections.Generic;
using System.Threading.Tasks;

namespace Engine.Desktop;

/// <summary>
/// A texture with many drawings, which join it when they are first asked for: what is seen together lies together. Places
/// are in units that are the same at any resolution.
/// </summary>
internal sealed class ArtSheet
{
    private readonly List<Place> _places = [];
    private readonly ShelfPacker _packer;
    private readonly SvgSprites _owner;
    private int _handedOut;

    public ArtSheet(SvgSprites owner, int width, int height)
    {
        _owner = owner;
        _packer = new ShelfPacker(width, height);
        Texture = new Texture(width, height, name: "drawings") { IsPremultiplied = true, RendererData = this };
    }

    public Texture Texture { get; }

    /// <summary>False for the sheet of one large drawing.</summary>
    public bool IsShared { get; init; } = true;

    /// <summary>What the renderer holds of it.</summary>
    public GlTexture? Uploaded { get; set; }

    /// <summary>Pixels for two units, as the renderer should show it next.</summary>
    public int Scale => _owner.Scale;

    public bool HasNews => _handedOut < _places.Count;

    public bool TryAdd(Drawing drawing, out Rect area)
    {
        area = default;
        if (!_packer.TryPlace(ArtPicture.WithEdge(drawing.Width), ArtPicture.WithEdge(drawing.Height), out var x, out var y))
            return false;
        _places.Add(new Place(drawing, x, y));
        // An odd height leaves a free row below.
        var size = drawing.Header.Size * drawing.Header.Detail;
        area = new Rect(new(x + ArtPicture.Edge, y + ArtPicture.Edge + drawing.Height - size.Y), size);
        return true;
    }

    /// <summary>Begins to get the pixels of the drawing that was added last, which would otherwise wait for the renderer.</summary>
    public void FetchNewest() => _places[^1].Prepare(_owner.Cache, Scale);

    /// <summary>Gives back the memory of its pixels. Its sprites stay good: it is filled again when one of them is drawn.</summary>
    public void Free()
    {
        Uploaded?.Free();
        Uploaded = null;
        foreach (var place in _places)
            place.Drop();
    }

    /// <summary>The renderer has a new, empty texture for it.</summary>
    public void StartAnew() => _handedOut = 0;

    /// <summary>The pictures that came since the last call, with their places in pixels. Each is good until the next.</summary>
    public IEnumerable<(ArtPicture Picture, int X, int Y)> TakeNews(int scale)
    {
        var news = _places[_handedOut..];
        _handedOut = _places.Count;
        foreach (var place in news)
            place.Prepare(_owner.Cache, scale);
        foreach (var place in news)
        {
            using var picture = place.Take(out var fault);
            yield return (picture, place.X * scale / 2, place.Y * scale / 2);
            if (fault is not null)
                Log.Error(fault);
        }
    }

    /// <summary>Where a drawing lies.</summary>
    /// <param name="x">Of the lower left corner, edge included.</param>
    private sealed class Place(Drawing drawing, int x, int y)
    {
        private Task<(ArtPicture Picture, string? Fault)>? _work;
        private int _workScale;

        public int X => x;

        public int Y => y;

        /// <summary>Begins to draw it, or to fetch it from the cache, unless that is under way.</summary>
        public void Prepare(ArtCache cache, int scale)
        {
            if (_work is not null && _workScale == scale)
                return;
            Drop();
            _workScale = scale;
            _work = Task.Run(() => (cache.Get(drawing, scale, out var fault), fault));
        }

        public void Drop()
        {
            _work?.ContinueWith(static work => work.Result.Picture.Dispose(), TaskScheduler.Default);
            _work = null;
        }

        public ArtPicture Take(out string? fault)
        {
            (var picture, fault) = _work!.Result;
            _work = null;
            return picture;
        }
    }
}
