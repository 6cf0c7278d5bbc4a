/*
 * Runs the park lights as a chain in which one bird lights them one by one. Construct sorts each
 * light into a shared list, and once the board is laid out the bird is created and sent to the
 * first. The bird gets OnActive as its callback, which lights the lamp and opens it to hits. A hit
 * takes the light off the list and sends the bird to the new first one, or away if none is left.
 */
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Only the light on which the bird sits is lit and can be hit. Then the bird flies to the next one in the level's order.
/// </summary>
public sealed class ParkLight : Entity
{
    private const float ScoreDelay = 0.18f;

    /// <summary>Those that still stand, in their order; the bird belongs to the first.</summary>
    private static readonly PerGame<List<ParkLight>> _parkLights = new(() => []);
    private static readonly PerGame<Bird?> _bird = new();

    private int _order;
    private bool _isOn;

    public override EntityType Type => EntityType.ParkLight;

    public override int Score => Configs.ParkLightScore;

    public Transform Perch { get; private set; } = null!;

    public Vector3 LandPos => Perch.Position;

    protected override void OnCreate() => Perch = transform.GetChild("Perch")!;

    public void Construct(int order)
    {
        _order = order;
        if (Cell is null)
            return;
        var lights = _parkLights.Value;
        // Goes behind the last light of the same or a lower order: with 0, 1, 1, 3 in the list, a
        // new 1 lands at index 3. If there is none, -1 + 1 puts it in front.
        lights.Insert(lights.FindLastIndex(light => light._order <= order) + 1, this);
        // Only the first light goes on from here, or each one would add a listener and create a
        // bird of its own.
        if (HasStatic(Type))
            return;
        AddStatic(Type, Clear);
        MainGameEvent.AddListener(MainGameEventID.BoardLayoutFinished, OnBoardLayoutFinished);
    }

    private static void Clear()
    {
        _parkLights.Value.Clear();
        _bird.Value = null;
    }

    private static void OnBoardLayoutFinished()
    {
        var first = _parkLights.Value[0];
        // The bird starts level with the first light, only its X lies outside.
        var start = first.Position with { X = Bird.GetOutsideX(first.Position) };
        _bird.Value = EntityFactory.Instance!.Bird.Create<Bird>(_board.transform, start)!;
        _bird.Value.Enter(first, first.OnActive);
    }

    private static void OnParkLightDamaged()
    {
        if (_parkLights.Value is [var next, ..])
            _bird.Value!.FlyTo(next, next.OnActive);
        else
            _bird.Value!.Exit();
    }

    public void OnActive()
    {
        _isOn = true;
        GetComponent<Animator>()!.SetTrigger(Triggers.On);
    }

    /// <summary>The bird rises with it.</summary>
    public override SortingAdapter CreateSortingAdapterForTutorialHighlight() => CreateSortingAdapterWithSortingGroup();

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        // No light is on while the bird is under way, so hits in that time give -1 too.
        if (!_isOn || !damageType.IsMatchingAdjacentOrSpecialCar())
            return -1;
        _isOn = false;
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        // Must come before the bird is sent on, or it would find this same light at the head of
        // the list.
        _parkLights.Value.Remove(this);
        OnParkLightDamaged();
        SpawnScore(ScoreDelay, isSmall: true);
        RemoveFromCell();
        this.PlayAction(CreateDestroyedAction()).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }
}

public static partial class Configs
{
    public const int ParkLightScore = 100;
}
