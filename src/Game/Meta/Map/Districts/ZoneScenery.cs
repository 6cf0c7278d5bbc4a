using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>All that a zone shows of its district: ground, pictures, road and the things that move.</summary>
public sealed class ZoneScenery : Component
{
    /// <summary>Wider than any window.</summary>
    internal const float Width = 96;

    /// <summary>The pictures are drawn at half their size.</summary>
    private const float PictureScale = 2;

    /// <summary>Neighbouring pictures overlap, so that no bare strip shows between them.</summary>
    private const float SidePitch = MapLayout.PictureWidth - 0.8f;
    private const float SkinPitch = MapLayout.ZoneHeight - 0.04f;
    private const int SidesEach = 3;

    private readonly List<SpriteRenderer> _sides = [];
    private readonly List<SpriteRenderer> _things = [];
    private SpriteRenderer _ground = null!;
    private SpriteRenderer _edge = null!;
    private SpriteRenderer _picture = null!;
    private MapRoad _road = null!;
    private MapThing[] _shown = [];
    private ZoneLook? _waitingSides;
    private District? _owner;

    private enum Order
    {
        Ground = -10,
        Side,
        Picture,
        Edge,
        Road,
        Thing,
    }

    public void Build()
    {
        _ground = Add(gameObject.Child("Ground").Filled(Color.White, Width, MapLayout.ZoneHeight + 0.02f, (int)Order.Ground));
        _picture = Add(gameObject.Child("Picture").Drawn(null, (int)Order.Picture).Scaled(PictureScale));
        for (var i = 0; i < 2 * SidesEach; i++)
            _sides.Add(Add(gameObject.Child("Side").Drawn(null, (int)Order.Side).Scaled(PictureScale)));
        _edge = Add(gameObject.Child("Edge").Drawn("map/ground-edge", (int)Order.Edge).At(0, -MapLayout.ZoneHeight / 2));
        (_edge.DrawMode, _edge.Size) = (SpriteDrawMode.Tiled, _edge.Size with { X = Width });
        _road = gameObject.Child("Road").AddComponent<MapRoad>();
        _road.SortingOrder = (int)Order.Road;

        static SpriteRenderer Add(GameObject picture) => picture.GetComponent<SpriteRenderer>()!;
    }

    public void Show(District district, int indexZone)
    {
        Show(district.Ground, district.Road, district.GetLook(indexZone), district);
        // Where the ground changes, it laps over the district below.
        _edge.gameObject.SetActive(District.OfZone(indexZone - 1).Ground != district.Ground);
    }

    /// <param name="owner">Frees the pictures when it is out of sight.</param>
    public void Show(Color ground, string road, ZoneLook look, District? owner = null)
    {
        _ground.Color = _edge.Color = ground;
        (_owner, _waitingSides) = (owner, look);
        ShowPictures(Load(look.Picture), null, null, SidePitch);
        _road.Show(look.Layout, Resources.Load<Sprite>(road));
        ShowThings(look.Things);
    }

    /// <param name="background">A seasonal event's square, which has its own ground and repeats to the sides.</param>
    public void ShowSkin(Sprite background, string road, MapLayout layout)
    {
        (_ground.Color, _waitingSides) = (Color.White, null);
        _edge.gameObject.SetActive(false);
        ShowPictures(background, background, background, SkinPitch);
        _road.Show(layout, Resources.Load<Sprite>(road));
        ShowThings([]);
    }

    /// <summary>A picture that lies over a skin's background, in the measure of a zone's.</summary>
    public static GameObject CreateDeco(Sprite? picture)
    {
        var deco = new GameObject("Deco");
        deco.Child("Picture").Drawn(null, (int)Order.Thing).Scaled(PictureScale).SetSprite(picture);
        return deco;
    }

    private void ShowPictures(Sprite? middle, Sprite? left, Sprite? right, float pitch)
    {
        _picture.Sprite = middle;
        for (var i = 0; i < _sides.Count; i++)
        {
            var place = i < SidesEach ? i - SidesEach : i - SidesEach + 1;
            _sides[i].Sprite = place < 0 ? left : right;
            _sides[i].gameObject.At(place * pitch, 0);
        }
    }

    private void ShowThings(MapThing[] things)
    {
        _shown = things;
        while (_things.Count < _shown.Length)
            _things.Add(gameObject.Child("Thing").Drawn(null, (int)Order.Thing).GetComponent<SpriteRenderer>()!);
        for (var i = 0; i < _things.Count; i++)
            _things[i].Sprite = i < _shown.Length ? Resources.Load<Sprite>(_shown[i].Drawing) : null;
        OnFrame();
    }

    private Sprite? Load(string path) => _owner is null ? Resources.Load<Sprite>(path) : _owner.LoadPicture(path);

    /// <summary>They are two thirds of a zone's pixels, and an upright window never shows them.</summary>
    private void LoadSidesInView()
    {
        if (_waitingSides is not { } look || Context.MainCamera?.GetSize().X <= 2 * SidePitch - MapLayout.PictureWidth)
            return;
        ShowPictures(_picture.Sprite, Load(look.Left), Load(look.Right), SidePitch);
        _waitingSides = null;
    }

    protected override void OnFrame()
    {
        LoadSidesInView();
        for (var i = 0; i < _shown.Length; i++)
            _shown[i].Pose(_things[i], Clock.Time);
    }
}
