using Nimbril;

namespace Workshop;

/// <summary>Sends every car in anywhere.</summary>
public sealed class CarelessPlayer : Player
{
    public override Cell Choose(Board board, MainGame mainGame) => Pick(GetFreeCells(board));
}
