using System.Numerics;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>What stands around the board.</content>
public sealed partial class MainGame
{
    /// <summary>Where the bar of a mini game waits, below the screen.</summary>
    public const float BottomOffsetY = -500;

    private const float SlideDistance = 320;

    private TargetController _targetController = null!;
    private GarageController _garageController = null!;
    private Transform _top = null!;
    private Transform _bottom = null!;

    public MoveController MoveController { get; private set; } = null!;

    /// <summary>Shown in place of the level's number.</summary>
    public Sprite? LevelIcon { get; set; }

    /// <summary>Things of the goal fly here.</summary>
    public Transform TargetTransform => _targetController.Icon.transform;

    public Vector3 TargetPosition => TargetTransform.Position with { Z = 0 };

    public bool HasGarage => GamePrefs.GarageEnabled && !GameController.IsPuzzle;

    /// <summary>Chosen before the level: each matched car leaves two manas.</summary>
    public bool HasDoubleMana { get; set; }

    /// <summary>It is on the screen, or on its way there.</summary>
    public bool ShowingUI { get; private set; } = true;

    public void SetSides(Transform top, Transform bottom) => (_top, _bottom) = (top, bottom);

    /// <summary>Slides all of it in from beyond the edges of the screen.</summary>
    private void ShowControls(float duration)
    {
        Slide(_top, SlideDistance, 0, duration, Easers.BackOut);
        Slide(_bottom, -SlideDistance, 0, duration, Easers.BackOut);
    }

    /// <summary>Undoes <see cref="HideUI"/>, then calls back.</summary>
    public void ShowUI(Callback? callback)
    {
        var duration = ShowingUI ? 0 : MainGameConfig.Instance!.ShowHideUIDuration;
        if (!ShowingUI)
        {
            Slide(_top, 0, -SlideDistance, duration, Easers.BackOut);
            Slide(_bottom, 0, SlideDistance, duration, Easers.BackOut);
        }
        ShowingUI = true;
        DelayCall(duration, callback);
    }

    /// <summary>Slides all of it off the screen, then calls back.</summary>
    public void HideUI(Callback? callback)
    {
        ShowingUI = false;
        var duration = MainGameConfig.Instance!.WinHideUIDuration;
        Slide(_top, 0, SlideDistance, duration, Easers.SineOut);
        Slide(_bottom, 0, -SlideDistance, duration, Easers.SineOut);
        DelayCall(duration, callback);
    }

    /// <summary>Between two heights above the place where it stands, or where a running slide would end.</summary>
    private static void Slide(Transform side, float from, float to, float duration, Evaluator easer)
    {
        foreach (var running in side.gameObject.GetComponents<ActionBehaviour>())
            running.Stop(forceEnd: true);
        var place = side.LocalPosition;
        side.LocalPosition = place + new Vector3(0, from, 0);
        side.gameObject.PlayAction(Move.Create(side.gameObject, side.LocalPosition, place + new Vector3(0, to, 0), duration, easer, true));
    }

    public void SetControls(MoveController moveController, TargetController targetController, GarageController garageController)
        => (MoveController, _targetController, _garageController) = (moveController, targetController, garageController);
}
