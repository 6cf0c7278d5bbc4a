/*
 * Base for curtains that cover a block of cells and open after a number of cars. Construct sets
 * the count and, when the curtain stands in a cell, listens for two events: BoardLoaded hides what
 * the cells hold, and CarRemoved leads through OnCarRemoved to OnCountdown. At zero the curtain
 * leaves its cells, plays its hide animation, shows the contents again and destroys itself. Damage
 * takes a separate path that ends in Stop and doesn't touch the count.
 */
using System.Collections.Generic;
using Engine;

namespace Nimbril;

/// <summary>
/// Hides several cells until enough cars of its colour have matched or fallen to special cars. No damage gets past it, and
/// none wears it down.
/// </summary>
public abstract class CurtainNxM : ObstacleNxM
{
    /// <summary>
    /// One for each covered cell, filled by HideEntities and used again by ShowEntities.
    /// </summary>
    private readonly List<EntityHideController> _hideControllers = [];
    private IAnimationController _animationController = DefaultAnimationController.Instance;

    /// <summary>The cars that it still waits for.</summary>
    protected int _carCount;

    public override EntityType ItemType => Type;

    public override bool ItemEnterBlocked => true;

    public override bool ItemSkipSetSorting => true;

    public override bool Coverable => true;

    public override bool LayoutEnabled => false;

    public override bool BlockDamage => true;

    public override int Score => DefaultScore;

    public override int GetBonusScore(int hits) => 0;

    protected abstract AudioClip? HideSound { get; }

    /// <summary>From the opening until what it hides is back, and until it is gone.</summary>
    protected abstract float ShowEntitiesDelay { get; }

    protected abstract float HideTime { get; }

    public override bool EnableToEnter(EntityType entityType, Direction direction) => false;

    public void Construct(int rowCount, int columnCount, EntityColor color, int carCount)
    {
        _carCount = carCount;
        _animationController = gameObject.CreateAnimationController();
        Init(rowCount, columnCount, carCount, color);
        // A curtain without a cell covers nothing, so it neither hides nor counts.
        if (Cell is null)
            return;
        MainGameEvent.AddListener(MainGameEventID.BoardLoaded, HideEntities);
        MainGameEvent.AddListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, OnCarRemoved);
        // Two rows add nothing; three rows raise it by one SortingOrders.Object.
        AddSortingOrder((rowCount - 2) * SortingOrders.Object);
    }

    /// <summary>By now everything stands on its cells.</summary>
    private void HideEntities()
    {
        // The curtain's own cell is hidden separately from those of its items.
        Hide(Cell);
        foreach (var item in _entityItems)
            Hide(item.Cell);
    }

    private void Hide(Cell? cell)
    {
        if (cell is not null)
            _hideControllers.Add(cell.CreateEntityHideController());
    }

    protected virtual void ShowEntities()
    {
        foreach (var controller in _hideControllers)
            controller.Show(vehicleEnabled: true);
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo) => Stop(Cell);

    public override float OnItemDamaged(EntityItem item, DamageType damageType, DamageInfo? damageInfo) => Stop(item.Cell);

    private static float Stop(Cell? cell)
    {
        // Stops the hit at the cell it reached. The returned 0 adds no waiting time.
        cell?.BreakOnDamaged();
        return 0;
    }

    private void OnCarRemoved(Car car, CarRemovedType removedType)
    {
        // Cars removed in any other way don't count. The check for a count above 0 keeps it from
        // going negative.
        if (_carCount > 0 && _color.IsNoneOrEquals(car.Color)
            && removedType is CarRemovedType.Matched or CarRemovedType.DestroyedBySpecialCar)
            OnCountdown();
    }

    protected virtual void OnCountdown()
    {
        // With a count of 3, the first two cars leave 2 and 1 and play the countdown; the third
        // leaves 0 and opens the curtain.
        if (--_carCount > 0)
        {
            _animationController.PlayAnimation(AnimationNames.Countdown);
            return;
        }
        MainGameEvent.RemoveListener<Car, CarRemovedType>(MainGameEventID.CarRemoved, OnCarRemoved);
        SoundManager.PlaySound(HideSound);
        _board.RemoveColor(_color);
        // The cells are given up at once, while the object itself lives on until HideTime so that
        // its animation can finish.
        RemoveFromCells(blockDamage: true);
        SpawnScore(0, isSmall: true);
        _animationController.PlayAnimation(AnimationNames.Hide);
        DelayCall(ShowEntitiesDelay, ShowEntities);
        SelfDelayCall(HideTime, gameObject.Destroy);
    }
}
