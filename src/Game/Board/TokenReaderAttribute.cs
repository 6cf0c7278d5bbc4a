using System;

namespace Nimbril;

/// <summary>Marks the operation of <see cref="Board"/> that makes a kind of entity from its token in the level's text.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TokenReaderAttribute(EntityType entityType) : Attribute
{
    public EntityType EntityType { get; } = entityType;
}
