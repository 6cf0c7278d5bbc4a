/*
 * Runs a pot that takes two accepted hits: OnDamaged filters them, the first sets _color through
 * OnGrow and a later one ends in OnCollected. The value of _color is the state, and None means
 * that the pot is still bare. When a special car makes it grow, the colour comes from the cars
 * next to it where possible. With InfoOnly set, the same steps only play their effects and leave
 * the board's colours alone. The template at the end builds the children that OnCreate looks up
 * and the clips for growing and resetting.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>The first hit makes a flower grow; then it is collected by what its colour allows.</summary>
public sealed class Flowerpot : Entity
{
    public const float GrowTime = 0.5f;
    public const float CollectTime = 0.2f;

    private const float MinRotatePause = 3;
    private const float MaxRotatePause = 7;

    /// <summary>Degrees by seconds.</summary>
    public static readonly FloatDiagram RotateDiagram = new(0, 0, 0.1f, 10, 0.3f, -10, 0.4f, 0);

    private SpriteRenderer _flowerRenderer = null!;
    private Animator _animator = null!;
    private EntityColor _color = EntityColor.None;
    /// <summary>
    /// Null until the flower has fully grown, so a pot collected within GrowTime has no wobble to
    /// stop.
    /// </summary>
    private ActionBehaviour? _rotateAction;

    public override EntityType Type => EntityType.Flowerpot;

    public override bool WantsHit => true;

    public override EntityColor Color => _color;

    public override int Score => Configs.FlowerpotScore;

    protected override void OnCreate()
    {
        // The names must match the children that FlowerpotTemplate builds.
        _flowerRenderer = gameObject.GetChild("Stem")!.GetChild("Flower")!.GetComponent<SpriteRenderer>()!;
        _animator = GetComponent<Animator>()!;
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // A match counts only when it brings its info, since its colour is read below; a special
        // car may come without.
        var isMatch = damageType == DamageType.MatchingAdjacent && damageInfo is not null;
        if (!isMatch && !damageType.IsSpecialCar())
            return -1;
        // A bare pot takes any accepted hit, whatever the colour: a red match makes it red and
        // returns GrowTime, 0.5.
        if (_color == EntityColor.None)
            return OnGrow(isMatch ? damageInfo!.Color : ChooseColor(damageInfo?.Owner));
        // Once grown, a red pot refuses a blue match with -1, while a special car collects it
        // whatever its colour.
        return isMatch && damageInfo!.Color != _color ? -1 : OnCollected();
    }

    /// <summary>Of the cars beside the way of the special car that came.</summary>
    private EntityColor ChooseColor(Entity? owner)
    {
        var color = EntityColor.None;
        if (owner is PoliceCar)
            color = GetPreferColor(Count(owner.Direction.GetLeft()), Count(owner.Direction.GetRight()));
        else if (owner is Clown)
            color = GetPreferColor(Count(owner.Direction.GetLeft()), Count(owner.Direction), Count(owner.Direction.GetRight()));
        // None here covers a missing owner, an owner of another kind and sides without coloured
        // cars; the board then picks at random.
        return color == EntityColor.None ? _board.GetRandomColor() : color;
    }

    private (EntityColor Color, int Count) Count(Direction direction)
    {
        var color = _board.GetNeighbourCarColor(Cell!, direction, out var count);
        return (color, count);
    }

    /// <summary>The one with the most cars; of several any, by chance.</summary>
    public static EntityColor GetPreferColor(params ReadOnlySpan<(EntityColor Color, int Count)> cars)
    {
        // Sides of one colour are added up: red 2, blue 3 and red 2 give red 4 against blue 3, so
        // red wins though blue has the longest single side.
        var counts = new Dictionary<EntityColor, int>();
        foreach (var (color, count) in cars)
        {
            if (color != EntityColor.None)
                counts[color] = counts.GetValueOrDefault(color) + count;
        }
        // Max throws on an empty sequence, so a call with no sides or only None sides must leave
        // before it.
        if (counts.Count == 0)
            return EntityColor.None;
        var most = counts.Values.Max();
        var best = counts.Keys.Where(color => counts[color] == most).ToArray();
        return best[Chance.Range(0, best.Length)];
    }

    private float OnGrow(EntityColor color)
    {
        // Set at once and not after the animation, so a second hit during GrowTime already meets a
        // coloured pot.
        _color = color;
        if (!InfoOnly)
            _board.AddColor(color);
        _flowerRenderer.Sprite = EntityFactory.Instance!.GetFlower(color);
        _animator.SetTrigger(Triggers.Hit1);
        // Sound and wobble wait for GrowTime, when the Hit1 clip has come to its end.
        SelfDelayCall(GrowTime, () =>
        {
            SoundManager.PlaySound(SoundFactory.FlowerGrowUp);
            if (!InfoOnly)
                PlayWobble();
        });
        return GrowTime;
    }

    private void PlayWobble()
    {
        var stem = _flowerRenderer.transform.Parent!.gameObject;
        // Only the stem turns, so the body stands still. The delay comes first in each round,
        // which keeps the flower at rest right after it has grown.
        _rotateAction = stem.PlayAction(Repeat.Create(Sequence.Create(
            Delay.Create(MinRotatePause, MaxRotatePause),
            Rotate.Create(stem, DiagramFloatController.Create(RotateDiagram, duration: -1)))));
    }

    private float OnCollected()
    {
        if (InfoOnly)
            return CollectTime;
        // The wobble repeats without end, so it has to be stopped before the pot is collected.
        _rotateAction.OrNull()?.Stop(forceEnd: true);
        var color = _color;
        OnCollectFinished(color);
        return OnCollect(null);
    }

    /// <summary>
    /// Relies on InfoOnly being set already; otherwise the colour would be added to the board and
    /// the wobble started.
    /// </summary>
    public float InfoOnGrow(EntityColor color) => OnGrow(color);

    public float InfoOnDamaged() => OnCollected();

    /// <summary>
    /// The flower's sprite is left as it is: the Reset clip scales it to 0, and the next OnGrow
    /// replaces it.
    /// </summary>
    public void InfoReset()
    {
        _color = EntityColor.None;
        _animator.SetTrigger(Triggers.Reset);
    }
}

public static partial class Configs
{
    public const int FlowerpotScore = 100;
}

public abstract partial class BaseBoard<TCell>
{
    public Flowerpot CreateFlowerpot(int row, int column) => CreateEntity<Flowerpot>(EntityFactory.Instance!.Flowerpot, row, column);
}

public sealed partial class Board
{
    [Kind(EntityType.Flowerpot, Goal = TargetType.CollectFlowerpot)]
    internal Entity? ReadFlowerpot(int row, int column) => CreateFlowerpot(row, column);
}

public sealed partial class EntityFactory
{
    public GameObject Flowerpot => GetTemplate("Flowerpot");

    public Sprite? GetFlower(EntityColor color) => GetSprite("objects/flower", GetPaint(color));
}

[Template("Entities/Flowerpot")]
internal sealed class FlowerpotTemplate() : GroupedTemplate("objects/flowerpot")
{
    private const string Flower = "Flower";

    public override void Build(GameObject root)
    {
        base.Build(root);
        AddSprite(root.Child("Stem").At(0, -0.04f).Scaled(1.2f), Flower, "objects/flower:red", order: -1);
        // Keys read as time:value. In Hit1 the flower's width goes from 0 past its full size, 1.15
        // at 0.35, and settles at 1 at 0.5, which equals GrowTime; change the two together.
        root.With<Animator>(static animator => animator.Clips.AddRange(
        [
            new Clip("Reset") { { Flower, ClipProperty.Scale, "0:0" } },
            new Clip("Hit1")
            {
                { Flower, ClipProperty.ScaleX, "0:0 0.2:0.4 0.35:1.15 0.5:1" },
                { Flower, ClipProperty.ScaleY, "0:0 0.25:1.2 0.38:0.92 0.5:1" },
                { "Body", ClipProperty.ScaleY, "0:1 0.1:0.88 0.25:1.06 0.4:1" },
            },
        ]));
    }
}
