namespace Nimbril;

/// <summary>What a chest does; each member is also the name of its clip.</summary>
public enum AnimationState
{
    Non = 0,
    drop,
    wait,
    touch,
    idle,
    unlock,
    earning,
}
