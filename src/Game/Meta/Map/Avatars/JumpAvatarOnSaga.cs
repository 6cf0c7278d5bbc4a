using System.Collections.Generic;
using System.Numerics;
using Engine;
using Nimbril.Actions;
using Pellwright;

namespace Nimbril;

public interface IJumpAvatar
{
    Transform Avatar { get; }

    void SetAvatarPosition(int index);

    /// <param name="onJumpStep">Called with each cell on which it lands.</param>
    /// <param name="onJumpComplete">Called with the cell on which it stays.</param>
    void OnJumpTo(int steps, Callback<int>? onJumpStep, Callback<int>? onJumpComplete);
}

/// <summary>Lets an avatar hop around the path of a board game. The path is the <see cref="ILevelPositions"/> of its object.</summary>
public sealed class JumpAvatarOnSaga : GetComponentHelper, IJumpAvatar
{
    private int _currentCell;

    public Transform Avatar { get; set; } = null!;

    private List<Vector3> Path => GetComponent<ILevelPositions>()!.Positions;

    public void SetAvatarPosition(int index)
    {
        _currentCell = index % Path.Count;
        Avatar.LocalPosition = Path[_currentCell];
    }

    public void OnJumpTo(int steps, Callback<int>? onJumpStep, Callback<int>? onJumpComplete)
    {
        if (steps < 1)
        {
            onJumpComplete?.Invoke(_currentCell);
            return;
        }
        _currentCell = (_currentCell + 1) % Path.Count;
        this.PlayAction(Sequence.Create(AvatarJump.Create(Avatar, Path[_currentCell]), () =>
        {
            onJumpStep?.Invoke(_currentCell);
            OnJumpTo(steps - 1, onJumpStep, onJumpComplete);
        }));
    }
}

/// <summary>The places of a map's levels or cells.</summary>
public sealed class ItemMapLevelPositions : StorePositions;
