/*
 * Four phases numbered 0 to 3, with Start and End as their bounds.
 */
using System.Diagnostics.CodeAnalysis;

namespace Nimbril;

[SuppressMessage("Design", "CA1069", Justification = "The first and the last have a name of their own.")]
public enum MovePhase
{
    Down = 0,
    Left,
    Up,
    Right,
    Start = Down,
    End = Right,
}
