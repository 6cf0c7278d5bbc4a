using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>What stands around the board.</content>
public sealed partial class MainGame
{
    private const float SlideDistance = 320;

    private TargetController _targetController = null!;
    private GarageController _garageController = null!;
    private Transform _top = null!;
    private Transform _bottom = null!;

    public MoveController MoveController { get; private set; } = null!;

    /// <summary>Things of the goal fly here.</summary>
    public Transform TargetTransform => _targetController.Icon.transform;

    public Vector3 TargetPosition => TargetTransform.Position with { Z = 0 };

    /// <summary>Chosen before the level: each matched car leaves two manas.</summary>
    public bool HasDoubleMana { get; set; }

    public void SetSides(Transform top, Transform bottom) => (_top, _bottom) = (top, bottom);

    /// <summary>Slides all of it off the screen, then calls back.</summary>
    public void HideUI(Callback? callback)
    {
        var duration = MainGameConfig.Instance!.WinHideUIDuration;
        Slide(_top, SlideDistance);
        Slide(_bottom, -SlideDistance);
        DelayCall(duration, callback);

        void Slide(Transform side, float distance)
            => side.gameObject.PlayAction(Move.Create(side.gameObject, side.LocalPosition, side.LocalPosition + new Vector3(0, distance, 0), duration, Easers.SineOut, true));
    }

    public void SetControls(MoveController moveController, TargetController targetController, GarageController garageController)
        => (MoveController, _targetController, _garageController) = (moveController, targetController, garageController);
}
