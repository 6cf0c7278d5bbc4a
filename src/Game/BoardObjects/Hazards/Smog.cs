using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A cloud that blocks its cell and spreads into free cells. Any hit blows it away.</summary>
public sealed class Smog : Entity, ISpreading
{
    private const int TaskPriority = 30;
    private const float ZoomTime = 0.2f;

    private static readonly PerGame<Spreader<Smog>> _smogSpawner = new(() => new Spreader<Smog>());

    public override EntityType Type => EntityType.Smog;

    public override bool StirsBoard => false;

    public override int Score => MainGameConfig.Instance!.SmogScore;

    public override DoubleColor ScoreColor => MainGameConfig.Instance!.SmogScoreColor;

    public override bool LayoutEnabled => false;

    public override bool HasBonusScore() => true;

    public void Construct(bool isInfo)
    {
        InfoOnly = isInfo;
        if (isInfo)
            return;
        _smogSpawner.Value.Add(this);
        if (HasStatic(Type))
            return;
        AddStatic(Type, static () => _smogSpawner.Value = new Spreader<Smog>());
        MainGameEvent.AddListener(MainGameEventID.BoardHighlighted, PlayAll);
        _board.AddTaskOnStartMove(_smogSpawner.Value.TrySpawn, TaskPriority);
    }

    private static void PlayAll()
    {
        foreach (var smog in _smogSpawner.Value.Members)
            smog.PlayAnimation();
    }

    /// <summary>Only its picture breathes: a cover hides the cloud by the scale of the whole.</summary>
    private void PlayAnimation() => gameObject.GetChild("Body")!.AddComponent<PingPongZoom>().Construct(0.9f, 1, 1, 0.9f, 1);

    public static bool CanSpawnOnCell(Cell cell) => cell.EnableToAdd(EntityType.Smog);

    public Cell? GetRandomSpawnCell() => _board.FindRandomNeighbourCell(Cell!, CanSpawnOnCell);

    public bool TrySpread(Callback callback)
    {
        if (GetRandomSpawnCell() is not { } cell)
            return false;
        _board.CreateSmog(cell.Row, cell.Column, isInfo: false).OnSpawned(callback);
        return true;
    }

    private void OnSpawned(Callback callback)
    {
        transform.LocalScale = Vector3.UnitZ;
        this.ScaleTo(1, ZoomTime, () =>
        {
            SoundManager.PlaySound(SoundFactory.Smog);
            PlayAnimation();
            callback();
        });
    }

    public override float OnDamaged(DamageType damageType, DamageInfo? damageInfo)
    {
        if (damageType != DamageType.MatchingAdjacent && !damageType.IsSpecialCarOrRoadRoller())
            return -1;
        SoundManager.PlaySound(SoundFactory.SmogOff);
        SpawnScore(0, isSmall: true);
        _smogSpawner.Value.OnDestroyed(this);
        RemoveFromCell();
        this.PlayAction(CreateDestroyedAction()).SetFinishType(FinishType.DestroyGameObject);
        return DestroyedTime;
    }
}
