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
    private const int SidesEach = 3;

    private readonly List<SpriteRenderer> _sides = [];
    private readonly List<SpriteRenderer> _things = [];
    private SpriteRenderer _ground = null!;
    private SpriteRenderer _edge = null!;
    private SpriteRenderer _picture = null!;
    private MapRoad _road = null!;
    private MapThing[] _shown = [];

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
        for (var i = -SidesEach; i <= SidesEach; i++)
        {
            if (i != 0)
                _sides.Add(Add(gameObject.Child("Side").Drawn(null, (int)Order.Side).Scaled(PictureScale).At(i * SidePitch, 0)));
        }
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
        _picture.Sprite = Load(look.Picture);
        for (var i = 0; i < _sides.Count; i++)
            _sides[i].Sprite = Load(i < SidesEach ? look.Left : look.Right);
        _road.Show(look.Layout, Resources.Load<Sprite>(road));

        _shown = look.Things;
        while (_things.Count < _shown.Length)
            _things.Add(gameObject.Child("Thing").Drawn(null, (int)Order.Thing).GetComponent<SpriteRenderer>()!);
        for (var i = 0; i < _things.Count; i++)
            _things[i].Sprite = i < _shown.Length ? Resources.Load<Sprite>(_shown[i].Drawing) : null;
        OnFrame();

        Sprite? Load(string path) => owner is null ? Resources.Load<Sprite>(path) : owner.LoadPicture(path);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _shown.Length; i++)
            _shown[i].Pose(_things[i], Clock.Time);
    }
}
