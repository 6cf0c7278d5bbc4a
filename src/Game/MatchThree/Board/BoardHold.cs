using System;

namespace MatchThree;

/// <summary>What a hold keeps waiting. Each also keeps the turn from ending.</summary>
[Flags]
public enum HoldType
{
    Turn = 0,
    Input = 1,

    /// <summary>What falls already goes on.</summary>
    NewFalls = 2,

    AllFalls = 4,
}

/// <summary>
/// Taken by whatever is under way on the board, with <c>using</c> in its routine: so it ends on every road, also when the
/// routine is stopped. Its end asks for a fall, and with that for the check whether the level is over.
/// </summary>
public sealed class BoardHold(BoardManager board, HoldType type) : IDisposable
{
    public HoldType Type => type;

    public void Dispose() => board.Release(this);
}
