namespace Nimbril;

/// <content>A virus goes wherever its car goes.</content>
public sealed partial class Car
{
    public Virus? Virus { get; internal set; }

    public override void RemoveFromCell()
    {
        Virus?.OnCarLeftCell();
        base.RemoveFromCell();
    }

    /// <summary>The layer of a virus may also be taken by a clamp, a branch or a tunnel.</summary>
    public bool CanBeAffectedByVirus()
        => Virus is null && !Freezed && Cell is { HasCover: false } cell && cell.EnableToAdd(EntityType.Virus);
}
