/*
 * Holds a Transform set from outside and offers it through IPositionCacher; null until set.
 */
using Engine;

public sealed class PositionCacher : Component, IPositionCacher
{
    public Transform? TransformPosition { get; set; }
}
