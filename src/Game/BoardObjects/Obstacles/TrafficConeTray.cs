using System;
using System.Linq;
using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>Carries a row of cones, one a cell. It scores and goes when the last of them has fallen.</summary>
public sealed class TrafficConeTray : Component
{
    private SpriteRenderer _trayRenderer = null!;
    private SpriteRenderer _backgroundRenderer = null!;
    private TrafficConeItem[] _cones = [];
    private int _remainingConeCount;

    protected override void OnCreated()
    {
        _trayRenderer = gameObject.GetChild("Tray")!.GetComponent<SpriteRenderer>()!;
        _backgroundRenderer = gameObject.GetChild("Background")!.GetComponent<SpriteRenderer>()!;
    }

    public void Construct(BaseCell?[,] cells, int row, int column, int length, bool horizontal)
    {
        var run = BoardHelper.GetCells(cells, row, column, horizontal ? Direction.Right : Direction.Down, length)
            .OfType<BaseCell>().ToArray();
        transform.Position = (run[0].Position + run[^1].Position) / 2;
        _cones = Array.ConvertAll(run, AddCone);
        _remainingConeCount = run.Length;

        var growth = Configs.BoardCellSize * (run.Length - 1);
        var order = SortingOrders.GetObject(row);
        Stretch(_trayRenderer, horizontal ? new(growth, 0) : new(0, growth), order - 2);
        _backgroundRenderer.gameObject.SetActive(!horizontal);
        if (!horizontal)
            Stretch(_backgroundRenderer, new(0, growth), order - 1);
    }

    private static void Stretch(SpriteRenderer renderer, Vector2 growth, int sortingOrder)
        => (renderer.Size, renderer.SortingOrder) = (renderer.Size + growth, sortingOrder);

    private TrafficConeItem AddCone(BaseCell cell)
    {
        var cone = EntityFactory.Instance!.TrafficConeItem.Copy(transform).AddComponent<TrafficConeItem>();
        cone.Construct(this);
        cone.transform.Position = cell.Position;
        cell.Add(cone);
        return cone;
    }

    /// <summary>The answer is how long the tray takes to go, 0 while cones stand.</summary>
    internal float OnConeFallen() => --_remainingConeCount > 0 ? 0 : OnDestroyed();

    private float OnDestroyed()
    {
        SoundManager.PlaySound(SoundFactory.ObstacleDestroyed);
        var score = _cones.Length * Configs.TrafficConeItemScore;
        MainGame.Instance.AddScore(score, transform.Position, null, isSmall: true, deltaSortingOrder: 0);
        foreach (var cone in _cones)
            cone.RemoveFromCell();
        _trayRenderer.PlayAction(AnimationConfig.TrafficConeDamaged,
            callback: () => this.ScaleTo(0, Entity.DestroyedTime, gameObject.Destroy));
        return TrafficCone.DamagedTime;
    }
}

public static partial class Configs
{
    public const int TrafficConeItemScore = 50;
}
