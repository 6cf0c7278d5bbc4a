using Engine;

namespace Nimbril;

public delegate Entity? CreateEntityFunc(int row, int column, CreateEntityParams createParams);

public delegate string? TargetDescriptionFunc();

/// <summary>What a kind that makes its own entities tells about itself.</summary>
public sealed class EntityAdapter
{
    public CreateEntityFunc? CreateEntityFunc { get; init; }

    /// <summary>The goal that it counts for.</summary>
    public TargetType TargetType { get; init; } = TargetType.None;

    public Sprite? TargetIcon { get; init; }

    public TargetDescriptionFunc? TargetDescriptionFunc { get; init; }
}
