using Engine;

namespace Nimbril;

public delegate Entity? CreateEntityFunc(int row, int column, CreateEntityParams createParams);

/// <summary>A kind: what it declares, and how it is made from its token.</summary>
public sealed class EntityAdapter(KindAttribute kind, CreateEntityFunc create)
{
    public KindAttribute Kind => kind;

    public CreateEntityFunc CreateEntityFunc => create;

    public TargetType TargetType => kind.Goal;

    /// <summary>Null where the thing itself is the icon.</summary>
    public Sprite? TargetIcon => kind.Icon is { } icon ? Resources.Load<Sprite>(icon) : null;
}
