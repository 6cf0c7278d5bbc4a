namespace Nimbril.Actions;

/// <summary>A gate: holds its sequence until somebody stops it, which may be before it is played.</summary>
public sealed class Wait : ActionX
{
    public override float Duration => Finished ? 0 : -1;

    public static Wait Create() => new();

    protected override bool OnPlay() => false;

    protected override bool OnUpdate(float deltaTime) => false;
}
