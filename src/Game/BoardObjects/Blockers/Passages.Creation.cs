using Engine;

namespace Nimbril;

public abstract partial class BaseBoard<TCell>
{
    public Teleporter CreateTeleporter(int row, int column, Teleporter? other)
    {
        var teleporter = CreateEntity<Teleporter>(EntityFactory.Instance!.Teleporter, row, column);
        teleporter.Construct(other);
        return teleporter;
    }

    public Tunnel CreateTunnel(int row, int column, Direction direction)
    {
        var tunnel = CreateEntity<Tunnel>(EntityFactory.Instance!.Tunnel, row, column);
        tunnel.Construct(direction);
        return tunnel;
    }
}

/// <content>Of each pair, the one that is created second finds the first and links the two.</content>
public sealed partial class Board
{
    [Kind(EntityType.Teleporter)]
    internal Entity? ReadTeleporter(int row, int column)
    {
        LevelData.GetLinkCell(_params, out var linkRow, out var linkColumn);
        return CreateTeleporter(row, column, GetEntity(EntityType.Teleporter, linkRow, linkColumn) as Teleporter);
    }

    [Kind(EntityType.Tunnel)]
    internal Entity? ReadTunnel(int row, int column)
    {
        LevelData.GetDirectionLinkCell(_params, out var direction, out var linkRow, out var linkColumn);
        var other = GetEntity(EntityType.Tunnel, linkRow, linkColumn) as Tunnel;
        var tunnel = CreateTunnel(row, column, direction);
        if (other is not null)
            tunnel.Link(other);
        return tunnel;
    }
}

public sealed partial class LevelData
{
    [TokenCheck(EntityType.Tunnel)]
    internal static string? CheckTunnel(int row, int column, int[] numbers) => CheckDirection(numbers);
}

public sealed partial class EntityFactory
{
    public GameObject Teleporter => GetTemplate("Teleporter");

    public Sprite? GetTeleporterBase(int index) => GetLevelSprite("board/teleporter", index + 1, 6);

    public Sprite? GetTeleporterLed(int index) => GetLevelSprite("board/teleporter-light", index + 1, 6);

    public GameObject Tunnel => GetTemplate("Tunnel");

    public TripleSprite Tunnels => GetViews("board/tunnel");

    public Sprite? GetTunnel(Direction direction) => Tunnels.Get(direction);

    public TripleSprite TopTunnels => GetViews("board/tunnel-top");

    public Sprite? LedTunnels(int index) => GetLevelSprite("board/tunnel-light", index + 1, 6);
}
