/*
 * Sows grass on cells and counts it towards the goal. GrassGoal hands the matched cells to
 * PlantAll, which sows them one after another through Plant. Plant takes one off the shared
 * _targetCount while any are left, and OnPlanted then plays the sound and sends a copy flying if
 * that grass counted. Init has to set the count before the first planting, or no grass counts.
 */
using System.Collections.Generic;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Grows on the road: a match that touches some sows all its cells, and a police car carries it on.</summary>
public sealed class Grass : Entity
{
    /// <summary>The part that lies in front of what stands on the grass, which would hide all the rest.</summary>
    internal const string BladesName = "Blades";

    private const float AfterFlightTime = 0.5f;

    private static readonly DelayLoopData _plantGaps = new(MainGame.GrassDelayTime, 0.99f, 0.1f);

    /// <summary>How many more count for the goal.</summary>
    private static readonly PerGame<int> _targetCount = new();

    public override EntityType Type => EntityType.Grass;

    public override bool Target => true;

    public override int Score => Configs.GrassScore;

    public override DoubleColor ScoreColor => MainGameConfig.Instance!.GrassScoreColor;

    public void Construct(bool isInfo)
    {
        InfoOnly = isInfo;
        GetBlades(gameObject).GetComponent<SpriteRenderer>()!.SortingOrder
            = SortingOrders.GetObjectAbove(Row) - 1 + (isInfo ? SortingOrders.InfoStart : 0);
        // What follows is shared by the whole type, so info grass skips it, and so does grass that
        // finds it registered already.
        if (isInfo || HasStatic(Type))
            return;
        AddStatic(Type, static () => _targetCount.Value = 0);
        _board.SetHighlightTargets(HighlightAll);
    }

    private static GameObject GetBlades(GameObject grass) => grass.GetChild(BladesName, includeInactive: true)!;

    public static void Init(int targetCount) => _targetCount.Value = targetCount;

    /// <summary>False when nothing grows, and no call then.</summary>
    public static bool PlantAll(IReadOnlyList<Cell> matchedCells, Callback done)
    {
        var cells = new List<Cell>();
        var isTouched = false;
        foreach (var cell in matchedCells)
        {
            // Touching asks for grass that is already there, while the list takes cells that can
            // still get some. If one matched cell has grass and two others accept it, those two
            // are sown.
            isTouched |= cell.HasGrass;
            if (cell.EnableToAdd(EntityType.Grass))
                cells.Add(cell);
        }
        if (!isTouched || cells.Count == 0)
            return false;
        // Read only in the last step, after the loop has planted everything; worked out any
        // earlier, the wait would still see -1. The last positive time counts, so 0.8 gives a wait
        // of 1.3, and without any flight the wait is 0.
        var flightTime = -1f;
        MainGame.Instance.PlayAction(Sequence.Create(
            Delay.Create(MainGameConfig.Instance!.GrassPlantDelayTime),
            DelayCallFuncLoop.Create(_plantGaps, cells.Count, index =>
            {
                if (Plant(cells[index], index, DamageType.Matching) is > 0 and var time)
                    flightTime = time;
            }),
            CallFunc.Create(() => MainGame.Instance.DelayCall(flightTime > 0 ? flightTime + AfterFlightTime : 0, done))));
        return true;
    }

    /// <summary>The index puts later ones above earlier ones on their way to the goal counter.</summary>
    public static float Plant(Cell cell, int index, DamageType damageType)
    {
        // Decided before the count goes down: with 1 left this grass still counts, and the next
        // one does not.
        var isTarget = _targetCount.Value > 0;
        if (isTarget)
            _targetCount.Value--;
        return _board.CreateGrass(cell.Row, cell.Column, isInfo: false).OnPlanted(index, isTarget, damageType);
    }

    private float OnPlanted(int index, bool isTarget, DamageType damageType)
    {
        if (damageType == DamageType.PoliceCar)
            SoundManager.PlaySingleSound(SoundFactory.Grass);
        else
            SoundManager.PlaySound(SoundFactory.Grass);
        SpawnScore(0, isSmall: true);
        // A result of -1 means that nothing flies, and PlantAll then keeps the flight time that it
        // had.
        if (!isTarget)
            return -1;
        BroadcastTarget();
        // A copy of the template flies, so the planted grass stays in its cell. The copy has to be
        // moved to the place of this grass first.
        var flying = EntityFactory.Instance!.Grass.Copy(transform.Parent);
        GetBlades(flying).SetActive(false);
        flying.transform.Position = transform.Position;
        flying.AddSortingOrder(index);
        return PlayCollect(flying, SoundFactory.Grass, moveDown: false, null);
    }

    private static void HighlightAll(Callback done)
        => _board.HighlightTargets(_board.GetEntities(EntityType.Grass), done);

    public override float OnHighlight(int index, bool isSkip)
    {
        // Skipping leaves out only the jump of the cell; the base highlight runs either way.
        if (!isSkip)
            Cell?.HighlightJump();
        return base.OnHighlight(index, isSkip);
    }
}

public static partial class Configs
{
    public const int GrassScore = 100;
}

/// <summary>
/// Ties the goal to the static side of Grass. The result of PlantAll is passed on, so after false
/// the caller must go on by itself.
/// </summary>
internal sealed class GrassGoal : GoalRules
{
    public override void Init(int targetCount) => Grass.Init(targetCount);

    public override bool OnMatched(IReadOnlyList<Cell> cells, Callback done) => Grass.PlantAll(cells, done);
}
