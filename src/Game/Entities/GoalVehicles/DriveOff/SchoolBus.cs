/*
 * Makes a drive-off vehicle that takes up two cells. Construct sets the direction, places the
 * picture and, unless the bus is for info only, creates the body. Later turns pass through
 * OnDirectionChanged, which turns the long vehicle too.
 */
using System.Numerics;
using Engine;

namespace Nimbril;

/// <summary>Two cells long.</summary>
public sealed class SchoolBus : DriveOffVehicle
{
    public override EntityType Type => EntityType.SchoolBus;

    public override bool IsAnchored => true;

    public override int Score => Configs.SchoolBusScore;

    public override TripleSprite? Sprites => EntityFactory.Instance!.SchoolBuses;

    public GameObject SchoolBusObject => Body;

    protected override AudioClip? MoveSound => SoundFactory.SchoolBus;

    public void Construct(Direction direction, bool isInfo)
    {
        // Set first, because OnDirectionChanged reads it.
        InfoOnly = isInfo;
        SetDirection(direction);
        UpdateLongVehicleSpritePosition();
        if (!isInfo)
            CreateBody();
    }

    public override void OnDirectionChanged()
    {
        base.OnDirectionChanged();
        if (!InfoOnly)
            TurnLongVehicle();
    }

    /// <summary>It flies with its middle, not its front, on the way to the counter.</summary>
    public override void OnExit(Cell cell, Callback? callback)
    {
        base.OnExit(cell, callback);
        // The base call has turned the bus to the right, so half a cell along X makes up for the
        // picture lying half a cell behind the body.
        Body.transform.LocalPosition = new Vector3(Configs.BoardCellSize / 2, 0, 0);
    }
}

public static partial class Configs
{
    public const int SchoolBusScore = 150;
}
