using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>
/// Sits over a vehicle and holds it in its place until damage removes the hold; some also keep it from matching. Several
/// may hold one vehicle: it is free when all are gone.
/// </summary>
public abstract class VehicleState : Entity
{
    protected Vehicle? _vehicle;

    protected virtual bool StopsMatching => false;

    public override int GetBonusScore(int hits) => Score;

    protected virtual AudioClip? DestroyedSound => SoundFactory.ObstacleDestroyed;

    /// <summary>Takes hold of what stands in its cell.</summary>
    public void Activate()
    {
        if (_vehicle is not null || Cell?.GetVehicle() is not { } vehicle)
            return;
        _vehicle = vehicle;
        vehicle.IncreaseMoveDisabled();
        if (StopsMatching)
            vehicle.IncreaseMatchDisabled();
    }

    /// <summary>It has just been put on a vehicle; calls back when it has appeared.</summary>
    public abstract void OnSpawned(Callback? callback);

    protected float OnDestroyed()
    {
        SoundManager.PlaySound(DestroyedSound);
        if (InfoOnly)
        {
            InfoSpawnScore(isSmall: true);
            this.PlayAction(CreateDisappearance());
            return DestroyedTime;
        }
        SpawnScore(0, isSmall: true);
        Release();
        RemoveFromCell();
        this.PlayAction(CreateDisappearance()).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }

    protected abstract ActionX CreateDisappearance();

    private void Release()
    {
        _vehicle?.DecreaseMoveDisabled();
        if (StopsMatching)
            _vehicle?.DecreaseMatchDisabled();
        _vehicle = null;
    }

    /// <summary>A vehicle's drive may wait for the callback: it comes even when the state is gone by then.</summary>
    protected static void PlayAppearance(GameObject shown, Evaluator? easer, Callback? callback)
    {
        shown.PlayAction(Scale.Create(shown, 0, 1, AppearDuration, easer));
        DelayCall(AppearDuration, callback);
    }
}
