using System.Numerics;
using Engine;
using static Nimbril.ParkingJamConfig;

namespace Nimbril;

/// <content>The parts of the board. They hang from its top or stand on its bottom, so that it can be made lower.</content>
public sealed partial class ParkingBoard
{
    private const float Height = 13;
    private const float LanesWidth = DrawnLanes * LaneWidth;

    /// <summary>From the top to the lose line.</summary>
    private const float LoseDepth = 5.2f;

    private SpriteMask _mask = null!;
    private SpriteRenderer _background = null!;
    private Transform _top = null!;
    private Transform _bottom = null!;
    private HRepeatSlicedSprite _parkingDividers = null!;
    private ParkingJamParkingBorder _parkingBorder = null!;
    private Transform _parkingContainer = null!;
    private Transform _maxCurve = null!;
    private HCenterTiledSprite _loseLine = null!;
    private Transform _warningMark = null!;
    private Transform _boosterMark = null!;
    private SpriteRenderer _road = null!;
    private HRepeatDashSprite _laneDashes = null!;
    private SpriteRenderer _tunnels = null!;
    private ParkingJamMovingBorder _movingBorder = null!;
    private GameObject _parkingSnow = null!;
    private HCenterTiledSprite _loseLineSnow = null!;
    private GameObject _tunnelSnow = null!;
    private ParticleSystem _snowflakes = null!;
    private GameObject _freeze = null!;

    private void Build()
    {
        gameObject.With<SortingGroup>();
        _mask = gameObject.Child("Mask").AddComponent<SpriteMask>();
        _background = AddPicture(gameObject.Child("Ground"), "ground", ParkingOrders.Ground, new Vector2(BoardSize.X, Height));
        var (top, bottom) = (gameObject.Child("Top").At(0, Height / 2), gameObject.Child("Bottom").At(0, -Height / 2));
        (_top, _bottom) = (top.transform, bottom.transform);
        BuildParkings(top);
        BuildLanes(top, bottom);
        BuildWinter(top, bottom);
    }

    private void BuildParkings(GameObject top)
    {
        _parkingContainer = top.Child("Parkings").At(0, -0.95f).transform;
        _parkingDividers = AddMesh<HRepeatSlicedSprite>(top.Child("Dividers").At(0, -0.4f), ParkingOrders.Paint);
        _parkingDividers.Construct(Load("line"), 3.4f, DrawnLanes - 1, LaneWidth, MiddleType.Sliced, Pivot.Top);
        _parkingBorder = AddMesh<ParkingJamParkingBorder>(top.Child("Lamps").At(0, 0.02f), ParkingOrders.Paint);
        _parkingBorder.Construct(Load("lamp"), BoardSize.X - 0.24f, 3.6f, 0.72f, 0.72f);
        _maxCurve = top.Child("MaxCurve").At(0, -4.7f).transform;
    }

    private void BuildLanes(GameObject top, GameObject bottom)
    {
        const float length = Height - LoseDepth - BottomPadding;
        _loseLine = AddMesh<HCenterTiledSprite>(top.Child("LoseLine").At(0, -LoseDepth), ParkingOrders.Paint);
        _loseLine.Construct(Load("stop-line"), LanesWidth, Pivot.Bottom);
        _warningMark = top.Child("WarningMark").At(0, -LoseDepth - 1).transform;
        _boosterMark = top.Child("BoosterMark").At(0, -LoseDepth - 1.4f).transform;
        WarningRenderer = AddPicture(top.Child("Warning").At(0, -LoseDepth), "warning", ParkingOrders.Warning, new Vector2(LanesWidth, 2));
        WarningRenderer.SetAlpha(0);

        _road = AddPicture(bottom.Child("Road").At(0, BottomPadding), "road", ParkingOrders.Road, new Vector2(LanesWidth, length));
        _laneDashes = AddMesh<HRepeatDashSprite>(bottom.Child("Dashes").At(0, BottomPadding), ParkingOrders.Paint);
        _laneDashes.Construct(Load("line"), length - 0.2f, DrawnLanes - 1, LaneWidth, 0.36f, Pivot.Bottom);
        _movingBorder = AddMesh<ParkingJamMovingBorder>(bottom.Child("Kerbs").At(0, BottomPadding), ParkingOrders.Paint);
        var kerbs = Load("lane-border");
        _movingBorder.Construct(Cut(kerbs, 0, new Border(15, 15, 15, 15)), Cut(kerbs, 1, new Border(20, 0, 20, 0)),
            LanesWidth + 0.16f, length, bottomSpace: 0.16f, bottomOffsetY: 0.9f);
        CarContainer = bottom.Child("Cars").At(0, 1.8f).transform;
        _tunnels = AddPicture(bottom.Child("Tunnels").At(0, 1.4f), "tunnel", ParkingOrders.Tunnels, new Vector2(LanesWidth, 1.2f));
        _tunnels.DrawMode = SpriteDrawMode.Tiled;
    }

    private void BuildWinter(GameObject top, GameObject bottom)
    {
        _parkingSnow = AddPicture(top.Child("ParkingSnow").At(0, -0.12f).Hidden(), "snow-long", ParkingOrders.Snow).gameObject;
        _tunnelSnow = AddPicture(bottom.Child("TunnelSnow").At(0, 1.22f).Hidden(), "snow-long", ParkingOrders.AboveTunnels).gameObject;
        _loseLineSnow = AddMesh<HCenterTiledSprite>(top.Child("LoseLineSnow").At(0, 0.3f - LoseDepth).Hidden(), ParkingOrders.Snow);
        _loseLineSnow.Construct(Load("snow"), LanesWidth);

        var flakes = _snowflakes = gameObject.Child("Snowflakes").At(0, 1).Hidden().AddParticles("flake", Color.White);
        (flakes.Loops, flakes.Rate, flakes.Shape, flakes.ShapeSize) = (true, 12, ParticleShape.Rectangle, new Vector2(LanesWidth, 10));
        (flakes.Direction, flakes.Spread, flakes.Speed, flakes.Life) = (-90, 40, (0.4f, 0.9f), (1.5f, 2.5f));
        (flakes.Size, flakes.Spin, flakes.SizeOverLife) = ((0.25f, 0.5f), (-60, 60), "0:0 0.2:1 0.8:1 1:0");

        _freeze = top.Child("Freeze").At(0, 0.7f - LoseDepth).Scaled(2).Hidden().With<SpriteRenderer>(static car =>
            (car.Sprite, car.SortingOrder) = (Resources.Load<Sprite>("vehicles/snow-car-right"), ParkingOrders.AboveTunnels));
    }

    private static Sprite Load(string drawing) => Resources.Load<Sprite>($"parking-jam/{drawing}")!;

    /// <summary>The left or right half of a drawing: what one mesh shows must lie on one sheet.</summary>
    private static Sprite Cut(Sprite drawing, int half, Border border)
    {
        var size = drawing.TextureRect.Size * new Vector2(0.5f, 1);
        var place = new Rect(drawing.TextureRect.Position + new Vector2(half * size.X, 0), size);
        return new Sprite(drawing.Name, drawing.Texture, place, drawing.PixelSize * new Vector2(0.5f, 1), drawing.Pivot, border);
    }

    private static SpriteRenderer AddPicture(GameObject part, string drawing, int order, Vector2? size = null)
    {
        var picture = part.AddComponent<SpriteRenderer>();
        (picture.Sprite, picture.SortingOrder) = (Load(drawing), order);
        if (size is { } stretched)
            (picture.DrawMode, picture.Size) = (SpriteDrawMode.Sliced, stretched);
        return picture;
    }

    private static T AddMesh<T>(GameObject part, int order) where T : MeshBehaviour, new()
    {
        var mesh = part.AddComponent<T>();
        mesh.SortingOrder = order;
        return mesh;
    }

    [Template(ParkingJamAssetBundle.Folder + "Board")]
    internal sealed class Layout : Template
    {
        public override void Build(GameObject root) => root.AddComponent<ParkingBoard>().Build();
    }
}
