using System;

namespace Nimbril;

/// <content>Bought moves that find no room on the board are paid back.</content>
public sealed partial class MainGame
{
    // Of the last purchase only: whoever buys again has used up what he had.
    private int _paidMoves;
    private int _paidCoins;
    private int _coinsPaidBack;

    public string OutOfSpaceMessage => _coinsPaidBack > 0
        ? TextManager.GetText(TextID.Out_Of_Space_Paid_Back, _coinsPaidBack)
        : TextManager.GetText(TextID.Out_Of_Space);

    public void OnMovesPaid(int moves, int coins) => (_paidMoves, _paidCoins) = (moves, coins);

    private void PayBackMoves()
    {
        if (_paidMoves == 0)
            return;
        var unused = Math.Min(MoveController.Moves, _paidMoves);
        _coinsPaidBack = (int)Math.Ceiling(_paidCoins * unused / (double)_paidMoves);
        _paidMoves = 0;
        GamePrefs.Coins += _coinsPaidBack;
        EndLevelData.UsedCoins -= _coinsPaidBack;
    }
}
