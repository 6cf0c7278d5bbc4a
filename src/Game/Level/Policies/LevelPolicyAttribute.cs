using System;

namespace Nimbril;

/// <summary>Names the kind of level whose rules a <see cref="GameController"/> is; it is found by that.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LevelPolicyAttribute(LevelType levelType) : Attribute
{
    public LevelType LevelType { get; } = levelType;
}
