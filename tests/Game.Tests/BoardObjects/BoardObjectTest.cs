using Engine;
using Nimbril;

namespace Game.Tests.Board;

/// <summary>For objects that need many hits or turns: deals them without setting up a match for each.</summary>
public abstract class BoardObjectTest() : BoardTest(withShippedAssets: true)
{
    /// <summary>A damage event of its own; returns the cell's answer.</summary>
    protected float Hit(int row, int column, DamageType type = DamageType.MatchingAdjacent)
    {
        DamageInfo.DamageId++;
        return HitAgain(row, column, type);
    }

    /// <summary>A further cell of the same damage event.</summary>
    protected float HitAgain(int row, int column, DamageType type = DamageType.MatchingAdjacent)
        => Board.GetCell(row, column)!.OnDamaged(type,
            type == DamageType.RoadRoller ? null : DamageInfo.SharedDamageColor(EntityColor.Red));

    protected void Wait(float seconds)
    {
        var end = Clock.Time + seconds;
        Until(() => Clock.Time >= end);
    }

    /// <summary>Spends a move at the last deployer, whose car must drive off the board.</summary>
    protected void Pass(int turns = 1)
    {
        for (var turn = 0; turn < turns; turn++)
        {
            Wait(0.05f);
            Deploy(Board.Deployers[^1].Row, Board.Deployers[^1].Column, 'p');
        }
    }

    /// <summary>The same with a booster, which costs no move.</summary>
    protected void PassWithBooster()
    {
        var deployer = Board.Deployers[^1];
        MainGame.Deploy(deployer.Row, deployer.Column, deployer.Direction, isTutorialBooster: true);
        Until(() => MainGame.Interactable);
    }

    /// <summary>A letter for each cell: # where a car can't enter, else a dot.</summary>
    protected string Blocked
    {
        get
        {
            var text = "";
            Board.BrowseCells(cell =>
            {
                text += (cell.Column == 0 && cell.Row > 0 ? "/" : "") + (cell.EnableToEnter(EntityType.Car, Direction.None) ? "." : "#");
                return true;
            });
            return text;
        }
    }
}
