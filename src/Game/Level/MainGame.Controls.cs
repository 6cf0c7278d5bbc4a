using System.Numerics;
using Engine;

namespace Nimbril;

/// <content>What stands around the board.</content>
public sealed partial class MainGame
{
    private TargetController _targetController = null!;
    private GarageController _garageController = null!;
    private ControlGroup[] _groups = [];
    private ControlGroup _boosters = null!;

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

    /// <param name="boosters">They leave for themselves in some lessons, with the queue.</param>
    public void SetGroups(ControlGroup boosters, params ControlGroup[] others)
        => (_boosters, _groups) = (boosters, [boosters, .. others]);

    /// <summary>Slides all of it in from beyond the edges of the screen.</summary>
    private void ShowControls(float duration) => Slide(1, 0, duration, Easers.BackOut);

    /// <summary>Undoes <see cref="HideUI"/>, then calls back.</summary>
    public void ShowUI(Callback? callback)
    {
        var duration = ShowingUI ? 0 : MainGameConfig.Instance!.ShowHideUIDuration;
        if (!ShowingUI)
            Slide(0, -1, duration, Easers.BackOut);
        ShowingUI = true;
        DelayCall(duration, callback);
    }

    /// <summary>Slides all of it off the screen, then calls back.</summary>
    public void HideUI(Callback? callback)
    {
        ShowingUI = false;
        var duration = MainGameConfig.Instance!.WinHideUIDuration;
        Slide(0, 1, duration, Easers.SineOut);
        DelayCall(duration, callback);
    }

    private void Slide(float from, float to, float duration, Evaluator easer)
    {
        foreach (var group in _groups)
            group.Slide(from, to, duration, easer);
    }

    public void SetControls(MoveController moveController, TargetController targetController, GarageController garageController)
        => (MoveController, _targetController, _garageController) = (moveController, targetController, garageController);
}
