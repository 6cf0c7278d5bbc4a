namespace Nimbril;

/// <summary>What a cover has hidden in its cell.</summary>
public sealed class EntityHideController
{
    public Entity? Entity { get; set; }

    public Vehicle? Vehicle { get; set; }

    public Entity? Locker { get; set; }

    public Entity? Sleeper { get; set; }

    public Entity? Virus { get; set; }

    public Entity? Ice { get; set; }

    public bool Shown { get; set; }
}
