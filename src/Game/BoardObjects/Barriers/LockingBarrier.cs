namespace Nimbril;

/// <summary>The plant, or a piece of its branch, which holds the vehicle that the level has put under it.</summary>
public sealed class LockingBarrier : BaseBarrier
{
    private Vehicle? _vehicle;

    public override EntityType Type => EntityType.LockingBarrier;

    public override int Score => Configs.LockingBarrierScore;

    public override SortingAdapter CreateSortingAdapterForTutorialHighlight()
        => IsHead ? CreateSortingAdapterWithSortingGroup() : base.CreateSortingAdapterForTutorialHighlight();

    /// <summary>By now its cell has all that it will get. What it holds doesn't fall onto the board.</summary>
    internal void OnBoardLoaded()
    {
        _vehicle = Cell?.GetVehicle();
        _vehicle?.SetLayoutEnabled(false);
    }

    public override void OnPlay(bool isTutorial)
    {
        _vehicle?.IncreaseMatchDisabled();
        _vehicle?.IncreaseMoveDisabled();
    }

    public override void RemoveFromCell()
    {
        _vehicle?.DecreaseMatchDisabled();
        _vehicle?.DecreaseMoveDisabled();
        _vehicle = null;
        base.RemoveFromCell();
    }

    /// <summary>Only a special car cuts the branch itself.</summary>
    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
        => !IsHead && damageType.IsSpecialCar()
            ? ((LockingBarrierController)_controller).CutAt(this)
            : base.OnDamaged(damageType, damageInfo);
}

public static partial class Configs
{
    public const int LockingBarrierScore = 300;
}
