using System.Collections.Generic;
using System.Linq;
using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>The deployers remind the player that they are there.</content>
public sealed partial class Board
{
    public const float DeployerDelayTime = 0.05f;

    private const float NudgeDuration = 0.3f;
    private const int NudgeCount = 2;

    /// <summary>How far a free deployer bobs out.</summary>
    public static readonly FloatDiagram DeployerOffsetDiagram = new(0, 0, 0.5f, 0.25f, 1, 0);

    private List<Deployer> _idleDeployers = [];
    private ActionBehaviour? _idleAction;
    private ActionBehaviour? _highlightDeployersAction;

    /// <summary>Clockwise around the board.</summary>
    public IReadOnlyList<Deployer> IdleDeployers => _idleDeployers;

    private void InitIdleDeployers() => _idleDeployers = [.. _deployers.OrderBy(static deployer => deployer.IdleId)];

    /// <summary>A wave around the board. It calls back whom it was first given.</summary>
    public void PlayIdle(Callback? callback)
    {
        if (_idleAction.Exists())
        {
            _idleAction.Replay();
            return;
        }
        _idleAction = gameObject.PlayAction(Sequence.Create(
            DelayCallFuncLoop.Create(DeployerDelayTime, 1, 0.01f, _idleDeployers.Count, index => _idleDeployers[index].PlayIdle()),
            Delay.Create(Deployer.IdleDuration),
            CallFunc.Create(callback))).SetFinishType(FinishType.None);
    }

    public void StopIdle()
    {
        if (!_idleAction.Exists() || _idleAction.Finished)
            return;
        _idleAction.Stop(forceEnd: false);
        foreach (var deployer in _deployers)
            deployer.StopIdle();
    }

    /// <summary>All free deployers bob: here cars go in.</summary>
    public void PlayHighlightDeployers()
    {
        if (_highlightDeployersAction.Exists())
        {
            if (_highlightDeployersAction.Finished)
                _highlightDeployersAction.Replay();
            return;
        }
        var offset = 0f;
        _highlightDeployersAction = gameObject.PlayAction(Repeat.Create(
            CallFuncFloat.Create(DiagramFloatController.Create(DeployerOffsetDiagram, NudgeDuration), value =>
            {
                MoveDeployers(value - offset);
                offset = value;
            }), NudgeCount)).SetFinishType(FinishType.None);
    }

    private void MoveDeployers(float delta)
    {
        foreach (var deployer in _deployers)
        {
            if (deployer.Cell is { HasObject: false })
                deployer.transform.LocalPosition += deployer.Direction.Reverse().GetDeltaPosition(delta);
        }
    }

    public void StopHighlightDeployers()
    {
        if (_highlightDeployersAction.Exists())
            _highlightDeployersAction.Stop(forceEnd: true);
    }
}
