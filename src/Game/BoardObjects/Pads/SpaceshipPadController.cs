using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <summary>A rocket swoops in high above this pad and comes down on its flame.</summary>
public sealed class SpaceshipPadController : LargePadController
{
    private bool _isVertical;

    public override EntityType PadType => EntityType.SpaceshipPad;

    public override GameObject PadPrefab => EntityFactory.Instance!.GetSpaceshipPad(_isVertical);

    public override float ClearDelayTime => Config.SpaceshipPadClearDelayTime;

    public override TargetType TargetType => TargetType.HelpSpaceship;

    public override int Score => Configs.SpaceshipScore;

    public void Construct(Transform parent, Cell?[,] cells, int startRow, int startColumn, bool isVertical)
    {
        _isVertical = isVertical;
        var (rows, columns) = GetSize(isVertical);
        Construct(parent, cells, startRow, startColumn, rows, columns);
    }

    protected override void OnCollected(Callback callback)
    {
        SoundTracker.PlaySound(SoundFactory.Rocket, SoundStep);
        var spaceship = CreateSpaceship(Pad, out var container);
        container.PlayAction(CreateSpaceshipAction(Pad, spaceship, container, _isVertical, () => Land(container, callback)));
    }

    /// <summary>Returns the part that flies; it waits beside the view.</summary>
    public static GameObject CreateSpaceship(GameObject pad, out GameObject container)
    {
        container = EntityFactory.Instance!.Spaceship.Create(pad.transform.Parent, pad.transform.Position)!;
        var spaceship = container.GetChild(["All", "SpaceshipAll"])!;
        PlaceBeside(spaceship, pad.transform.Position, Config.SpaceshipScreenOffsetX,
            Config.SpaceshipMoveOffsetY - Config.SpaceshipLandingOffsetY);
        return spaceship;
    }

    public static ActionX CreateSpaceshipAction(
        GameObject pad, GameObject spaceship, GameObject container, bool isVertical, Callback? landingCallback)
    {
        var end = pad.transform.Position;
        var flight = QuadBezierMove.Create(spaceship, end, end + new Vector3(Config.SpaceshipControlOffset, 0),
            Config.SpaceshipMoveDuration, Config.SpaceshipMoveEaseType);
        return CreateLanding(flight, container, SoundFactory.RocketLand, isVertical, AnimationEventType.SpaceshipLanded, landingCallback);
    }
}

public static partial class Configs
{
    public const int SpaceshipScore = 350;
}
