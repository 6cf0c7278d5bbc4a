using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Needs two cans of fuel, one for each hit, before it follows its road to the bus stop.</summary>
public sealed class Bus : PathVehicle
{
    public const float FillUpDuration = DamagedDuration;

    private const int FullLevel = 3;

    private GameObject _sign = null!;
    private GameObject _can1 = null!;
    private Vector3 _can1Pos;
    private int _level = 1;

    public static int Count => GetCount(EntityType.Bus);

    public override EntityType Type => EntityType.Bus;

    public override TargetType TargetType => TargetType.HelpBus;

    public override int Score => Configs.BusScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.Buses;

    public override bool MoveEnabled => _level >= FullLevel;

    protected override SpeedData SpeedData => MainGameConfig.Instance!.BusSpeed;

    protected override float MoveDelayTime => MainGameConfig.Instance!.BusMoveDelayTime;

    protected override EaseType MoveEaseType => MainGameConfig.Instance!.BusMoveEaseType;

    protected override AudioClip? StartMoveSound => SoundFactory.Bus;

    protected override GameObject? MoveEffectTemplate => EffectFactory.Instance?.BusMove;

    protected override GameObject RoadTemplate => EntityFactory.Instance!.BusRoad;

    protected override void OnCreate()
    {
        base.OnCreate();
        (_sign, _can1) = (GetPart("Sign"), GetPart("Can1"));
        _can1Pos = _can1.transform.LocalPosition;
    }

    public override void Construct(Path path, bool isInfo)
    {
        base.Construct(path, isInfo);
        if (!isInfo)
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => CheckAddStation(path));
    }

    /// <summary>Just beyond the end of the road, if there is room and the last leg is a single step.</summary>
    public static void CheckAddStation(Path path)
    {
        if (path.Points is [.., var before, var end] && new Path(before, end).CellCount == 2
            && _board.GetNeighbourCell(end.row, end.column, path.EndDirection) is { HasObject: false, HasDeployer: false } cell)
            _board.CreateBusStation(cell.Row, cell.Column);
    }

    public override void OnPlay(bool isTutorial)
    {
        base.OnPlay(isTutorial);
        StartSignSoon();
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        _sign.transform.LocalPosition = SignOffsets[_direction];
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => !MoveEnabled && (damageType == DamageType.MatchingAdjacent || damageType.IsSpecialCar()) ? InfoOnDamaged() : -1;

    /// <summary>Any kind of hit.</summary>
    public override float InfoOnDamaged()
    {
        _level++;
        PlayHit(ShowLevel);
        return FillUpDuration;
    }

    private void ShowLevel()
    {
        _can1.transform.LocalPosition = _level > 1 ? Vector3.Zero : _can1Pos;
        GetPart("Can2").SetActive(_level == 1);
        _sign.SetActive(!MoveEnabled);
    }

    public override void InfoOnStart() => PlaySign(AnimationConfig.BatteryCarIcon);

    public override void InfoReset()
    {
        _level = 1;
        ShowLevel();
    }
}

public static partial class Configs
{
    public const int BusScore = 300;
}
