using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// A post that keeps vehicles out until a match beside it sinks it. It rises again at the end of the turn, unless somebody
/// stands on it.
/// </summary>
public sealed class Bollard : Entity
{
    public const float AnimationDelayTime = 0.5f;

    private const float DamagedTime = 0.2f;
    private const int StartMovePriority = 20;
    private const int FinishedPriority = 10;

    private static readonly PerGame<List<Bollard>> _bollards = new(() => []);

    private SpriteRenderer _ground = null!;
    private SpriteRenderer _top = null!;
    private Animator _animator = null!;
    private bool _isOn = true;

    public override EntityType Type => EntityType.Bollard;

    protected override void OnCreate()
    {
        _ground = gameObject.GetChild("Ground")!.GetComponent<SpriteRenderer>()!;
        _top = gameObject.GetChild("Top")!.GetComponent<SpriteRenderer>()!;
        _animator = GetComponent<Animator>()!;
    }

    public void Construct(bool isOn)
    {
        _isOn = isOn;
        _animator.SetTrigger(isOn ? Triggers.On : Triggers.Off);
        _ground.SortingOrder = SortingOrders.GetObjectBelow(Row) - 1;
        UpdateSortingLayer();
        if (Cell is null)
            return;
        _bollards.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _bollards.Value.Clear());
        _board.AddTaskOnStartMove(CheckToggles, StartMovePriority).AddTaskOnFinished2(CheckToggles, FinishedPriority);
    }

    /// <summary>Vehicles drive over it when it is down, and behind it when it is up.</summary>
    private void UpdateSortingLayer() => _top.SortingOrder = _isOn ? SortingOrders.GetObjectAbove(Row) : SortingOrders.GetObjectBelow(Row);

    public override bool EnableToEnter(EntityType entityType, Direction direction) => !_isOn;

    public override bool EnableToAdd(EntityType entityType) => entityType != EntityType.Smog && base.EnableToAdd(entityType);

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (!_isOn || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        ToggleStatus();
        return DamagedTime;
    }

    private void ToggleStatus()
    {
        if (Cell is not { HasObject: false })
            return;
        _animator.SetTrigger(_isOn ? Triggers.ToggleOff : Triggers.ToggleOn);
        _isOn = !_isOn;
        UpdateSortingLayer();
    }

    private static void CheckToggles(Callback callback)
    {
        var isAny = false;
        foreach (var bollard in _bollards.Value)
        {
            if (bollard._isOn)
                continue;
            isAny = true;
            bollard.ToggleStatus();
        }
        DelayCall(isAny ? AnimationDelayTime : 0, callback);
    }
}

[Template("Entities/Bollard")]
internal sealed class BollardTemplate() : EntityTemplate(null)
{
    private const string Top = "Top";

    public override void Build(GameObject root)
    {
        AddSprite(root, "Ground", "board/bollard-ring");
        AddSprite(root, Top, "objects/bollard-up");
        var (up, down) = (Resources.Load<Sprite>("objects/bollard-up"), Resources.Load<Sprite>("objects/bollard-down"));
        root.With<Animator>(animator => animator.Clips.AddRange(
        [
            new Clip("On") { { Top, (0, up) } },
            new Clip("Off") { { Top, (0, down) } },
            new Clip("ToggleOff")
            {
                { Top, (0, up), (0.15f, down) },
                { Top, ClipProperty.ScaleY, "0:1 0.05:1.08 0.15:0.4 0.16:1" },
            },
            new Clip("ToggleOn")
            {
                { Top, (0, down), (0.05f, up) },
                { Top, ClipProperty.ScaleY, "0:1 0.05:0.4 0.2:1.12 0.3:1" },
            },
        ]));
    }
}
