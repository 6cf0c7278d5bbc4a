using Engine;

namespace Nimbril;

/// <summary>Sprays water on two neighbouring cells. Each of two hits shuts off one side; then it counts, and stays.</summary>
public sealed class FireHydrant : Entity
{
    public const float DamagedTime = 0.75f;

    private const float CountTime = 0.2f;
    private const float AfterCountTime = 0.5f;

    private EntityItem _water1 = null!;
    private EntityItem _water2 = null!;
    private bool _isDamaged1;
    private bool _isDamaged2;
    private Animator _animator = null!;

    public override EntityType Type => EntityType.FireHydrant;

    public override bool Target => true;

    public override bool WantsHit => !_isDamaged2;

    public override bool IsAnchored => true;

    public override int Score => Configs.FireHydrantScore;

    protected override void OnCreate() => _animator = GetComponentInChildren<Animator>()!;

    public void Construct(bool isHorizontal, bool isInfo)
    {
        InfoOnly = isInfo;
        (_water1, _water2) = (AddWater(), AddWater());
        if (!isInfo)
            MainGameEvent.AddListener(MainGameEventID.BoardLoaded, () => Spray(isHorizontal));
    }

    /// <summary>It keeps cars out, and no damage reaches it.</summary>
    private EntityItem AddWater()
    {
        var water = gameObject.AddComponent<EntityItem>();
        water.Construct(EntityType.EmptyObject, isTarget: false, group: null);
        return water;
    }

    /// <summary>Everything has its place by now: where something stands, no water falls.</summary>
    private void Spray(bool isHorizontal)
    {
        Spray(_water1, isHorizontal ? Direction.Left : Direction.Up);
        Spray(_water2, isHorizontal ? Direction.Right : Direction.Down);
    }

    private void Spray(EntityItem water, Direction direction)
    {
        if (_board.GetNeighbourCell(Row, Column, direction) is { HasObject: false } cell)
            cell.Add(water);
    }

    public override void OnPlay(bool isTutorial) => _animator.SetTrigger(Triggers.Activate);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_isDamaged2)
            return -1;
        (_isDamaged1 ? _water2 : _water1).RemoveFromCell();
        var time = InfoOnDamaged();
        if (!_isDamaged2)
            return time;
        DelayCall(time, () => CountInPlace(TargetType.FixFireHydrant, Score, ScorePosition, CountTime));
        return time + CountTime + AfterCountTime;
    }

    /// <summary>Shuts off the next side; below 0 when both are.</summary>
    public float InfoOnDamaged()
    {
        if (_isDamaged2)
            return -1;
        _animator.SetTrigger(_isDamaged1 ? Triggers.Hit2 : Triggers.Hit1);
        (_isDamaged1, _isDamaged2) = (true, _isDamaged1);
        return DamagedTime;
    }

    public void InfoReset() => (_isDamaged1, _isDamaged2) = (false, false);
}

public static partial class Configs
{
    public const int FireHydrantScore = 300;
}

public abstract partial class BaseBoard<TCell>
{
    public FireHydrant CreateFireHydrant(int row, int column, bool isHorizontal, bool isInfo)
        => CreateEntity<FireHydrant>(EntityFactory.Instance!.GetFireHydrant(isHorizontal), row, column,
            hydrant => hydrant.Construct(isHorizontal, isInfo));
}

public sealed partial class Board
{
    [Kind(EntityType.FireHydrant, Goal = TargetType.FixFireHydrant, Character = "firefighter")]
    internal Entity? ReadFireHydrant(int row, int column) => CreateFireHydrant(row, column, IsHorizontal(), isInfo: false);
}

public sealed partial class EntityFactory
{
    public GameObject GetFireHydrant(bool isHorizontal) => GetTemplate(isHorizontal ? "FireHydrant" : "FireHydrant/Upright");
}

internal abstract class FireHydrantTemplate(bool isHorizontal) : GroupedTemplate("objects/hydrant")
{
    private const string Water1 = "Water1";
    private const string Water2 = "Water2";

    public override void Build(GameObject root)
    {
        base.Build(root);
        AddWater(root, Water1, isHorizontal ? Direction.Left : Direction.Up);
        AddWater(root, Water2, isHorizontal ? Direction.Right : Direction.Down);
        root.With<Animator>(static animator => animator.Clips.AddRange(
        [
            new Clip("Reset") { { Water1, ClipProperty.Scale, "0:0" }, { Water2, ClipProperty.Scale, "0:0" } },
            new Clip("Activate") { { Water1, ClipProperty.Scale, "0:0 0.3:1" }, { Water2, ClipProperty.Scale, "0:0 0.3:1" } },
            new Clip("Hit1")
            {
                { Water1, ClipProperty.Scale, "0:1 0.4:0" },
                { "Body", ClipProperty.Angle, "0:0 0.1:12 0.25:-10 0.4:0" },
            },
            new Clip("Hit2")
            {
                { Water1, ClipProperty.Scale, "0:0" },
                { Water2, ClipProperty.Scale, "0:1 0.4:0" },
                { "Body", ClipProperty.Angle, "0:0 0.1:-12 0.25:10 0.4:0" },
            },
        ]));
    }

    /// <summary>A jet that falls onto the next cell.</summary>
    private static void AddWater(GameObject root, string name, Direction direction) => root.Child(name).With<ParticleSystem>(water =>
    {
        water.transform.LocalPosition = direction.GetDeltaPosition(0.3f);
        water.Sprite = Resources.Load<Sprite>("effects/dot");
        (water.Loops, water.Rate, water.Direction, water.Spread) = (true, 30, direction.GetRotation(), 20);
        (water.Speed, water.Life, water.Size, water.SortingOrder) = ((1.9f, 2.5f), (0.45f, 0.6f), (0.8f, 1.5f), -1);
        (water.StartColor, water.SizeOverLife) = (Color.Parse("#7fdcff"), "0:0.5 0.4:1 1:0.7");
    });
}

[Template("Entities/FireHydrant")]
internal sealed class FlatFireHydrantTemplate() : FireHydrantTemplate(isHorizontal: true);

[Template("Entities/FireHydrant/Upright")]
internal sealed class UprightFireHydrantTemplate() : FireHydrantTemplate(isHorizontal: false);
