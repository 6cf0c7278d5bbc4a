using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>What stands around the board.</content>
public sealed partial class MainGame
{
    private TargetController _targetController = null!;
    private GarageController _garageController = null!;

    public MoveController MoveController { get; private set; } = null!;

    /// <summary>Things of the goal fly here.</summary>
    public Transform TargetTransform => _targetController.Icon.transform;

    public Vector3 TargetPosition => TargetTransform.Position with { Z = 0 };

    /// <summary>Chosen before the level: each matched car leaves two manas.</summary>
    public bool HasDoubleMana { get; set; }

    public void SetControls(MoveController moveController, TargetController targetController, GarageController garageController)
        => (MoveController, _targetController, _garageController) = (moveController, targetController, garageController);
}
