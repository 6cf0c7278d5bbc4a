using System;

namespace Nimbril;

/// <summary>Makes a script the demonstration of an <see cref="EntityType"/>, or of a variant of a booster.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class DemonstratesAttribute(object subject) : Attribute
{
    public object Subject { get; } = subject;

    /// <summary>It is shown in place of the usual one when a level introduces the kind.</summary>
    public bool IsNew { get; set; }
}
