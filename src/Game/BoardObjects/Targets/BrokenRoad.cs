using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Needs two matches on it. It stays where it is and fades when it is whole.</summary>
public sealed class BrokenRoad : Entity
{
    /// <summary>The part that lies in front of what stands on the road, which would hide all the rest.</summary>
    internal const string RubbleName = "Rubble";

    private const float StepTime = 0.1f;
    private const float FadeTime = 0.2f;

    private int _level = 2;
    private SpriteRenderer _spriteRenderer = null!;
    private SpriteRenderer _rubble = null!;

    public override EntityType Type => EntityType.BrokenRoad;

    public override bool Target => _level > 0;

    public override int HitsLeft => _level;

    public override int Score => Configs.BrokenRoadScore;

    protected override void OnCreate()
    {
        _spriteRenderer = GetComponentInChildren<SpriteRenderer>()!;
        _rubble = gameObject.GetChild(RubbleName, includeInactive: true)!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(bool isInfo)
    {
        InfoOnly = isInfo;
        _rubble.SortingOrder = SortingOrders.GetObjectAbove(Row) - 1 + (isInfo ? SortingOrders.InfoStart : 0);
        if (isInfo || HasStatic(Type))
            return;
        AddStatic(Type, null);
        _board.SetHighlightTargets(static done => done());
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (_level < 1 || (damageType != DamageType.Matching && !damageType.IsSpecialCar()))
            return -1;
        if (--_level == 1)
        {
            _spriteRenderer.Sprite = EntityFactory.Instance!.BrokenRoadLevel1;
            return StepTime;
        }
        this.PlayAction(Sequence.Create(CreateFade(),
            CallFunc.Create(() => CountInPlace(TargetType.FixBrokenRoad, Score, ScorePosition, counterDelay: 0))));
        return FadeTime;
    }

    public ActionX InfoOnDamaged() => Sequence.Create(
        CallFunc.Create(() => _spriteRenderer.Sprite = EntityFactory.Instance!.BrokenRoadLevel1),
        Delay.Create(StepTime));

    public ActionX InfoOnDamaged2(Callback done) => Sequence.Create(CreateFade(), CallFunc.Create(done));

    public void InfoReset()
    {
        _spriteRenderer.Sprite = EntityFactory.Instance!.BrokenRoadLevel2;
        _spriteRenderer.SetAlpha(1);
        _rubble.SetAlpha(1);
    }

    private ActionX CreateFade() => Parallel.Create(Fade.Create(_spriteRenderer, 1, 0, FadeTime), Fade.Create(_rubble, 1, 0, FadeTime));
}

public static partial class Configs
{
    public const int BrokenRoadScore = 150;
}
