using Engine;
using Nimbril.Actions;

namespace Nimbril;

/// <content>Going to another cell without the way between.</content>
public abstract partial class Vehicle
{
    public const float TeleportEndScale = 0;
    public const float TeleportDuration = 0.2f;
    public const float MinIdleTime = 2;
    public const float MaxIdleTime = 5;

    public virtual void TeleportTo(Cell cell, Direction direction)
    {
        RemoveFromCell();
        AddToCell(cell);
        transform.Position = cell.Position;
        SetDirection(direction);
    }

    public void TeleportIn(Callback? callback)
        => this.Scale(FloatController.CreateLerp(1, TeleportEndScale, TeleportDuration), callback);

    public void TeleportOut(Cell cell, Direction direction, Callback? callback)
    {
        TeleportTo(cell, direction);
        this.Scale(FloatController.CreateLerp(TeleportEndScale, 1, TeleportDuration), callback);
    }

    /// <summary>Plays the curves again and again, with pauses of random length.</summary>
    public static ActionBehaviour PlayIdleAction(GameObject go, PropertyCurve[] curves, float minIdleTime, float maxIdleTime)
        => go.PlayAction(Repeat.Create(Sequence.Create(Delay.Create(minIdleTime, maxIdleTime), ActionX.Create(go, curves, false)), -1))
            .SetFinishType(FinishType.None);
}
