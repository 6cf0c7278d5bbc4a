using System;
using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public IceShooter CreateIceShooter(int row, int column, bool isHorizontal, bool isInfo)
    {
        var shooter = CreateEntity<IceShooter>(EntityFactory.Instance!.IceShooter, row, column);
        shooter.Construct(isHorizontal, isInfo);
        return shooter;
    }

    public Smog CreateSmog(int row, int column, bool isInfo)
    {
        var smog = CreateEntity<Smog>(EntityFactory.Instance!.Smog, row, column, hasOffset: true);
        smog.Construct(isInfo);
        return smog;
    }

    /// <summary>On the car that stands there.</summary>
    public Virus CreateVirus(int row, int column)
    {
        var virus = CreateEntity<Virus>(EntityFactory.Instance!.Virus, row, column, hasOffset: true);
        virus.Construct(GetCell(row, column)!.Object!.Direction);
        return virus;
    }
}

public sealed partial class Board
{
    /// <summary>Any of the four neighbours that passes; null when none does.</summary>
    public Cell? FindRandomNeighbourCell(Cell cell, Func<Cell, bool> accept)
    {
        Cell? found = null;
        BrowseRandomNeighbourCells(cell, neighbour => (found = accept(neighbour) ? neighbour : null) is null);
        return found;
    }

    [Kind(EntityType.IceShooter)]
    internal Entity? ReadIceShooter(int row, int column) => CreateIceShooter(row, column, IsHorizontal(), isInfo: false);

    [Kind(EntityType.Smog)]
    internal Entity? ReadSmog(int row, int column) => CreateSmog(row, column, isInfo: false);

    [Kind(EntityType.Virus)]
    internal Entity? ReadVirus(int row, int column) => GetCar(row, column) is not null ? CreateVirus(row, column) : null;
}

public sealed partial class MainGameConfig
{
    public int VirusScore { get; } = 100;
    public float VirusAppearDuration { get; } = 0.3f;
    public float VirusDisappearDuration { get; } = 0.3f;
    public int SmogScore { get; } = 150;
    public DoubleColor SmogScoreColor { get; } = new(Helper.GetColor(128, 94, 255), Helper.GetColor(50, 32, 128));
}

public sealed partial class EntityFactory
{
    public GameObject IceShooter => GetTemplate("IceShooter");

    public Sprite? GetIceShooter(bool isHorizontal) => GetSprite(isHorizontal ? "objects/ice-shooter" : "objects/ice-shooter-down");

    public GameObject IceBall => GetTemplate("IceBall");

    public GameObject Smog => GetTemplate("Smog");

    public GameObject Virus => GetTemplate("Virus");

    public GameObject GetVirusRenderer(Direction direction) => GetTurned<VirusTemplate>("VirusRenderer", direction, VirusTemplate.Turn);
}
